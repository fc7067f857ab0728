#include "features/progression/quests/ways/target_gate.h"

#include <algorithm>
#include <tuple>
#include <utility>

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "engine/time/world_clock.h"
#include "features/buildings/houses/house_rank.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/ways/yields.h"
#include "liveops/twisted_park/views/twisted_generator_view_ui.h"
#include "simulation/components/building_components.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

int RankOf(const QuestLead& lead) {
    constexpr float kLong = 3600, kDear = 0.5f;
    if (lead.Wait >= QuestLead::kEndless) return 6;
    if (!lead.Land() && lead.Wait + lead.Later >= kLong) return 3;
    if (lead.Entity() || lead.Gift() || lead.Prize()) return lead.Wait > 0;
    if (lead.Ware()) return lead.Cost < kDear ? 2 : 4;
    if (lead.Land()) return lead.IsUnderFog() ? 7 : 5;
    return lead ? 8 : 9;
}

// A hash that changes when the player has done something on the board, or when something there has finished.
size_t PrintOf(const GameState& state) {
    size_t print = state.RewardObjects.size();
    auto add = [&print](int part) { print = print * 31 + static_cast<size_t>(part); };
    for (const EntityPtr& thing : state.Entities) {
        const auto* timer = thing->Find<IUpdatableEntity>();
        const auto* uses = thing->Find<IHasLevel>();
        for (int part : {thing->Index, thing->X(), thing->Y()}) add(part);
        add(thing->IsActive + 2 * (timer && timer->IsActive) + 4 * (timer && timer->IsFinished));
        add(uses ? uses->CurrentLevel : 0);
    }
    return print;
}

}  // namespace

void TargetGate::Prefer(QuestLead& best, QuestLead other) const {
    constexpr int kStepsInVain = 3, kStepsAside = 10, kStepsToClutter = 10;
    auto key = [this](const QuestLead& lead) {
        const int steps = lead.Steps + kStepsInVain * TimesInVain(lead) + kStepsToClutter * BringsOnlyClutter(lead);
        return std::tuple(RankOf(lead), steps, lead.Wait);
    };
    // What hides a thing may itself be hidden by another one. Some things hide each other in a ring, so this gives up
    // after a few.
    constexpr int kMostAside = 5;
    for (int aside = 0; aside < kMostAside && key(other) < key(best); ++aside) {
        if (MeetsFinger(other)) {
            best = std::move(other);
            return;
        }
        const QuestLead first = _guide->ToUncover(*other.Entity());
        if (!first) return;
        other = first.PlusSteps(other.Steps + (first.Gift() ? 0 : kStepsAside));
    }
}

void TargetGate::Suggest(QuestLead& best, QuestLead priced) const {
    if (priced && (!best || !WasInVain(priced))) best = std::move(priced);
}

bool TargetGate::IsAwake(const GameEntity& thing) const {
    return !thing.Has<TwistedGeneratorComponent>() || IsTwistedSourceAwake(*_parkHealing, *_areas);
}

void TargetGate::Remember(const QuestLead& lead) {
    const DateTime passedOver = UtcNow() - TimeSpan::FromHours(1);
    const size_t board = PrintOf(_state);
    const bool hasChanged = std::exchange(_board, board) != board;
    std::erase_if(_shown,
                  [&](const Shown& shown) { return shown.Lead.HasPrice() ? shown.At < passedOver : hasChanged; });
    _shown.push_back({lead, UtcNow()});
}

int TargetGate::TimesInVain(const QuestLead& lead) const {
    const auto times =
        std::ranges::count_if(_shown, [&](const Shown& shown) { return shown.Lead.Target == lead.Target; });
    return times > 0 && (lead.HasPrice() || _board == PrintOf(_state)) ? static_cast<int>(times) : 0;
}

bool TargetGate::BringsOnlyClutter(const QuestLead& lead) const {
    if (!lead.Entity() || lead.DropCell) return false;
    const std::string& id = HouseFedBy(*lead.Entity()->Config);
    const EntityChain* house = id.empty() ? nullptr : _chains.GetChain(id);
    return house && FirstWhere(_state, [house](const GameEntity& thing) {
               return thing.Type == EntityType::House && house->Holds(thing.Id()) &&
                      IsAtTopRank(thing.Get<HouseComponent>());
           });
}

// To wait for something the player only needs to look at it, so it may be hidden.
bool TargetGate::MeetsFinger(const QuestLead& lead) const {
    return !lead.Entity() || lead.Wait > 0 || _guide->CanBeTouched(*lead.Entity());
}

}  // namespace game
