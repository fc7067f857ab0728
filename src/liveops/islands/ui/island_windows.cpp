#include "liveops/islands/ui/island_windows.h"

#include <algorithm>

#include "liveops/framework/ui/windows/live_ops_end_confirmation_view_model.h"
#include "liveops/islands/views/flag_view_visual.h"
#include "save/config/entity_type.h"
#include "save/config/liveops/island_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/visual_of.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

namespace {

constexpr int kNewAreaPriority = 100;
constexpr int kEndPriority = 350;
constexpr int kFindPriority = 400;
constexpr float kFlagRiseTime = 1.2f;

EntityPtr FirstOf(const GameState& state, EntityType type) {
    auto found = std::ranges::find(state.Entities, type, &GameEntity::Type);
    return found == state.Entities.end() ? nullptr : *found;
}

}  // namespace

void IslandWindows::ShowFind(const Find& find) {
    auto story = _ui.CreateSequence(kFindPriority);
    if (find.Index > 0) story.ShowDialogue(find.Expedition.EntitiesOpenDialoguesKeys.at(find.Index - 1), kFindPriority);
    if (find.IsLast) {
        story.ShowDialogue(find.IsRepeat ? find.Expedition.LastEntityOpenFinalDialogueFallback
                                         : find.Expedition.LastEntityOpenFinalDialogueMain,
                           kFindPriority);
    }
    story.BuildAndSchedule();
}

void IslandWindows::ShowNewArea(const EntityPtr& totem, const LiveOpsIslandRewardConfig&,
                                const std::function<void()>& reveal) {
    auto story = _ui.CreateSequence(kNewAreaPriority);
    story.Build()->Append(
        {_actions.WaitForEntityDestroyAction(totem->View), _actions.SpawnIslandBridgeAction(totem->Id())});
    reveal();
    // The flag stands beside the wishing post.
    EntityPtr flag = FirstOf(_state, EntityType::IslandFlag);
    if (flag && FirstOf(_state, EntityType::StaticRandomSourceGenerator)) {
        auto rise = [flag] {
            if (auto* visual = VisualOf<FlagViewVisual>(*flag)) visual->RiseFlag();
        };
        story.MoveCameraTo(flag).PlayEffect(rise, kFlagRiseTime);
    }
    story.BuildAndSchedule();
}

std::shared_ptr<GameAction> IslandWindows::ShowEnd(const ExpeditionConfig& expedition,
                                                   std::function<void()> onBookOpened) {
    auto story = _ui.CreateSequence(kEndPriority);
    story.PlayEffect(std::move(onBookOpened), 0).ShowDialogue(expedition.FinalDialogueKey, kEndPriority);
    story.BuildAndSchedule();
    return story.Build();
}

std::shared_ptr<GameAction> IslandWindows::ShowLastChanceAtHome(std::function<void()> onOpened,
                                                                std::function<void()> onTravel,
                                                                std::function<void()> onFinish) {
    auto ask = [onOpened, onTravel, onFinish](LiveOpsEndConfirmationViewModel& question) {
        question.AlternativeDesc = false;
        question.Init(onTravel, onFinish);
        onOpened();
    };
    return _ui.ShowWindow<LiveOpsEndConfirmationViewModel>(ask, kEndPriority);
}

void IslandWindows::ShowLastChanceOnIsland() {}

}  // namespace game
