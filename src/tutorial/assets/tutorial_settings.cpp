/*
 * Looks up a map's tutorials by id and logs failed lookups of island elements. The two parts share
 * no state; ReportMissing serves the GetElement template, which passes the element class as a
 * type_info.
 */
#include "tutorial/assets/tutorial_settings.h"

#include "engine/log/log.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/utils/class_name.h"
#include "tutorial/assets/tutorial_level_group_settings.h"

DEFINE_RECORD(game::TutorialSettings)
DEFINE_RECORD(game::TutorialElementData)
DEFINE_RECORD(game::SmallDialogueTutorialElement)
DEFINE_RECORD(game::QuestDialogueTutorialElement)
DEFINE_RECORD(game::EntityPositionTutorialElement)
DEFINE_RECORD(game::EntityIDTutorialElement)
DEFINE_RECORD(game::CameraPositionTutorialElement)
DEFINE_RECORD(game::EntityFakeViewTutorialElement)
DEFINE_RECORD(game::SpawnPositionsTutorialElement)
DEFINE_RECORD(game::TutorialLevelGroupSettings)

namespace game {

using namespace engine;

// Each reference must have its Info set, as it is read without a check. The result belongs to
// Tutorials, so don't keep it longer than that list.
const TutorialInfo* TutorialSettings::Find(std::string_view id) const {
    for (const TutorialRef& tutorial : Tutorials) {
        if (tutorial.Info->ID == id) return tutorial.Info.get();
    }
    return nullptr;
}

void TutorialLevelGroupSettings::ReportMissing(const std::type_info& type, std::string_view key) {
    LogError(Format("Not found {0} with key {1}", FullClassName(type), key));
}

}  // namespace game
