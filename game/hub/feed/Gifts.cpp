#include "game/hub/feed/Gifts.h"

#include <algorithm>

#include "engine/services/localisation/Localisation.h"
#include "game/data/profile/VornProfile.h"
#include "game/hud/RewardsCanvasController.h"
#include "game/manager/GameManager.h"

namespace Game {

static int FirebugsOf(const WalletTransaction& gift) {
    return std::clamp(gift.Amount, 0, Gifts::MOST_AT_ONCE);
}

void Gifts::Claim(const std::vector<int>& ids) {
    GameManager& game = GameManager::Current();
    WalletTransactions& transactions = game.Profile().WalletTransactions;
    int firebugs = 0;
    for (const WalletTransaction& gift : transactions.GetUnclaimedDonations()) {
        if (std::ranges::find(ids, gift.ID) == ids.end()) continue;
        firebugs += FirebugsOf(gift);
        transactions.DonationClaimed(gift.ID);
    }
    if (firebugs > 0) game.User->Wallet.AddCurrency(firebugs);
}

void Gifts::Show(Engine::AbstractController& screen) {
    using IDs = std::vector<int>;
    static std::weak_ptr<IDs> shown;  // who leaves the page while the popup loads, and comes back, gets no second one
    if (!shown.expired()) return;
    int firebugs = 0;
    const auto ids = std::make_shared<IDs>();
    for (const WalletTransaction& gift : GameManager::Current().Profile().WalletTransactions.GetUnclaimedDonations()) {
        if (firebugs >= MOST_AT_ONCE) break;
        firebugs += FirebugsOf(gift);
        ids->push_back(gift.ID);
    }
    if (ids->empty()) return;
    shown = ids;
    const auto claim = Platform::Bind(&screen, [&screen, ids] {
        Claim(*ids);
        GameManager::Current().Save();
        shown.reset();
        if (screen.IsActive) Show(screen);
    });
    const std::string text = Engine::Localisation::Get().GetTranslation("interface.HUB.GIFTS");
    std::make_shared<CreateRewardsPopupTask>(screen, text, firebugs, claim)->Execute();
}

}  // namespace Game
