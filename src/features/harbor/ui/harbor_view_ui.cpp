/*
 * Shows one bubble over the harbor for whatever needs the player most. MostUrgentNeed picks the
 * state and the resource to picture, CreateBubbles maps the state to a template, and ShowCall
 * makes the bubble open the harbor's window on a tap.
 */
#include "features/harbor/ui/harbor_view_ui.h"

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/harbor_popup_ui.h"
#include "features/production/i_manufacturing_helper_service.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/view_models/icon_path.h"

DEFINE_RECORD(game::HarborViewUI::BubblesData)
DEFINE_COMPONENT(game::HarborViewUI)
DEFINE_COMPONENT(game::HarborLockedBubbleViewModel)

namespace game {

using namespace engine;

void HarborViewUI::OnInit() {
    Services().Wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        // Stock decides whether a cargo is ready or still waiting, so a change in goods can change
        // the bubble; other currencies are ignored.
        if (_goods->IsGoods(id)) UpdateUI();
    });
}

void HarborViewUI::OnCleanup() {
    EntityViewUI::OnCleanup();
    // The handler captures this view, so it must be gone from the wallet before the view is.
    Services().Wallet.OnCurrencyChanged.RemoveAllOf(*this);
}

// The order of the checks is the priority: the first that applies returns, and the later ones are
// not reached.
HarborViewUI::Need HarborViewUI::MostUrgentNeed() const {
    if (!Entity()->Get<HarborComponent>().IsOpened) return {State::Locked};
    const std::vector<ShipPtr>& ships = _harbor->Ships();
    auto canOpen = [this](const ShipPtr& ship) {
        return ship->State == ShipState::Closed && _harbor->IsLevelReachedFor(*ship);
    };
    if (std::ranges::any_of(ships, canOpen)) return {State::HasNewShip};

    auto canUnlock = [this](const ShipCargoData& slot) { return !slot.IsOpened && _harbor->IsHouseBuiltFor(slot); };
    auto growing = std::ranges::find_if(ships, [&](const ShipPtr& ship) {
        return ship->State != ShipState::Closed && std::ranges::any_of(ship->Cargo, canUnlock);
    });
    const HarborService::ShipRewards rewards = _harbor->CollectShipsWithReward();
    // Only the first ship with a slot to unlock is looked at. While it still has a reward waiting,
    // the upgrade gives way and the rewards bubble shows instead.
    if (growing != ships.end() &&
        std::ranges::none_of(rewards, [&](const auto& reward) { return reward.second == *growing; }))
        return {State::HasShipUpgrade};

    if (!rewards.empty()) return {State::HasRewards, rewards.front().first->ResourceID};
    if (auto ready = _harbor->CollectReadyForLoadShips(); !ready.empty())
        return {State::ReadyForLoading, ready.front().first->ProductID};
    // Reached only when no slot can be filled from stock. The icon comes from the last waiting
    // slot, while rewards and ready cargo use their first.
    if (auto waiting = _harbor->CollectCargoWaitingShips(); !waiting.empty())
        return {State::WaitingForLoading, waiting.back().first->ProductID};
    return {State::Idle};
}

void HarborViewUI::CreateBubbles(State state) {
    const GameUISettings& settings = Services().Settings;
    switch (state) {
        case State::None:
        case State::Idle: return;
        case State::Locked:
            ShowBubble<HarborLockedBubbleViewModel>(settings.HarborLockedBubbleTemplate, Bubbles.Locked).IsLocked =
                true;
            return;
        case State::HasNewShip: return ShowCall(settings.HarborNewShipBubbleTemplate, Bubbles.NewShip);
        case State::HasShipUpgrade: return ShowCall(settings.HarborUpgradedShipBubbleTemplate, Bubbles.ShipUpgrade);
        case State::HasRewards: return ShowCall(settings.HarborRewardBubbleTemplate, Bubbles.Rewards);
        // Both loading states share a template; ShowCall tells them apart by setting Inactive
        // while stock is short.
        case State::ReadyForLoading:
        case State::WaitingForLoading: return ShowCall(settings.HarborPreOrderBubbleTemplate, Bubbles.Rewards);
    }
}

void HarborViewUI::ShowCall(const TemplateRef& source, const BubbleData& placement) {
    _bubble = ShowBubble<HarborBubbleViewModel>(source, placement);
    _bubble->Inactive = CurrentState() == State::WaitingForLoading;
    _bubble->BubbleClicked.Set(AsTap([this] {
        OpenHarborPopup(*_ui);
        return DoneTask();
    }));
    RefreshBubbles();
}

void HarborViewUI::RefreshBubbles() {
    // Locked and idle harbors create no call bubble, so there may be nothing to refresh.
    if (!_bubble) return;
    const std::string resourceId = MostUrgentNeed().ResourceId;
    // New ships and upgrades carry no resource, and leave the icon as it is.
    if (!resourceId.empty()) _bubble->ResourceIcon = IconPathOf(Services().Configs, resourceId);
}

}  // namespace game
