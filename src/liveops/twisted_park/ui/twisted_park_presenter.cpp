#include "liveops/twisted_park/ui/twisted_park_presenter.h"

#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "liveops/twisted_park/i_twisted_area_service.h"
#include "liveops/twisted_park/map/twisted_island_animator.h"
#include "liveops/twisted_park/map/twisted_island_visual.h"
#include "liveops/twisted_park/ui/park_popups.h"
#include "liveops/twisted_park/ui/twisted_park_popup_view_model.h"
#include "map/areas/area.h"
#include "map/camera/camera_root.h"
#include "map/view/map_visual_controller.h"
#include "ui/sequence/actions/timed_actions.h"
#include "ui/sequence/news.h"
#include "ui/sequence/ui_service.h"

namespace game {

TwistedParkPresenter::TwistedParkPresenter(UIService& ui, const ILiveOpsesService& liveOpses, MapVisualController& map,
                                           const ITwistedAreaService& areas, CameraRoot& cameraRoot, News& news)
    : _ui(ui), _liveOpses(liveOpses), _map(map), _areas(areas), _cameraRoot(cameraRoot), _news(news) {
    news.TellBy(NewsKind::GardenCorner, [this](const std::string& id) { return ShowHealed(std::stoi(id)); });
    news.TellBy(NewsKind::GardenGrown, [this](const std::string&) { return ShowGrown(); });
}

void TwistedParkPresenter::OpenPark(const std::string& liveOpsId, bool selectMapTab, int priority) {
    const BaseLiveOpsProcessor* event = _liveOpses.TryGetProcessor(liveOpsId);
    auto init = [liveOpsId, selectMapTab, event](TwistedParkPopupViewModel& window) {
        window.Init(liveOpsId, selectMapTab);
        if (!event || !event->IsPlayable()) return;
        // The window shows tasks and rewards that end with the event.
        window.Subject = [map = window.Subject, event] { return event->IsPlayable() ? LookAt(map) : Presence::Gone; };
    };
    GameActionPtr request = _ui.ShowWindow<TwistedParkPopupViewModel>(init, priority);
    if (event && priority == kInTurn) Announce(*request, *event);
}

bool TwistedParkPresenter::IsParkOpen() const {
    return _ui.IsLiveOpsWindowOpened(WindowType::Of<TwistedParkPopupViewModel>());
}

void TwistedParkPresenter::PlayHealAnimation(int areaIndex) {
    _news.Tell(NewsKind::GardenCorner, std::to_string(areaIndex));
}

void TwistedParkPresenter::ShowRegrowth() { _news.Tell(NewsKind::GardenGrown, ""); }

// Queued among the dialogues, so that no other window covers it.
GameActionPtr TwistedParkPresenter::ShowHealed(int areaIndex) {
    auto moment = _ui.CreateSequence(kAdditionalPriority);
    moment.Build()->Append(std::make_shared<PlayEffectAction>([this, areaIndex] { return Heal(areaIndex); }));
    const bool isLast = _areas.Areas().back()->Index == areaIndex;
    moment.ShowWindow<TwistedAreaHealedPopup>([isLast](TwistedAreaHealedPopup& window) { window.IsLast = isLast; })
        .BuildAndSchedule();
    return moment.Build();
}

// Behind a window nobody would see it, so it waits in the queue of windows.
GameActionPtr TwistedParkPresenter::ShowGrown() {
    const std::shared_ptr<Area> first = _areas.GetNextAreaToUnlock();
    if (!first) return nullptr;
    auto news = _ui.CreateSequence(kInTurn);
    news.MoveCameraTo(first);
    news.Build()->Append(std::make_shared<PlayEffectAction>([this] { return GrowOver(); }));
    news.BuildAndSchedule();
    return news.Build();
}

float TwistedParkPresenter::GrowOver() const {
    auto* park = _map.LevelView()->GetVisualElement<TwistedIslandVisual>();
    return park ? park->GrowOver() : 0;
}

float TwistedParkPresenter::Heal(int areaIndex) const {
    auto* park = _map.LevelView()->GetVisualElement<TwistedIslandVisual>();
    return park ? park->Animator().PlayHealAnimation(_cameraRoot.Owner().Position(), areaIndex) : 0;
}

}  // namespace game
