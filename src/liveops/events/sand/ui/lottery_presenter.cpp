/*
 * Turns the lottery's requests for something on screen into calls to the UI: one opens the window
 * for an event id, the other sends points flying from an entity to the event's display.
 */
#include "liveops/events/sand/ui/lottery_presenter.h"

#include "liveops/events/sand/ui/lottery_view_model.h"
#include "save/config/liveops/live_ops_type.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void LotteryPresenter::OpenWindow(const std::string& id) {
    _ui.ShowWindow<LotteryViewModel>([id](LotteryViewModel& window) { window.Init(id); });
}

void LotteryPresenter::ShowPoints(const EntityPtr& source, int points) {
    _flights.SendLiveOpsPointsToUI(source, points, LiveOpsType::Lottery, LiveOpsType::Lottery).Forget();
}

}  // namespace game
