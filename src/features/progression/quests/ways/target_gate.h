#pragma once

#include <cstddef>
#include <vector>

#include "engine/container/injected.h"
#include "engine/time/date_time.h"
#include "features/progression/quests/ways/quest_lead.h"

namespace game {

class EntityChainService;
class GameState;
class IParkHealingLiveOpsService;
class IQuestGuide;
class ITwistedAreaServiceAdapter;

// Each target that a finder has found passes here, or leaves its turn to the next: a hand should point only at what a
// finger meets there, and at what does something then.
class TargetGate {
public:
    TargetGate(const GameState& state, const EntityChainService& chains, engine::Lazy<IQuestGuide> guide,
               engine::Lazy<IParkHealingLiveOpsService> parkHealing, engine::Lazy<ITwistedAreaServiceAdapter> areas)
        : _state(state), _chains(chains), _guide(guide), _parkHealing(parkHealing), _areas(areas) {}

    // Keeps the one that asks less of the player: what can be done now, a short wait, a price that leaves him the most
    // of his savings, hours, one that doesn't, closed land. Of equals the first. What a gift floats over is reached by
    // opening that; what stands behind something else, if nothing else helps, by dragging that aside.
    void Prefer(QuestLead& best, QuestLead other) const;
    // False for what sleeps until an event begins.
    bool IsAwake(const GameEntity& thing) const;
    // What he gives something for takes the place of any other, until he has passed it over.
    void Suggest(QuestLead& best, QuestLead priced) const;
    // A hand leads him there now. If he asks again and nothing has changed, that was in vain. What has a price was so
    // for an hour, whatever he does meanwhile.
    void Remember(const QuestLead& lead);
    bool WasInVain(const QuestLead& lead) const { return TimesInVain(lead) > 0; }

private:
    struct Shown {
        QuestLead Lead;
        engine::DateTime At;
    };

    int TimesInVain(const QuestLead& lead) const;
    bool MeetsFinger(const QuestLead& lead) const;
    // Whatever it gives is for a house that has all its stars.
    bool BringsOnlyClutter(const QuestLead& lead) const;

    const GameState& _state;
    const EntityChainService& _chains;
    engine::Lazy<IQuestGuide> _guide;
    engine::Lazy<IParkHealingLiveOpsService> _parkHealing;
    engine::Lazy<ITwistedAreaServiceAdapter> _areas;
    std::vector<Shown> _shown;  // while the board has stood as it does, or for a price
    size_t _board = 0;
};

}  // namespace game
