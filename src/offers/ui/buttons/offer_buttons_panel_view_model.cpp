/*
 * Keeps a sorted row of offer buttons in step with the saved offers, the offer events and the
 * loaded map. OnCreated subscribes, OnStarted adds the offers that already run, and OnUpdate
 * refreshes timers and notifications from the save. _buttons has the order of the row; buttons
 * that don't belong on the current map stay in it, switched off. A tap goes through SwitchTo,
 * which closes the open window, if there is one, before the next offer is shown.
 */
#include "offers/ui/buttons/offer_buttons_panel_view_model.h"

#include <algorithm>
#include <memory>

#include "engine/container/container.h"
#include "engine/math/vector.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/tasks/wait.h"
#include "engine/time/time_span.h"
#include "engine/ui/widgets/scroll_view.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "offers/ui/buttons/offer_button_view_model.h"
#include "offers/ui/offers_ui_service.h"
#include "offers/ui/windows/base_offer_window.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"
#include "simulation/time/i_time_service.h"
#include "ui/scrolling/scroll_view_focus_extension.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::OfferButtonsPanelViewModel)

namespace game {

using namespace engine;

void OfferButtonsPanelViewModel::Construct(Container& container, IEventRouter& events, OffersUIService& ui,
                                           MapLevelService& mapLevels, IConfigManager& configs, ITimeService& time,
                                           OffersDataProvider& section) {
    _container = &container;
    _events = &events;
    _ui = &ui;
    _mapLevels = &mapLevels;
    _configs = &configs;
    _time = &time;
    _section = &section;
}

void OfferButtonsPanelViewModel::OnCreated() {
    auto remove = [this](const std::string& id) { RemoveButton(id); };
    _events->Get<OfferLaunchedEvent>()
        .Subscribe([this](const OfferLaunchedEventData& offer) { TrySpawnButton(offer.Id); })
        .AddTo(_subscriptions);
    _events->Get<OfferCooldownEvent>().Subscribe(remove).AddTo(_subscriptions);
    _events->Get<OfferEndedEvent>().Subscribe(remove).AddTo(_subscriptions);
    _events->Get<LevelLoadedEvent>().Subscribe([this] { ShowButtonsOfThisMap(); }).AddTo(_subscriptions);
}

void OfferButtonsPanelViewModel::OnEnabled() {
    if (_arrows) UpdateArrows().Forget();
}

void OfferButtonsPanelViewModel::OnStarted() {
    // Offers launched before the subscription send no event to this panel, so they are read from
    // the save.
    for (const auto& record : _section->Data->ActiveOffers) {
        if (record->Status == OfferStatus::Active) TrySpawnButton(record->ID);
    }
    CountButtons();
    PlayActivationAnimation();
}

void OfferButtonsPanelViewModel::OnUpdate() {
    for (const auto& button : _buttons) {
        // If the offer has no record, the notification is off and the timer is a default TimeSpan.
        std::shared_ptr<BaseOfferData> record = _section->Data->Find(button->TargetOfferId());
        const auto* piggy = dynamic_cast<const PiggyBankOfferData*>(record.get());
        // All others are presents, which wait until they are taken.
        button->ShowNotification = piggy ? piggy->ShowNotification : record != nullptr;
        button->Timer = record ? TwoUnitsLeft(record->ExpirationDate - _time->Current()) : TimeSpan();
    }
}

void OfferButtonsPanelViewModel::SetWindow(BaseOfferWindow* window) { _window = window; }

void OfferButtonsPanelViewModel::TrySpawnButton(const std::string& offerId) {
    const auto* offer = _configs->Get<OfferCommonConfig>(offerId);
    if (!offer || offer->OneTime() || offer->OverridesEnergyButton() ||
        std::ranges::any_of(_buttons, [offer](const auto& button) { return button->Offer == offer; }))
        return;
    auto& button = _buttonTemplate->CopyAs<OfferButtonViewModel>(
        {.Parent = _buttonsParent.Get(), .Injector = _container, .Hidden = !offer->RunsOn(_mapLevels->GetLevelType())});
    button.Owner().Name = offerId;
    button.Offer = offer;
    button.ItemIcon = offer->IconPath;
    button.Clicked.Add(*this, [this](OfferButtonViewModel& clicked) { SwitchTo(clicked.Offer).Forget(); });
    // The row runs from high rank to low, and the button goes before the first one that ranks
    // lower. With ranks (5, 0) and (3, 1) in place, a new (3, 2) lands at index 1, between them.
    auto place = std::ranges::find_if(_buttons, [&](const auto& other) { return RankOf(*other) < RankOf(button); });
    // The iterator must be used for the index before emplace, which may invalidate it.
    button.Owner().MoveToIndex(static_cast<int>(place - _buttons.begin()));
    _buttons.emplace(place, button);
    CountButtons();
}

// Of two offers with the same priority, the one that was launched later comes first.
std::pair<int, std::ptrdiff_t> OfferButtonsPanelViewModel::RankOf(const OfferButtonViewModel& button) const {
    // An offer that isn't in the save gets the list's size as its position, so it ranks as the
    // latest of its priority.
    const auto& saved = _section->Data->ActiveOffers;
    return {button.Offer->Priority, std::ranges::find(saved, button.Offer->Id, &BaseOfferData::ID) - saved.begin()};
}

void OfferButtonsPanelViewModel::RemoveButton(const std::string& offerId) {
    std::erase_if(_buttons, [&offerId](const auto& button) {
        if (button->TargetOfferId() != offerId) return false;
        button->Owner().Destroy();
        return true;
    });
    CountButtons();
}

void OfferButtonsPanelViewModel::ShowButtonsOfThisMap() {
    // Buttons are switched off rather than destroyed, so that they can come back with a later map.
    for (const auto& button : _buttons) button->Owner().SetActive(button->Offer->RunsOn(_mapLevels->GetLevelType()));
    CountButtons();
}

void OfferButtonsPanelViewModel::CountButtons() {
    // Buttons switched off for this map don't count, so this can be false while _buttons isn't
    // empty.
    HasButtons = std::ranges::any_of(_buttons, [](const auto& button) { return button->Owner().IsSwitchedOn(); });
}

void OfferButtonsPanelViewModel::PlayActivationAnimation() {
    for (const auto& button : _buttons) {
        button->IsActive = button->TargetOfferId() == TargetOfferId;
        if (!button->IsActive || !button->Owner().IsActive()) continue;
        ScrollTo(*button);
        button->PlayActivationAnimation();
    }
}

void OfferButtonsPanelViewModel::ScrollTo(OfferButtonViewModel& button) {
    if (!_scrollView) return;
    _scrolling.Kill();
    _scrolling = ScrollViewFocusExtension::AnimatedScroll(*_scrollView, button.Owner(), _autoScrollSpeed);
}

Task<> OfferButtonsPanelViewModel::UpdateArrows() {
    Ref self(*this);
    co_await NextFrame();
    if (!self) co_return;
    // Content 900 wide in a viewport of 700 leaves an excess of 200, so the arrows show; the small
    // threshold keeps a rounding error from doing so.
    Vector2 excess = _scrollView->Content->ActualSize() - _scrollView->Viewport->ActualSize();
    _arrows->SetActive((_isVertical ? excess.Y : excess.X) > 0.01f);
}

Task<> OfferButtonsPanelViewModel::SwitchTo(const OfferCommonConfig* offer) {
    // A tap on the open offer's own button does nothing. Without a window, as on the HUD, it goes
    // on to show the offer.
    if (_window && offer->Id == TargetOfferId) co_return;
    // The panel may be destroyed while the window closes, so self is checked before _ui is read.
    Ref self(*this);
    if (_window) {
        bool hasClosed = co_await _window->TryCloseAsync();
        if (!hasClosed) co_return;
    }
    if (self) _ui->ShowOnTap(*offer, false);
}

}  // namespace game
