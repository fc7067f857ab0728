#include "features/progression/quests/quests_installer.h"

#include "engine/container/container.h"
#include "features/progression/i_quest_service.h"
#include "features/progression/quests/i_quest_shortcuts.h"

namespace game {

void InstallQuests(engine::Container& container) {
    container.Bind<NoQuests>().As<IQuestService>();
    container.Bind<NoQuestShortcuts>().As<IQuestShortcuts>();
}

}  // namespace game
