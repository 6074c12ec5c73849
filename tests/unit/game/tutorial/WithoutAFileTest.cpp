// One file of the game is damaged, each in its turn: whatever it is, nobody is left before a loading screen or a screen without a way on.
#include <chrono>

#include "engine/services/assets/AssetDatabase.h"
#include "platform/resources/Resources.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

class WithoutAFile : public PlayedGame {
protected:
    WithoutAFile() {
        Start();
        Play().TutorialData.Skip();
    }

    bool Enter(const Engine::ControllerType& state, Engine::Data args = {}) {
        manager->SetNextState(state, std::move(args));
        for (int i = 0; i < 600; ++i) {
            Frames(1);
            if (!manager->IsLoading() && manager->CurrentGameState && manager->CurrentGameState->Name() == state.Name()) return true;
            if (!manager->faults.empty()) return false;
        }
        return false;
    }
    void Leave() {
        manager->faults.clear();
        Enter(Engine::ControllerType::Of<EmptyState>());
        Frames(2);
    }

    void Try(const Engine::ControllerType& state, Engine::Data args = {}) {
        Leave();
        const std::vector<std::string> before = Platform::Resources::Get().Loaded();
        ASSERT_TRUE(Enter(state, args));
        std::vector<std::string> loaded;
        std::ranges::set_difference(Platform::Resources::Get().Loaded(), before, std::back_inserter(loaded));
        std::cout << state.Name() << ": " << loaded.size() << " files\n";
        const auto start = std::chrono::steady_clock::now();
        for (const std::string& file : loaded) {
            Leave();
            Write(file, "");
            const bool entered = Enter(state, args);
            if (!entered) std::cout << "  " << file << ": " << (manager->faults.empty() ? "stuck" : manager->faults.front()) << "\n";
            std::filesystem::remove(folder / "assets" / file);
            TakeFaults();
        }
        std::cout << std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count() << " s\n";
        Leave();
    }
};

TEST_F(WithoutAFile, Map) {
    Try(Engine::GameStateNamed("OlvaneMapState"));
    Try(Engine::GameStateNamed("DavidUdezuState"));
    Try(Engine::GameStateNamed("AuthorizationState"));
}
