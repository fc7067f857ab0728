#pragma once

#include "engine/container/injected.h"
#include "features/progression/quests/ways/quest_lead.h"

namespace game {

class GameState;
class IEntityMap;
class IObsoleteEntitiesService;
class IWallet;
class TargetGate;
class WayFinder;
class WorkFinder;

// What the player can do now so that a cell gets free.
class RoomFinder {
public:
    RoomFinder(const GameState& state, const IEntityMap& map, const IWallet& wallet, const TargetGate& gate,
               engine::Lazy<WayFinder> ways, engine::Lazy<WorkFinder> work,
               engine::Lazy<IObsoleteEntitiesService> obsolete)
        : _state(state), _map(map), _wallet(wallet), _gate(gate), _ways(ways), _work(work), _obsolete(obsolete) {}

    // What asks least of him; of equals, what brings him most.
    QuestLead Find() const;
    // Where he is led there, he would only hear that nothing more fits.
    bool IsLackingFor(const QuestLead& lead) const;

private:
    // That he can open now with his wands or coins: nothing else makes so much room, and for so long.
    QuestLead ToLand() const;
    // With a spare part that is awake, or else with one that a fox wakes first.
    QuestLead ToHouse() const;
    // Of a house that has all its stars.
    bool HasPartsForNothing() const;

    const GameState& _state;
    const IEntityMap& _map;
    const IWallet& _wallet;
    const TargetGate& _gate;
    engine::Lazy<WayFinder> _ways;
    engine::Lazy<WorkFinder> _work;
    engine::Lazy<IObsoleteEntitiesService> _obsolete;
};

}  // namespace game
