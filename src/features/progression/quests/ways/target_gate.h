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

// Compares the targets that the finders have found. A hand should point only at something that the player can touch,
// and that does something when he does.
class TargetGate {
public:
    TargetGate(const GameState& state, const EntityChainService& chains, engine::Lazy<IQuestGuide> guide,
               engine::Lazy<IParkHealingLiveOpsService> parkHealing, engine::Lazy<ITwistedAreaServiceAdapter> areas)
        : _state(state), _chains(chains), _guide(guide), _parkHealing(parkHealing), _areas(areas) {}

    // Keeps in "best" what asks the least of the player. From best to worst: what he can do now, a short wait, a cheap
    // ware, a wait of hours, an expensive ware, closed land. Of equal ones the first stays. If a gift floats over the
    // other target, the gift is compared in its place; if something stands before it, dragging that aside is, at a
    // worse rank.
    void Prefer(QuestLead& best, QuestLead other) const;
    // False for what can't be used until an event begins.
    bool IsAwake(const GameEntity& thing) const;
    // Puts a target that has a price in the place of any other, unless he was led to it lately and didn't take it.
    void Suggest(QuestLead& best, QuestLead priced) const;
    // Call this when a hand leads the player to a target. If he asks again and nothing has changed on the board, the
    // hint was in vain. One with a price counts as in vain for an hour, whatever he does meanwhile.
    void Remember(const QuestLead& lead);
    bool WasInVain(const QuestLead& lead) const { return TimesInVain(lead) > 0; }

private:
    struct Shown {
        QuestLead Lead;
        engine::DateTime At;
    };

    int TimesInVain(const QuestLead& lead) const;
    bool MeetsFinger(const QuestLead& lead) const;
    // Whether it only gives things for a house that has all its stars already.
    bool BringsOnlyClutter(const QuestLead& lead) const;

    const GameState& _state;
    const EntityChainService& _chains;
    engine::Lazy<IQuestGuide> _guide;
    engine::Lazy<IParkHealingLiveOpsService> _parkHealing;
    engine::Lazy<ITwistedAreaServiceAdapter> _areas;
    std::vector<Shown> _shown;  // hints since the board last changed, and for an hour those with a price
    size_t _board = 0;
};

}  // namespace game
