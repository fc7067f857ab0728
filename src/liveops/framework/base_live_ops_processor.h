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

// All that is special to one live op. The status machine calls it at fixed points. Derive from LiveOpsProcessor.
class BaseLiveOpsProcessor {
public:
    BaseLiveOpsProcessor(const LiveOpsConfig& config, const LiveOpsContext& context)
        : _config(config), _context(context) {}
    virtual ~BaseLiveOpsProcessor() = default;
    BaseLiveOpsProcessor(const BaseLiveOpsProcessor&) = delete;

    const LiveOpsConfig& Config() const { return _config; }
    const std::string& Id() const { return _config.Id; }
    BaseLiveOpsData& Data() const { return *_data; }
    // The same record that the save's list holds.
    const std::shared_ptr<BaseLiveOpsData>& SharedData() const { return _data; }

    bool HasParam(LiveOpsParams param) const;
    // Whether it is active, paying its rewards, or in its last chance.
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

    // For analytics. The source is "server" or "game", the other text "StartTime/PlayerLevel".
    std::string_view GetLaunchSource() const;
    std::string GetActivationTriggers() const;
    std::string ToText() const;

    // ---- called by the status machine, in this order

    void CreateData();
    // False when the record belongs to another kind of live op.
    bool SetData(std::shared_ptr<BaseLiveOpsData> data);
    // Called once, when it has got its record.
    virtual void Build() {}
    // Called before a launch. Each kind also resets its own fields.
    virtual void ClearData();
    // Called at each launch, and when the loaded record says that it runs or still has to show its closing window.
    virtual void Init() = 0;
    virtual void OnActivated() = 0;
    // In a pass at a restart or a travel, these are called for each live op whose status doesn't change, maybe more
    // than once.
    virtual void OnGameRestart() {}
    virtual void OnLevelLoaded() {}
    virtual bool ShouldPlayLastChance() const { return _data->ShouldPlayLastChance; }
    virtual void OnLastChanceStarted() {}
    virtual void OnLastChanceFinished() {}
    // False while it is still paying. When that has changed, ask the status machine for a pass.
    virtual bool CanBeCompleted() const { return true; }
    virtual bool CanBeShowedOnFinish() const = 0;
    // Whether it counts work that goes on while the player is away. When he comes back, such a live op isn't started or
    // ended before that work has been counted.
    virtual bool CountsWork() const { return false; }
    // Whether the closing window still has anything to tell or to give. Asked when it is about to open.
    virtual bool HasLastWords() const { return true; }
    virtual void OnDeactivated() = 0;
    // Called when its run is over, and again at each start of the game until the player has been told so.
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
