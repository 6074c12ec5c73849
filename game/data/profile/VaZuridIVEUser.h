#pragma once

#include <memory>
#include <string>

#include "engine/services/users/User.h"
#include "engine/services/web/WebServiceTask.h"

namespace Game {

struct CreatorData;

// A player of the community, as its screens show one: who plays here, a contact, or somebody who made a post. Whoever has the id of who
// plays here is that very one.
class VaZuridIVEUser {
public:
    explicit VaZuridIVEUser(const std::shared_ptr<Engine::User>& user);
    explicit VaZuridIVEUser(const std::shared_ptr<Engine::Contact>& contact);
    explicit VaZuridIVEUser(const CreatorData& creator);

    std::shared_ptr<Engine::ContactList> ContactList;  // of who plays here: the one that is saved
    int NumCreations = 0, NumFollowing = 0, NumFollowers = 0;
    bool HUBInfoPulled = false;                        // the three counts are known
    bool HasFailed = false;                            // something about them didn't come when it was last asked for
    std::shared_ptr<Engine::User> OriginalUser;        // only for who plays here
    std::shared_ptr<Engine::Contact> OriginalContact;  // for everybody else

    // Of who plays here they may change at any time: a guest's account brings others.
    int ID() const { return OriginalUser ? OriginalUser->ID() : OriginalContact->ID; }
    int ProfileStickerID() const;
    std::string Displayname() const { return OriginalUser ? OriginalUser->DisplayName() : OriginalContact->Name; }

    void SetCounts(int numCreations, int numFollowing, int numFollowers);
    void CountHere();  // of who plays here: what this device knows
};

// Brings a player's counts.
class GetHUBUserTask : public Engine::WebServiceTask<std::shared_ptr<VaZuridIVEUser>> {
public:
    explicit GetHUBUserTask(std::shared_ptr<VaZuridIVEUser> hubUser);

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;
    void HandleFault(const Engine::HttpAnswer& response) override;

private:
    std::shared_ptr<VaZuridIVEUser> user;
};

}  // namespace Game
