/*
 * Copies the shipped database into the data folder on a worker, waits for that, then reads the
 * texts from it and calls OnDatabaseTransferComplete, where the subclasses go on.
 */
#include "game/start/DatabaseTransfer.h"

#include "engine/services/localisation/LocalisationHelpers.h"
#include "platform/core/Files.h"
#include "platform/core/Log.h"
#include "platform/core/Workers.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game {
namespace {

constexpr const char* DATABASE = "WorldDefinition.s3db";

// An older copy is better than a broken one: it stays when this fails.
void CopyDatabase() {
    try {
        const auto shipped = Platform::Resources::Get().ReadBytes(DATABASE);
        // Caught just below, so a missing file is logged in the same way as a failed write.
        if (!shipped) throw std::runtime_error("it is missing");
        Platform::Files::Write(Platform::Files::Get().DataFolder / DATABASE, *shipped);
    } catch (const std::exception& fault) {
        Platform::Log::Error(std::string("The texts could not be copied: ") + fault.what());
    }
}

}  // namespace

REGISTER_COMPONENT(DatabaseTransfer)
REGISTER_COMPONENT(LoadFrontEnd)

void DatabaseTransfer::OnStart() {
    StartRoutine([this] { return TransferDatabases(); });
}

Platform::Routine DatabaseTransfer::TransferDatabases() {
    // Shared, because both the worker's callback and this routine hold the flag, and neither has
    // to outlive the other.
    const auto copied = std::make_shared<bool>(false);
    Platform::Workers::Get().Run(CopyDatabase, [copied] { *copied = true; });
    const auto done = [copied] { return *copied; };
    co_await Platform::Until(done);
    try {
        Engine::LocalisationHelpers::LocaliseContentItemsFromSQLite();
    } catch (const std::exception& fault) {
        Platform::Log::Error(std::string("The texts could not be read: ") + fault.what());
    }
    // Reached after a failed copy or read too, so that the start goes on without fresh texts.
    OnDatabaseTransferComplete();
}

void LoadFrontEnd::LoadFrontEndCallback() {
    Platform::Scenes::Get().Load("frontend");
}

}  // namespace Game
