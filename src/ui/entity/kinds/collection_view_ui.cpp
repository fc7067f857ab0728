#include "ui/entity/kinds/collection_view_ui.h"

#include "controllers/i_entity_controller.h"
#include "economy/rewards/reward_processor.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/i_obsolete_entities_service.h"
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

void CollectionViewUI::CreateBubbles(State state) {
    if (state == State::Obsolete) ShowReplacementBubble(*_rewards, Bubbles.Ready);
    RefreshBubbles();
}

void CollectionViewUI::RefreshBubbles() {
    if (CurrentState() != State::Ready) return;
    // A chest draws its rewards when it is opened for the first time. Only then can it have a ready bubble.
    ResourceSourceBubbleReadyViewModel* bubble = RefreshReadyBubble();
    if (!bubble) bubble = ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::OpenCollection));
    if (bubble) bubble->Owner().SetActive(!bubble->CanDropResources);
}

void AnimalsCollectionViewUI::CreateBubbles(State) {
    ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::OpenCollection));
}

void AnimalsCollectionViewUI::RefreshBubbles() {
    ResourceSourceBubbleReadyViewModel* bubble = RefreshReadyBubble();
    bubble ? bubble->ShowRoom(true) : CreateStateUI();  // an unopened box can be opened on a full board, too
}

}  // namespace game
