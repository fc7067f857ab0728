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

// Finds what the player can do now to get a free cell.
class RoomFinder {
public:
    RoomFinder(const GameState& state, const IEntityMap& map, const IWallet& wallet, const TargetGate& gate,
               engine::Lazy<WayFinder> ways, engine::Lazy<WorkFinder> work,
               engine::Lazy<IObsoleteEntitiesService> obsolete)
        : _state(state), _map(map), _wallet(wallet), _gate(gate), _ways(ways), _work(work), _obsolete(obsolete) {}

    // What takes the least effort; of equal ways, the one that gives him the most.
    QuestLead Find() const;
    // Whether the player would only be told there that nothing more fits, because the board is full.
    bool IsLackingFor(const QuestLead& lead) const;

private:
    // Leads to land that he can open now with his wands or coins: nothing else gives as much room.
    QuestLead ToLand() const;
    // Leads to a house that can use a spare part: he drags an active part there, or has a worker activate one first.
    QuestLead ToHouse() const;
    // Whether there are parts for a house that has all its stars already.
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
