#include "liveops/events/main_events_installer.h"

#include "engine/container/container.h"
#include "features/production/processors/bind_processor.h"
#include "framework/commands/bind_handler.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/events/main/i_main_event_windows.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/events/main/main_live_ops_service.h"
#include "liveops/events/main/sources/main_live_ops_source_processors.h"
#include "liveops/events/main/ui/main_event_windows.h"
#include "liveops/events/main/ui/main_live_ops_source_popup_ui.h"
#include "liveops/events/main_event_lessons.h"
#include "liveops/events/sand/sand_installer.h"
#include "liveops/events/sweets/sweets_installer.h"
#include "liveops/events/tour/commands/pelko_show_commands.h"
#include "liveops/events/tour/i_pelko_show_presenter.h"
#include "liveops/events/tour/pelko_show_service.h"
#include "liveops/events/tour/ui/pelko_show_cheats.h"
#include "liveops/events/tour/ui/pelko_show_presenter.h"
#include "liveops/framework/i_live_ops_service.h"
#include "liveops/framework/live_ops_initializer.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_requester.h"
#include "ui/entity/popups/bind_popup.h"

namespace game {

using namespace engine;

namespace {

void InstallWhatAllShare(Container& container) {
    container.Bind<MainLiveOpsService>().As<IMainLiveOpsService, IConfigRequester, IStartedWithLiveOps>();
    container.Bind<MainLiveOpsContext>();
    container.Bind<MainEventWindows>().As<IMainEventWindows>().Eager();
    container.Bind<MainEventLessons>().As<IMainEventLessons>();

    using enum EntityType;
    BindProcessor<MainLiveOpsResourceSourceProcessor>(container, {LiveOpsResourceSource});
    BindProcessor<MainLiveOpsSourceGeneratorProcessor>(container, {LiveOpsSourceGenerator});
    BindProcessor<MainLiveOpsCollectionSourceProcessor>(container, {LiveOpsCollectionSource});
    BindPopup<MainLiveOpsSourcePopupUI>(container, {LiveOpsResourceSource, LiveOpsSourceGenerator});
}

void InstallTour(Container& container) {
    container.Bind<PelkoShowService>().As<ILiveOpsService>();
    container.Bind<PelkoShowPresenter>().As<IPelkoShowPresenter>().Eager();
    BindHandler<PelkoShowCommandHandler<CachePelkoShowSelectedNodeCommand>>(container);
    BindHandler<PelkoShowCommandHandler<SetPelkoShowProgressCommand>>(container);
    BindHandler<PelkoShowCommandHandler<UpdatePelkoShowStageCommand>>(container);
    BindHandler<PelkoShowCommandHandler<UpdatePelkoShowStepCommand>>(container);
    BindHandler<StartPelkoShowTutorialCommandHandler>(container);
    BindCheats<PelkoShowCheats>(container);
}

}  // namespace

void InstallMainEvents(Container& container) {
    InstallWhatAllShare(container);
    InstallTour(container);
    InstallSand(container);
    InstallSweets(container);
}

}  // namespace game
