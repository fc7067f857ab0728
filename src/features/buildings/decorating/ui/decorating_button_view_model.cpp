/*
 * Shows or hides the button and its marker, and opens the decorating window on a click. The state
 * is worked out anew in Init and after each of the two decoration events.
 */
#include "features/buildings/decorating/ui/decorating_button_view_model.h"

#include "engine/scene/define_component.h"
#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/decorating/ui/decorating_windows.h"
#include "features/buildings/i_decorating_service.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "save/sections/decorating_data.h"

DEFINE_COMPONENT(game::DecoratingButtonViewModel)

namespace game {

using namespace engine;

void DecoratingButtonViewModel::Construct(IEventRouter& events, DecoratingWindows& windows,
                                          IDecoratingService& decorating, DecoratingDataProvider& section,
                                          DecoratingUIService& marks) {
    _windows = &windows;
    _decorating = &decorating;
    _section = &section;
    _marks = &marks;
    // The handlers capture this, so the subscriptions are kept and disposed of when the component
    // is destroyed.
    events.Get<DecorationStatusChangedEvent>()
        .Subscribe([this](const std::string&) { UpdateDecoratingButton(); })
        .AddTo(_subscriptions);
    events.Get<DecorationFeatureOpenedEvent>().Subscribe([this] { UpdateDecoratingButton(); }).AddTo(_subscriptions);
}

void DecoratingButtonViewModel::UpdateDecoratingButton() {
    const bool isEnabled = _decorating->IsFeatureEnable();
    Owner().SetActive(isEnabled);
    // While the button is hidden, the marker keeps its old value. It is worked out again when the
    // feature is enabled.
    if (isEnabled) IsWithMarker = _marks->HasNewDecoration();
}

void DecoratingButtonViewModel::DecoratingButtonClick() {
    const std::vector<std::string>& news = _section->Data->NewDecorOrder;
    // The last entry is the one to show. With no entries the empty id opens the window without a
    // particular group.
    _windows->ShowGroup(news.empty() ? "" : news.back());
}

}  // namespace game
