#pragma once

namespace game {

// When in a frame a system runs: lower numbers come first. Systems with the same number run in the order in which they
// are bound.
struct ExecutionOrder {
    static constexpr int PreProcess = -1000;
    static constexpr int Default = 0;
    static constexpr int Click = 9;
    static constexpr int Movement = 10;
    static constexpr int PostMovement = 11;
    static constexpr int PreMerge = 19;
    static constexpr int Merge = 20;
    static constexpr int Meta = 40;
    static constexpr int Visual = 50;
    static constexpr int Tutorial = 60;
    static constexpr int Save = 100;
    static constexpr int Windows = 150;
    static constexpr int PostProcess = 1000;
    static constexpr int LateDebug = 9999;
};

// A step of every frame in game. Derive from FrameTimeSystem or ElapsedTimeSystem, and call BindSystem in
// its feature's installer:
//
//     class MoveSystem final : public FrameTimeSystem<ExecutionOrder::Movement>, public ICleanupSystem {
//         void DoUpdate(float deltaTime) override;
class ISimulationSystem {
public:
    virtual ~ISimulationSystem() = default;
    virtual int Order() const = 0;
    virtual bool RealtimeOnly() const = 0;
    virtual void DoUpdate(float deltaTime) = 0;
};

template <int kPlace, bool kIsRealtime>
class SimulationSystem : public ISimulationSystem {
public:
    static constexpr int kOrder = kPlace;
    static constexpr bool kRealtimeOnly = kIsRealtime;

    int Order() const final { return kOrder; }
    bool RealtimeOnly() const final { return kRealtimeOnly; }
};

// DoUpdate gets the engine's frame time.
template <int kOrder = ExecutionOrder::Default>
using FrameTimeSystem = SimulationSystem<kOrder, true>;

// DoUpdate gets the time that has passed on the game's clock since the last frame. After a load that may be hours. It
// is negative when the clock was set back.
template <int kOrder = ExecutionOrder::Default>
using ElapsedTimeSystem = SimulationSystem<kOrder, false>;

// Additional interfaces for systems. It is enough to derive from them.

class IInitSystem {
public:
    // Called once, in the first frame of the game. The level may still be loading.
    virtual void DoInit() = 0;

protected:
    ~IInitSystem() = default;
};

class ICleanupSystem {
public:
    // Called at the end of every frame, when all systems have run, even if one has failed.
    virtual void DoClean() = 0;

protected:
    ~ICleanupSystem() = default;
};

class IFallbackSystem {
public:
    // Called when any system has failed in this frame.
    virtual void Fallback() = 0;

protected:
    ~IFallbackSystem() = default;
};

}  // namespace game
