/*
 * Passes what the show's rules want shown on to the UI. The window gets its event id through a
 * callback that holds its own copy, and nobody waits for the flight of the points.
 */
#include "liveops/events/show/ui/pelko_show_presenter.h"

#include "liveops/events/show/ui/pelko_show_view_model.h"
#include "save/config/liveops/live_ops_type.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void PelkoShowPresenter::OpenWindow(const std::string& id) {
    _ui.ShowWindow<PelkoShowViewModel>([id](PelkoShowViewModel& window) { window.Init(id); });
}

void PelkoShowPresenter::ShowPoints(const EntityPtr& source, int points) {
    _flights.SendLiveOpsPointsToUI(source, points, LiveOpsType::PelkoShow, LiveOpsType::PelkoShow).Forget();
}

}  // namespace game
