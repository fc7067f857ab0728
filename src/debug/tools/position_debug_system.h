#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "save/entities/persistent_game_entity_data.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class IGameStateLoader;
class IMapObject;
class MapController;
struct DebugMode;

// Holds the game state, the grid and the save against each other at the end of each frame of a scenario; for players it
// does nothing. A problem is logged once, and again when it has gone.
class PositionDebugSystem final : public ElapsedTimeSystem<1001000> {
public:
    PositionDebugSystem(GameState& state, MapController& map, IGameStateLoader& loader,
                        engine::Optional<DebugMode> debugMode)
        : _state(state), _map(map), _loader(loader), _debugMode(debugMode) {}

    void DoUpdate(float) override;

private:
    struct MisplacedEntityData {
        std::shared_ptr<IMapObject> Entity;
        engine::Vector2Int Cell;  // where it was when it was recorded

        std::string ToText() const;
    };
    using Problems = std::vector<MisplacedEntityData>;

    // Changes with everything that the checks look at; they are too dear for frames in which nothing has moved.
    size_t Fingerprint() const;
    // The saved record is behind the board until the next save.
    bool IsSaved() const;

    void VerifyStateEntities();
    void VerifyMapObjects();
    void VerifyPersistentEntities();
    void TryCleanupFixesEntities();

    bool IsInState(const IMapObject* object) const;
    bool IsOnItsCell(const IMapObject& object) const;
    bool IsSuperWorkerAtWork(const GameEntity& entity) const;
    const GameEntity* OtherEntityOn(engine::Vector2Int cell, const IMapObject& entity) const;
    const GameEntity* EntityOf(int index) const;
    const PersistentGameEntityData* RecordOf(int index) const;

    GameState& _state;
    MapController& _map;
    IGameStateLoader& _loader;
    engine::Optional<DebugMode> _debugMode;

    size_t _checkedFingerprint = 0;
    Problems _misplacedEntities;
    Problems _doubledEntities;
    Problems _nonEntities;
    Problems _unsavedEntities;
    std::vector<PersistentGameEntityData> _extraSavedEntities;
};

}  // namespace game
