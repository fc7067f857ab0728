#include "features/progression/quests/quests_installer.h"

#include "engine/container/container.h"
#include "features/progression/i_quest_service.h"

namespace game {

void InstallQuests(engine::Container& container) { container.Bind<NoQuests>().As<IQuestService>(); }

}  // namespace game
