#include "game/hub/feed/Gifts.h"

#include <algorithm>

#include "engine/services/localisation/Localisation.h"
#include "game/data/profile/VornProfile.h"
#include "game/hud/RewardsCanvasController.h"
#include "game/manager/GameManager.h"

namespace Game {

void Gifts::Show(Engine::AbstractController& screen) {
    GameManager& game = GameManager::Current();
    int firebugs = 0;
    std::vector<int> ids;
    for (const WalletTransaction& gift : game.Profile().WalletTransactions.GetUnclaimedDonations()) {
        if (firebugs >= MOST_AT_ONCE) break;
        firebugs += std::clamp(gift.Amount, 0, MOST_AT_ONCE);
        ids.push_back(gift.ID);
    }
    if (ids.empty()) return;
    const auto claim = Platform::Bind(&screen, [&game, &screen, firebugs, ids] {
        for (const int id : ids) game.Profile().WalletTransactions.DonationClaimed(id);
        game.User->Wallet.AddCurrency(firebugs);
        game.Save();
        Show(screen);
    });
    const std::string text = Engine::Localisation::Get().GetTranslation("interface.HUB.GIFTS");
    std::make_shared<CreateRewardsPopupTask>(screen, text, firebugs, claim)->Execute();
}

}  // namespace Game
