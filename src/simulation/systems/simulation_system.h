#pragma once

namespace game {

// Where in the frame a system runs: the lower the earlier, equal ones in the order of binding.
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

// Is given the engine's frame time.
template <int kOrder = ExecutionOrder::Default>
using FrameTimeSystem = SimulationSystem<kOrder, true>;

// Is given the time since the last tick by the game's clock: hours after a load, less than 0 after a clock set back.
template <int kOrder = ExecutionOrder::Default>
using ElapsedTimeSystem = SimulationSystem<kOrder, false>;

// Roles that a system may have besides. Deriving is enough: they need no binding.

class IInitSystem {
public:
    // Once, on the first frame in game; the level may still be loading.
    virtual void DoInit() = 0;

protected:
    ~IInitSystem() = default;
};

class ICleanupSystem {
public:
    // After the systems of every frame, even when one failed.
    virtual void DoClean() = 0;

protected:
    ~ICleanupSystem() = default;
};

class IFallbackSystem {
public:
    // In a frame in which any system failed.
    virtual void Fallback() = 0;

protected:
    ~IFallbackSystem() = default;
};

}  // namespace game
