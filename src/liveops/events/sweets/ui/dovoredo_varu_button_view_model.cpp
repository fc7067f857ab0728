/*
 * Shows the sweet machine's button on the HUD. OnInit finds the event's processor by the button's
 * id and follows the wallet, so that a change of tickets or free spins renews the badge; the time
 * left is copied on each update. Without a processor the wallet is not followed, and updates and
 * clicks do nothing.
 */
#include "liveops/events/sweets/ui/dovoredo_varu_button_view_model.h"

#include <algorithm>
#include <string>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"

DEFINE_COMPONENT(game::DovoredoVaruButtonViewModel)

namespace game {

using namespace engine;

void DovoredoVaruButtonViewModel::Construct(IWallet& wallet, DovoredoVaruService& lucks) {
    _wallet = &wallet;
    _lucks = &lucks;
}

void DovoredoVaruButtonViewModel::OnInit() {
    _luck = _lucks->TryGetProcessor(Id());
    if (!_luck) return LogError("Could not find processor " + Id());
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == Constants::kDovoredoVaruCurrency || id == Constants::kDovoredoVaruFreeSpins) UpdateBadge();
    });
    UpdateBadge();
    OnUpdate();
}

void DovoredoVaruButtonViewModel::UpdateBadge() {
    constexpr int kMostShown = 99;
    const int spins = _wallet->GetCurrencyAmount(Constants::kDovoredoVaruCurrency) +
                      _wallet->GetCurrencyAmount(Constants::kDovoredoVaruFreeSpins);
    ShowNotification = spins > 0;
    // At zero the old number stays, as ShowNotification is already false. With 70 tickets and 40
    // free spins the sum of 110 shows as 99.
    if (spins > 0) CurrencyValue = std::min(spins, kMostShown);
}

void DovoredoVaruButtonViewModel::OnUpdate() {
    if (_luck) Timer = _luck->TimeLeft();
}

void DovoredoVaruButtonViewModel::OnButtonClicked() {
    if (_luck) _luck->OpenWindow();
}

}  // namespace game
