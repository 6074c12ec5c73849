#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// The first thing of every start: brings the shipped texts to where the game opens them, and reads them.
class DatabaseTransfer : public Platform::Component {
public:
    void OnStart() override;

    COMPONENT(DatabaseTransfer, Platform::Component)

protected:
    virtual void OnDatabaseTransferComplete() {}

private:
    Platform::Routine TransferDatabases();
};

// Goes on at once, in the language that is set.
class LoadFrontEnd : public DatabaseTransfer {
public:
    void LoadFrontEndCallback();

    COMPONENT(LoadFrontEnd, DatabaseTransfer)

protected:
    void OnDatabaseTransferComplete() override { LoadFrontEndCallback(); }
};

}  // namespace Game
