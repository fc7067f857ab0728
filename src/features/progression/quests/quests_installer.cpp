#include "features/progression/quests/quests_installer.h"

#include "controllers/ui_routes.h"
#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "features/progression/quests/kinds/play_level_quest.h"
#include "features/progression/quests/processors/bootcamp_quest_processor.h"
#include "features/progression/quests/processors/periodic_quest_processors.h"
#include "features/progression/quests/processors/progress_quest_processor.h"
#include "features/progression/quests/quest_initializer.h"
#include "features/progression/quests/quest_schedule.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/quest_system.h"
#include "features/progression/quests/quests_cheats.h"
#include "features/progression/quests/ui/lists/daily_quest_button_view_model.h"
#include "features/progression/quests/ui/quest_guide.h"
#include "features/progression/quests/ui/quest_windows.h"
#include "features/progression/quests/ui/story/quest_panel_view_model.h"
#include "features/progression/quests/ways/entity_search_service.h"
#include "features/progression/quests/ways/room_finder.h"
#include "features/progression/quests/ways/target_gate.h"
#include "features/progression/quests/ways/way_finder.h"
#include "features/progression/quests/ways/work_finder.h"
#include "framework/routes/bind_route.h"
#include "save/config/world/quest_configs.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"

namespace game {

using namespace engine;

void InstallQuests(Container& container) {
    container.Bind<QuestContext>();
    container.Bind<TargetGate>();
    container.Bind<RoomFinder>();
    container.Bind<WayFinder>();
    container.Bind<WorkFinder>();
    container.Bind<EntitySearchService>().As<IEntitySearchService>();
    container.Bind<QuestLedger>();
    container.Bind<PlayLevelQuestBacktrace>().As<QuestBacktrace>();
    container.Bind<ProgressQuestProcessor>();
    container.Bind<DailyQuestProcessor>();
    container.Bind<WeeklyQuestProcessor>();
    container.Bind<BootcampQuestProcessor>();
    container.Bind<QuestSchedule>();
    container.Bind<QuestService>().As<IQuestService>();
    BindSystem<QuestSystem>(container);
    BindInitService<QuestInitializer>(container);

    container.Bind<QuestGuide>().As<IQuestGuide>();
    BindInScene<QuestPanelViewModel>(container);
    BindInScene<DailyQuestButtonViewModel>(container);
    container.Bind<QuestWindows>().As<IQuestShortcuts>().Eager();
    BindRoute(container, ui_routes::kOpenQuestWindow, &QuestWindows::OpenQuestWindow);
    BindRoute(container, ui_routes::kOpenDailyQuestWindow, &QuestWindows::OpenDailyQuestWindow);
    BindRoute(container, ui_routes::kOpenBootcampRewardWindow, &QuestWindows::OpenBootcampRewardWindow);
    BindCheats<QuestsCheats>(container);
}

}  // namespace game
