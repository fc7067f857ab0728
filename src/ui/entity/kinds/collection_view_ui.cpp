#include "ui/entity/kinds/collection_view_ui.h"

#include "controllers/i_entity_controller.h"
#include "economy/rewards/reward_processor.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::CollectionBubblesData)
DEFINE_COMPONENT(game::CollectionViewUI)
DEFINE_COMPONENT(game::AnimalsCollectionViewUI)

using namespace engine;

namespace game {

CollectionBubbleState CollectionViewUI::DeriveState() const {
    return Services().ObsoleteEntities.IsEntityObsolete(*Entity()) ? State::Obsolete : State::Ready;
}

void CollectionViewUI::CreateBubbles(State state) { state == State::Obsolete ? ShowReplacement() : RefreshBubbles(); }

void CollectionViewUI::RefreshBubbles() {
    if (CurrentState() != State::Ready) return;
    // A chest draws its rewards only when it is first opened.
    ResourceSourceBubbleReadyViewModel* bubble = RefreshReadyBubble();
    if (!bubble) bubble = ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::OpenCollection));
    if (bubble) bubble->Owner().SetActive(!bubble->CanDropResources);
}

void CollectionViewUI::ShowReplacement() {
    const std::string& unitId = Entity()->Config->ReplaceObsoleteReward;
    const auto* unit = unitId.empty() ? nullptr : Services().Configs.Get<RewardUnitConfig>(unitId);
    if (!unit) return;
    _rewards->CalculatePrefixes(nullptr);
    auto possible = _rewards->GetPossibleRewards(*unit);
    if (possible.begin() == possible.end()) return;
    const auto& [item, ids] = *possible.begin();
    if (ids.empty()) return;
    ShowBubble<ResourceSourceBubbleReadyViewModel>(Services().Settings.ResourceSourceBubbleReadyTemplate, Bubbles.Ready)
        .Init(ids.front(), AsTap(AtOwnCell(&IEntityController::ReplaceObsoleteEntity)));
}

void AnimalsCollectionViewUI::CreateBubbles(State) {
    ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::OpenCollection));
}

void AnimalsCollectionViewUI::RefreshBubbles() {
    if (!RefreshReadyBubble()) CreateStateUI();
}

}  // namespace game
