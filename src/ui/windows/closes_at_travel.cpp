#include "engine/scene/component.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "ui/windows/ui_window_base.h"

namespace game {

// For the template of a window about something on the board: a travel leaves that behind.
class ClosesAtTravel final : public engine::Component {
public:
    void Construct(IEventRouter& events) {
        events.Get<LevelLoadedEvent>().Subscribe([this] { CloseWindow(); }).AddTo(_subscriptions);
    }

    RECORD_FROM(engine::Component, ClosesAtTravel)

private:
    void CloseWindow() const {
        if (Owner().IsActive()) Owner().Get<UiWindowBase>()->Close();
    }

    DisposableCollection _subscriptions;
};

}  // namespace game

DEFINE_COMPONENT(game::ClosesAtTravel)
