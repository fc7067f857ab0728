#include "map/view/scenery/striking_clock.h"

#include <algorithm>
#include <utility>

#include "board/entities/entity_lists.h"
#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/i_event_router.h"
#include "save/constants.h"
#include "save/sections/quests_data.h"
#include "simulation/game_state.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::StrikingClock)

namespace game {

using namespace engine;

namespace {

// Before the windows of the level and the quest that end with it.
constexpr int kStrikePriority = Constants::UI::kLevel - 50;

}  // namespace

void StrikingClock::Construct(const QuestsDataProvider& quests, GameState& state, IEventRouter& events, UIService& ui) {
    _quests = &quests;
    _state = &state;
    _events = &events;
    _ui = &ui;
}

void StrikingClock::OnStarted() {
    if (IsQuestDone()) {
        const bool isUntold = std::ranges::count(_quests->Data->ProgressData.UntoldQuestIDs, _quest) > 0;
        return isUntold ? Strike() : _animator->Play("Ten");
    }
    _events->Get<QuestStatusChangedEvent>()
        .Subscribe([this] {
            if (!IsQuestDone()) return;
            _subscriptions.Dispose();
            Strike();
        })
        .AddTo(_subscriptions);
}

bool StrikingClock::IsQuestDone() const {
    return _quests->Data && std::ranges::count(_quests->Data->ProgressData.FinishedQuestIDs, _quest) > 0;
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
