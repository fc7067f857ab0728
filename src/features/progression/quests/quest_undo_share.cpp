#include "features/progression/quests/quest_undo_share.h"

#include "board/undo/merge_data.h"
#include "features/progression/quests/quest_service.h"

namespace game {

using namespace engine;

void QuestUndoShare::Record(MergeData& merge) {
    for (const QuestList* quests : {&_quests.ProgressQuests(), &_quests.DailyQuests(), &_quests.WeeklyQuests()}) {
        for (const QuestPtr& quest : *quests) {
            if (int progress = quest->ProgressFrom(merge)) merge.AffectedQuests.push_back({quest, progress});
        }
    }
}

void QuestUndoShare::TakeBack(const MergeData& merge) {
    for (const MergeQuestData& affected : merge.AffectedQuests) affected.Quest->RemoveProgress(affected.Progress);
}

}  // namespace game
