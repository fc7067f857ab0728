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

// In scenarios, this checks at the end of each frame whether the game state, the grid and the save fit together. In a
// player's game it does nothing. Each problem is logged once, and again when it has ended.
class PositionDebugSystem final : public ElapsedTimeSystem<1001000> {
public:
    PositionDebugSystem(GameState& state, MapController& map, IGameStateLoader& loader,
                        engine::Optional<DebugMode> debugMode)
        : _state(state), _map(map), _loader(loader), _debugMode(debugMode) {}

    void DoUpdate(float) override;

private:
    struct MisplacedEntityData {
        std::shared_ptr<IMapObject> Entity;
        engine::Vector2Int Cell;  // where the entity was when the problem was found

        std::string ToText() const;
    };
    using Problems = std::vector<MisplacedEntityData>;

    // A hash of everything that the checks need. They take too long to run in every frame, so they run only when this
    // changes.
    size_t Fingerprint() const;
    // Until the game is saved again, the records may differ from the board.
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
