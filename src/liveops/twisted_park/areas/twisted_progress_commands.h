/*
 * Small commands that each make one change to the park's saved data, and one handler template for
 * them. A command keeps its change in Apply and the handler passes in the data, so the handler
 * needs no knowledge of what is written.
 */
#pragma once

#include <algorithm>

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "save/sections/twisted_park_data.h"

namespace game {

struct CommandContext;

struct UnlockTwistedLevelAreaCommand {
    int AreaIndex = 0;
    void Apply(TwistedParkData& park) const { park.AreasData.UnlockedAreasIndices.push_back(AreaIndex); }
    RECORD(UnlockTwistedLevelAreaCommand, AreaIndex)
};

struct LockTwistedLevelAreaCommand {
    int AreaIndex = 0;
    void Apply(TwistedParkData& park) const {
        std::vector<int>& unlocked = park.AreasData.UnlockedAreasIndices;
        auto area = std::ranges::find(unlocked, AreaIndex);
        // An index that isn't listed is ignored. With 1, 2 and 3 unlocked, AreaIndex 2 leaves 1
        // and 3.
        if (area != unlocked.end()) unlocked.erase(area);
    }
    RECORD(LockTwistedLevelAreaCommand, AreaIndex)
};

// Resets the current count only; HealedAreasIndices, the lasting list, stays as it is.
struct ClearCurrentHealedAreasCountCommand {
    void Apply(TwistedParkData& park) const { park.AreasData.HealedAreasCurrentCount = 0; }
    RECORD(ClearCurrentHealedAreasCountCommand)
};

// ---- how much of what has happened the map in the park's window has shown

struct ShowAreaHealCommand {
    int AreaIndex = 0;
    // Writes VisualData, not AreasData: what the map has shown is kept apart from what has been
    // healed.
    void Apply(TwistedParkData& park) const {
        park.VisualData.LastHealedIndex = AreaIndex;
        ++park.VisualData.HealedAreasCount;
    }
    RECORD(ShowAreaHealCommand, AreaIndex)
};

struct ShowAreaRevealCommand {
    int AreaIndex = 0;
    void Apply(TwistedParkData& park) const { park.VisualData.LastRevealedIndex = AreaIndex; }
    RECORD(ShowAreaRevealCommand, AreaIndex)
};

struct ShowNextAreaToHealCommand {
    int AreaIndex = 0;
    void Apply(TwistedParkData& park) const { park.VisualData.CurrentIndex = AreaIndex; }
    RECORD(ShowNextAreaToHealCommand, AreaIndex)
};

// The handler of all commands above, which write into the park's record.
template <class T>
class TwistedProgressCommandHandler final : public ICommandHandler<T> {
public:
    explicit TwistedProgressCommandHandler(TwistedParkDataProvider& park) : _park(park) {}

    // T must offer an Apply that takes the park's data. It runs before the finished task is
    // returned, so nothing is left pending here.
    engine::Task<> Process(T& command, const CommandContext&) override {
        command.Apply(*_park.Data);
        return engine::DoneTask();
    }

private:
    TwistedParkDataProvider& _park;
};

}  // namespace game
