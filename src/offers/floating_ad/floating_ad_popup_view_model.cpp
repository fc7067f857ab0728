/*
 * Fills the slots with the rewards of a floating ad and grants the chosen one after its ad.
 * SetView stops the floating, and OnWindowClose starts it again unless the reward has been taken.
 * The slots pass their clicks to Buy through BuyClicked, connected in OnCreated.
 */
#include "offers/floating_ad/floating_ad_popup_view_model.h"

#include <span>
#include <utility>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "features/floating/i_floating_ad.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "ui/buttons/ad_button.h"

DEFINE_COMPONENT(game::FloatingAdElementViewModel)
DEFINE_COMPONENT(game::FloatingAdPopupViewModel)

namespace game {

using namespace engine;

namespace {

constexpr char kFloatingAdPlacement[] = "floating_ad";

}  // namespace

void FloatingAdElementViewModel::SetData(const GameEntityConfig* reward) {
    Owner().SetActive(reward);
    // Buy ignores a slot whose id is empty.
    RewardId = reward ? reward->Id : "";
    if (!reward) return;
    RewardName = reward->Name;
    RewardIconPath = reward->IconPath;
    adButton->UpdateAdState();
}

void FloatingAdPopupViewModel::OnCreated() {
    for (const auto& slot : elements) {
        slot->adButton->SetPlacement(kFloatingAdPlacement);
        slot->BuyClicked.Add(*this, [this](FloatingAdElementViewModel& clicked) { Buy(clicked); });
    }
}

// The view must not be null. With three slots and two rewards, the slot with index 2 logs an error
// and is hidden; rewards beyond the last slot are not shown.
void FloatingAdPopupViewModel::SetView(std::shared_ptr<IFloatingAd> view) {
    _view = std::move(view);
    std::span<const std::string> rewards = _view->Rewards();
    for (size_t i = 0; i < elements.size(); ++i) {
        if (i >= rewards.size()) LogError(Format("Can't find reward for slot with index {0}", i));
        elements[i]->SetData(i < rewards.size() ? _configs->Get<GameEntityConfig>(rewards[i]) : nullptr);
    }
    _view->StopMovement();
}

void FloatingAdPopupViewModel::Buy(FloatingAdElementViewModel& slot) {
    if (IsClosing || !_view || _view->IsUsed() || slot.RewardId.empty()) return;
    // Holds the view and the reward id itself, so the reward can be granted even when the window
    // is gone. IsUsed is checked again because the state may have changed during the ad.
    auto onWatched = [self = Ref(*this), view = _view, rewardId = slot.RewardId] {
        if (!view->IsUsed()) view->BuyFromAd(rewardId);
        if (!self || self->_view != view) return;
        // Cleared before Close, so that OnWindowClose finds no view and doesn't set a used
        // floating in motion.
        self->_view = nullptr;
        self->Close();
    };
    auto onLeft = [self = Ref(*this)] {
        if (!self) return;
        // Refreshes the buttons of all slots, not only the one that was pressed.
        for (const auto& other : self->elements) other->adButton->UpdateAdState();
    };
    slot.adButton->ShowAd(onWatched, onLeft, kFloatingAdPlacement);
}

void FloatingAdPopupViewModel::OnWindowClose() {
    if (auto view = std::exchange(_view, nullptr)) view->StartMovement();
}

}  // namespace game
