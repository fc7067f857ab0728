#pragma once

#include "engine/events/event.h"

namespace game {

class ICommandsProcessor;
class MapLevelService;
class MiniLiveOpsRuntimeData;

// Turns points into levels.
class MiniLiveOpsProgressCalculator : public engine::Tracked {
public:
    MiniLiveOpsProgressCalculator(ICommandsProcessor& commands, MapLevelService& mapLevels)
        : _commands(commands), _mapLevels(mapLevels) {}

    engine::Event<int> OnProgressUpdated;  // the points as they counted; negative when taken back
    engine::Event<> OnLevelUpdated;        // after that, once for any number of levels

    void Init(MiniLiveOpsRuntimeData& runtime) { _runtime = &runtime; }
    // They count double once the offer is taken. Gives the points as they counted.
    int AddProgress(int points);
    // Of an undone merge. A level that it has reached stays, and its points are owed: the next ones pay them first.
    void RemoveProgress(int points);

private:
    ICommandsProcessor& _commands;
    const MapLevelService& _mapLevels;
    MiniLiveOpsRuntimeData* _runtime = nullptr;
};

}  // namespace game
