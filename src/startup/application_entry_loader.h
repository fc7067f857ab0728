#pragma once

#include <array>
#include <numeric>

#include "engine/host/scene_loader.h"

namespace game {

// Turns four sources of progress into one for the loading screen.
class ApplicationEntryLoader {
public:
    enum class LoadingProgressSource { GameSceneLoading, InitService, GameSceneActivation, GameSceneInitialization };

    // Replaces what the source has reported before.
    void AddLoadingProgress(LoadingProgressSource source, float amount) {
        auto at = static_cast<size_t>(source);
        if (!_hasFailed) _contributions[at] = kWeights[at] * amount;
    }
    void AddSceneProgress(float progress) {
        AddLoadingProgress(LoadingProgressSource::GameSceneLoading, progress / engine::SceneLoad::kReady);
    }
    // The progress stays where it is.
    void StopLoading() { _hasFailed = true; }
    void ResumeLoading() { _hasFailed = false; }

    float LoadingProgress() const { return std::accumulate(_contributions.begin(), _contributions.end(), 0.0f); }

private:
    // The sum is above 1, since the init services never reach their full weight.
    static constexpr std::array kWeights{0.45f, 0.45f, 0.1f, 0.1f};

    std::array<float, kWeights.size()> _contributions{};
    bool _hasFailed = false;
};

}  // namespace game
