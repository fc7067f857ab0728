#include "map/view/scenery/striking_clock.h"

#include <utility>

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "simulation/game_state.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::StrikingClock)

namespace game {

using namespace engine;

namespace {

constexpr int kStrikePriority = 50;  // before the windows of the level and the quest that end with it

}  // namespace

void StrikingClock::Construct(EntityChainService& chains, GameState& state, IEventRouter& events, UIService& ui) {
    _chains = &chains;
    _state = &state;
    _events = &events;
    _ui = &ui;
}

void StrikingClock::OnStarted() {
    if (_chains->IsEntityExplored(_spring)) return _animator->Play("Ten");
    _events->Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& id) {
            if (id == _spring) Strike();
        })
        .AddTo(_subscriptions);
}

void StrikingClock::Strike() {
    auto sequence = _ui->CreateSequence(kStrikePriority);
    if (EntityPtr spring = FirstWithId(*_state, _spring)) sequence.MoveCameraTo(std::move(spring));
    auto strike = [animator = _animator] {
        if (animator) animator->Play("Strike");
    };
    sequence.PlayEffect(strike, _animator->Length("Strike")).BuildAndSchedule();
}

}  // namespace game
