#include "game/hub/feed/Gifts.h"

#include <memory>
#include <vector>

#include "engine/services/localisation/Localisation.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/rewards/RewardsCanvasController.h"

namespace Game {

void Gifts::Show(Engine::AbstractController& screen) {
    using IDs = std::vector<int>;
    static std::weak_ptr<IDs> shown;  // who leaves the page while the popup loads, and comes back, gets no second one
    if (!shown.expired()) return;
    int firebugs = 0;
    const auto ids = std::make_shared<IDs>();
    for (const WalletTransaction& gift : GameManager::Current().Profile().WalletTransactions.GetUnclaimedDonations()) {
        firebugs += gift.Given();
        ids->push_back(gift.ID);
    }
    if (ids->empty()) return;
    shown = ids;
    const auto claim = Platform::Bind(&screen, [ids] {
        GameManager& game = GameManager::Current();
        if (const int given = game.Profile().WalletTransactions.Claim(*ids)) game.User->Wallet.AddCurrency(given);
        game.Save();
        shown.reset();
    });
    const std::string text = Engine::Localisation::Get().GetTranslation("interface.HUB.GIFTS");
    std::make_shared<CreateRewardsPopupTask>(screen, text, firebugs, claim)->Execute();
}

}  // namespace Game
