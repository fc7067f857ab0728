#include "features/progression/quests/quest.h"

#include <algorithm>

#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/quest_service.h"
#include "save/config/world/quest_configs.h"
#include "simulation/game_state.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

void Quest::Initialize() {
    SetTarget();
    Subscribe();
}

void Quest::SetTarget() { Target = Config->TargetCount; }

void Quest::AddProgress(int amount) {
    if (amount <= 0) return;
    QuestPtr self = shared_from_this();  // completing may take it off its list
    Data->Progress = std::max(0, Data->Progress + std::min(amount, Target - Data->Progress));
    Context.State.IsDirty = true;
    if (Data->Progress == Target) Context.Quests->CompleteQuest(self);
    ProgressChanged();
}

void Quest::RemoveProgress(int amount) {
    if (Data->Progress <= 0 || Data->Status != QuestStatus::InProgress) return;
    Data->Progress = std::max(0, std::min(Data->Progress - amount, Target));
    Context.State.IsDirty = true;
    ProgressChanged();
}

void Quest::FocusAndShowMarker(const std::shared_ptr<GameEntity>& entity) const {
    if (entity) return Context.Guide->FocusAndShowMarker(*entity);
    Context.Toasts->ShowNothingToUseBubble();
}

}  // namespace game
