#pragma once

#include "engine/events/event.h"

namespace game {

class ICommandsProcessor;
class MapLevelService;
class MiniLiveOpsRuntimeData;

// Turns points into levels.
class MiniLiveOpsProgressCalculator {
public:
    MiniLiveOpsProgressCalculator(ICommandsProcessor& commands, MapLevelService& mapLevels)
        : _commands(commands), _mapLevels(mapLevels) {}

    engine::Event<int> OnProgressUpdated;  // the points as they counted; negative when taken back
    engine::Event<> OnLevelUpdated;        // after that, once for any number of levels

    void Init(MiniLiveOpsRuntimeData& runtime) { _runtime = &runtime; }
    // They count double once the offer is taken.
    void AddProgress(int points);
    // Takes back the last addition, whatever earned it. Its levels stay.
    void ResetLastPoints();

private:
    ICommandsProcessor& _commands;
    const MapLevelService& _mapLevels;
    MiniLiveOpsRuntimeData* _runtime = nullptr;
};

}  // namespace game
