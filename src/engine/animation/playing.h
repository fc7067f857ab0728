#pragma once

#include <cstdint>
#include <vector>

#include "engine/scene/component.h"

namespace engine {

// Something that is updated in the animation phase, after the tweens, but only while it is active.
class IPlaying {
public:
    // Returns false when there is nothing left to do. Then it isn't called any more until it is woken.
    virtual bool Step(float seconds) = 0;

protected:
    ~IPlaying() = default;

private:
    friend class Playback;
    bool _isAwake = false;
    bool _wasWoken = false;
};

// Updates the active animators, skeletons and particle systems.
class Playback {
public:
    enum class Turn : uint8_t { Animators, Skeletons, Particles, Count };

    Playback();
    ~Playback();
    Playback(const Playback&) = delete;
    static Playback& Current();

    template <class T>
    void Wake(T& component, Turn turn) {
        Wake(component, component, turn);
    }
    size_t AwakeCount() const;
    // A seed for random details that are only visible. The same in every run.
    uint32_t NextSeed() { return _seed += 0x9E3779B9; }
    // The same as a number from 0 up to 1. Successive numbers differ a lot.
    float NextFraction() { return static_cast<float>(NextSeed() >> 8) / 16777216.0f; }

private:
    struct Entry {
        Ref<Component> Owner;
        IPlaying* Player;
    };
    void Wake(Component& owner, IPlaying& player, Turn turn);
    static void Step(std::vector<Entry>& entries, float seconds);

    std::vector<Entry> _awake[static_cast<size_t>(Turn::Count)];
    uint32_t _seed = 0;
};

}  // namespace engine
