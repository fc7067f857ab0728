/*
 * Shows what an item still needs before it can be used, or what it can be exchanged for once it is
 * obsolete. DeriveState runs through its checks in order of priority, and CreateBubbles shows at
 * most one bubble for the result. Updates on workers are requested in OnInit, since the super
 * worker states depend on them.
 */
#include "ui/entity/kinds/stub_view_ui.h"

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/simple_bubbles.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::StubViewUI::BubblesData)
DEFINE_COMPONENT(game::StubViewUI)

namespace game {

using namespace engine;

StubBubbleState StubViewUI::DeriveState() const {
    const GameEntity& stub = *Entity();
    // Comes before the timer, so an obsolete item shows its replacement even in the middle of its
    // activation.
    if (Services().ObsoleteEntities.IsEntityObsolete(stub)) return State::Obsolete;
    const auto* timer = stub.Find<IUpdatableEntity>();
    // Nothing is left to activate, so Idle shows no bubble.
    if (!timer || stub.IsActive) return State::Idle;
    if (timer->IsActive)
        return HasSuperWorkerOnIt(Services().State, stub) ? State::SuperWorkerInProgress : State::ActivationInProgress;
    // Asked only while the timer isn't running, and it takes precedence over a finished timer.
    if (CanUseSuperWorker(Services().State, stub)) return State::CanUseSuperWorker;
    // With IsActive and IsFinished both false and no super worker to offer, the item is
    // ReadyToActivate.
    return timer->IsFinished ? State::Idle : State::ReadyToActivate;
}

void StubViewUI::CreateBubbles(State state) {
    switch (state) {
        case State::None:
        case State::Idle: break;
        case State::ActivationInProgress:
            if (IsTimerWorthShowing())
                ShowTimerBubble(Bubbles.InProgress, [this] { return CompleteForFree(Services(), Entity()); });
            break;
        case State::ReadyToActivate:
            ShowBubble<StubBubbleReadyToActivateViewModel>(Services().Settings.StubBubbleReadyToActivateTemplate,
                                                           Bubbles.ReadyToActivate);
            break;
        case State::SuperWorkerInProgress: ShowSuperWorkerTimer(); break;
        case State::CanUseSuperWorker: ShowSuperWorkerOffer(); break;
        // Needs the processor from Construct, which must have run before an obsolete item is
        // updated.
        case State::Obsolete: ShowReplacementBubble(*_rewards, Bubbles.Obsolete); break;
    }
}

}  // namespace game
