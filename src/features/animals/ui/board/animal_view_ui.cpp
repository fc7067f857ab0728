/*
 * Shows the feed bubble over a hungry animal and passes a tap on it to the feed service.
 * FeedBubbles is the way in from the feeding side: it finds the view of an animal, sets its state,
 * redraws the bubble and switches the begging animation.
 */
#include "features/animals/ui/board/animal_view_ui.h"

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "features/animals/feeding/animal_feed_service.h"
#include "features/animals/ui/bubbles/tap_bubbles.h"
#include "features/animals/views/animal_view_visual.h"
#include "simulation/entities/game_entity.h"
#include "simulation/requests/view_calls.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_COMPONENT(game::AnimalViewUI)
DEFINE_RECORD(game::AnimalViewUI::BubblesData)

namespace game {

using namespace engine;

void AnimalViewUI::FeedAnimal() { _feedService->FeedAnimal(Entity()); }

void AnimalViewUI::CreateBubbles(State state) {
    // Idle has no bubble, so a fed animal shows nothing.
    if (state != State::Feed) return;
    ShowBubble<AnimalFeedViewModel>(Services().Settings.AnimalFeedTemplate, Bubbles.Feed).SetData([this] {
        FeedAnimal();
    });
}

bool FeedBubbles::CanShow(const GameEntity& animal) const {
    // HasVisual is tested first because the cast goes through View and Visual.
    return HasVisual(animal) && dynamic_cast<AnimalViewUI*>(animal.View->Visual->ViewUI());
}

void FeedBubbles::SetFeedState(const GameEntity& animal, bool isHungry) {
    if (!CanShow(animal)) return;
    // The static cast relies on CanShow, which has just proved the type.
    auto& bubbles = static_cast<AnimalViewUI&>(*animal.View->Visual->ViewUI());
    bubbles.SetFeedState(isHungry);
    // SetFeedState only stores the flag; without this call the old bubble would stay.
    bubbles.UpdateUI();
    if (auto* visual = dynamic_cast<AnimalViewVisual*>(animal.View->Visual.Get())) visual->SetBegging(isHungry);
}

}  // namespace game
