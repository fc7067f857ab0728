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

    engine::Event<int> OnProgressUpdated;  // how many points were counted; negative when they are taken back
    engine::Event<> OnLevelUpdated;        // called after that, and only once even for several levels

    void Init(MiniLiveOpsRuntimeData& runtime) { _runtime = &runtime; }
    // Once the offer is bought, points count double. Returns how many were counted.
    int AddProgress(int points);
    // For an undone merge. A level that its points have reached stays reached; the points are owed, and the next ones
    // pay for them first.
    void RemoveProgress(int points);

private:
    ICommandsProcessor& _commands;
    const MapLevelService& _mapLevels;
    MiniLiveOpsRuntimeData* _runtime = nullptr;
};

}  // namespace game
