#include <optional>

#include "board/clicks/click_system.h"
#include "engine/binding/bound.h"
#include "engine/container/injected.h"
#include "engine/scene/define_component.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;

namespace game {

// A neighbour says "Tap me" in the small dialogue while the hand points at him on the board. The player may tap either
// of the two. In all other cases a tap on the speaker closes the dialogue.
class SpeakerTap : public Component, public PropertyNotifier {
public:
    void Construct(Lazy<ClickSystem> clicks, Lazy<ITutorialHelper> hands) {
        _clicks = clicks;
        _hands = hands;
    }

    void TapSpeaker() {
        for (const Ref<TutorialMarker>& hand : (*_hands)->SpawnedWorldMarkers) {
            auto* view = hand ? hand->Owner().GetAbove<GameEntityView>() : nullptr;
            if (view && view->Entity->Type == EntityType::Character) return (*_clicks)->Click(*view);
        }
        Owner().GetAbove<UiWindowBase>()->Close();
    }

    BOUND(TapSpeaker)
    RECORD_FROM(Component, SpeakerTap)

private:
    std::optional<Lazy<ClickSystem>> _clicks;
    std::optional<Lazy<ITutorialHelper>> _hands;
};

}  // namespace game

DEFINE_COMPONENT(game::SpeakerTap)
