/*
 * Keeps account of what a merge is worth to the running passes, so that undoing it can lower their
 * progress. Record writes the shares into the merge's own data and TakeBack reads them from there,
 * so this class holds no state between the two calls.
 */
#include "features/progression/battle_pass/battle_pass_undo_share.h"

#include "board/undo/merge_data.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "features/progression/battle_pass/listeners/progress_listeners.h"

namespace game {

using namespace engine;

void BattlePassUndoShare::Record(MergeData& merge) {
    for (const BattlePassProcessor* pass : _passes->Processors()) {
        if (!pass->IsRunning()) continue;
        for (const auto& listener : pass->RuntimeData().ProgressListeners) {
            const auto* ofMerges = dynamic_cast<const EntitiesMergeProgressListener*>(listener.get());
            if (!ofMerges) continue;
            merge.AffectedBattlePasses.push_back(
                {pass->Id(), ofMerges->GetProgress(merge.MergedEntities), pass->Data().CurrentLevel});
            break;
        }
    }
}

// A pass that is no longer loaded is skipped without an error.
void BattlePassUndoShare::TakeBack(const MergeData& merge) {
    for (const MergeBattlePassData& share : merge.AffectedBattlePasses) {
        if (BattlePassProcessor* pass = _passes->TryGetProcessor(share.Id))
            pass->RemoveProgress(share.Progress, share.Level);
    }
}

}  // namespace game
