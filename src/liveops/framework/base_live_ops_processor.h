#pragma once

#include <memory>
#include <string>

#include "engine/container/injected.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/sections/live_ops_data.h"

namespace game {

class ILiveOpsesService;
class ITimeService;
class MapLevelService;

// What every processor works with.
struct LiveOpsContext {
    engine::Lazy<ILiveOpsesService> LiveOpses;
    ITimeService& Time;
    MapLevelService& MapLevels;
};

// All that is particular to one live op; the status machine calls it at fixed points. Derive from LiveOpsProcessor.
class BaseLiveOpsProcessor {
public:
    BaseLiveOpsProcessor(const LiveOpsConfig& config, const LiveOpsContext& context)
        : _config(config), _context(context) {}
    virtual ~BaseLiveOpsProcessor() = default;
    BaseLiveOpsProcessor(const BaseLiveOpsProcessor&) = delete;

    const LiveOpsConfig& Config() const { return _config; }
    const std::string& Id() const { return _config.Id; }
    BaseLiveOpsData& Data() const { return *_data; }
    // As the save's list holds it.
    const std::shared_ptr<BaseLiveOpsData>& SharedData() const { return _data; }

    bool HasParam(LiveOpsParams param) const;
    // Active, paying out, or in its last chance.
    bool IsRunning() const;
    // Active or in its last chance: what the player does still counts.
    bool IsPlayable() const;
    // Whole seconds; negative once the time has passed.
    int GetRemainingTime() const;
    // The same for a timer's display: never below zero.
    engine::TimeSpan TimeLeft() const;
    bool IsMapLevelValid(MapLevelType type) const;
    bool IsCurrentMapValid() const;
    void SetUntold(LiveOpsStatus stage) const;

    // For analytics: "server" or "game"; "StartTime/PlayerLevel".
    std::string_view GetLaunchSource() const;
    std::string GetActivationTriggers() const;
    std::string ToText() const;

    // ---- the status machine's calls, in the order of a life

    void CreateData();
    // False for the record of another kind.
    bool SetData(std::shared_ptr<BaseLiveOpsData> data);
    // Once, when it has its record.
    virtual void Build() {}
    // Before a launch. A kind resets its own fields too.
    virtual void ClearData();
    // At each launch, and when a record is loaded that runs or has its closing window still to show.
    virtual void Init() = 0;
    virtual void OnActivated() = 0;
    // These two come for each record that the pass has left as it was, perhaps more than once.
    virtual void OnGameRestart() {}
    virtual void OnLevelLoaded() {}
    virtual bool ShouldPlayLastChance() const { return _data->ShouldPlayLastChance; }
    virtual void OnLastChanceStarted() {}
    virtual void OnLastChanceFinished() {}
    // False while it is still paying out; ask for a pass when that has changed.
    virtual bool CanBeCompleted() const { return true; }
    virtual bool CanBeShowedOnFinish() const = 0;
    // Work that was finished while the player was away counts for it. So it neither ends nor begins at an arrival
    // before that has been caught up with.
    virtual bool CountsWork() const { return false; }
    // Asked when the closing window's turn comes: whether it still has anything to say or to give.
    virtual bool HasLastWords() const { return true; }
    virtual void OnDeactivated() = 0;
    // Its run is over; comes again while the player has yet to hear of that.
    virtual void SayFarewell() {}

protected:
    ILiveOpsesService& LiveOpses() const { return *_context.LiveOpses; }
    engine::DateTime Now() const;

private:
    virtual std::shared_ptr<BaseLiveOpsData> NewData() const = 0;
    virtual bool IsOwnKind(const BaseLiveOpsData& data) const = 0;

    const LiveOpsConfig& _config;
    const LiveOpsContext& _context;
    std::shared_ptr<BaseLiveOpsData> _data;
};

// Gives a processor the classes of its config and its record. Model: timers/timer_live_ops_processors.h.
template <class TConfig, class TData, class Base = BaseLiveOpsProcessor>
class LiveOpsProcessor : public Base {
public:
    using ConfigClass = TConfig;

    template <class... More>
    explicit LiveOpsProcessor(const TConfig& config, More&... more) : Base(config, more...) {}

    const TConfig& Config() const { return static_cast<const TConfig&>(Base::Config()); }
    TData& Data() const { return static_cast<TData&>(Base::Data()); }

private:
    std::shared_ptr<BaseLiveOpsData> NewData() const final { return std::make_shared<TData>(); }
    bool IsOwnKind(const BaseLiveOpsData& data) const final { return dynamic_cast<const TData*>(&data); }
};

}  // namespace game
