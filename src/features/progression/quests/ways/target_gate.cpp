#include "features/progression/quests/ways/target_gate.h"

#include <algorithm>
#include <tuple>
#include <utility>

#include "features/progression/quests/i_quest_guide.h"
#include "liveops/twisted_park/views/twisted_generator_view_ui.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

namespace {

int RankOf(const QuestLead& lead) {
    constexpr float kLong = 3600;
    if (lead.Wait >= QuestLead::kEndless) return 5;
    if (!lead.Land && lead.Wait + lead.Later >= kLong) return 3;
    if (lead.Entity || lead.Gift) return lead.Wait > 0;
    if (lead.Ware) return 2;
    if (lead.Land) return lead.IsUnderFog() ? 6 : 4;
    return lead ? 7 : 8;
}

bool IsSameTarget(const QuestLead& one, const QuestLead& other) {
    return one.Entity == other.Entity && one.Gift == other.Gift && one.Land == other.Land && one.Ware == other.Ware;
}

// Another one when he has done something on the board, or a thing there is done.
size_t PrintOf(const GameState& state) {
    size_t print = state.RewardObjects.size();
    auto add = [&print](int part) { print = print * 31 + static_cast<size_t>(part); };
    for (const EntityPtr& thing : state.Entities) {
        const auto* timer = thing->Find<IUpdatableEntity>();
        const auto* uses = thing->Find<IHasLevel>();
        for (int part : {thing->Index, thing->X(), thing->Y()}) add(part);
        add(thing->IsActive + 2 * (timer && timer->IsActive) + 4 * (uses ? uses->CurrentLevel : 0));
    }
    return print;
}

}  // namespace

void TargetGate::Prefer(QuestLead& best, QuestLead other) const {
    constexpr int kStepsInVain = 3, kStepsAside = 10;
    auto key = [this](const QuestLead& lead) {
        return std::tuple(RankOf(lead), lead.Steps + kStepsInVain * TimesInVain(lead), lead.Wait);
    };
    if (key(other) >= key(best)) return;
    if (MeetsFinger(other)) {
        best = std::move(other);
    } else if (const QuestLead first = _guide->ToUncover(*other.Entity)) {
        Prefer(best, first.Before(other.Steps + (first.Gift ? 0 : kStepsAside)));
    }
}

bool TargetGate::IsAwake(const GameEntity& thing) const {
    return !thing.Has<TwistedGeneratorComponent>() || IsTwistedSourceAwake(*_parkHealing, *_areas);
}

void TargetGate::Remember(const QuestLead& lead) {
    if (const size_t board = PrintOf(_state); std::exchange(_board, board) != board) _shown.clear();
    _shown.push_back(lead);
}

int TargetGate::TimesInVain(const QuestLead& lead) const {
    const auto times = std::ranges::count_if(_shown, [&](const QuestLead& shown) { return IsSameTarget(shown, lead); });
    return times > 0 && _board == PrintOf(_state) ? static_cast<int>(times) : 0;
}

// Who waits needs only to look.
bool TargetGate::MeetsFinger(const QuestLead& lead) const {
    return !lead.Entity || lead.Wait > 0 || _guide->CanBeTouched(*lead.Entity);
}

}  // namespace game
