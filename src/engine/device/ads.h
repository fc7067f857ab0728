#pragma once

#include <string>
#include <vector>

#include "engine/device/answer.h"

namespace engine {

enum class AdKind { Rewarded, Interstitial };
enum class AdOutcome { Watched, ClosedEarly, Failed };

// The platform's supplier of advertisements.
class IAdNetwork {
public:
    virtual ~IAdNetwork() = default;
    virtual void Start() = 0;
    virtual bool IsLoaded(AdKind kind) const = 0;
    // May never end: a supplier owes no answer.
    virtual Task<AdOutcome> Show(AdKind kind, std::string placement) = 0;
};

// Has no advertisements unless it is told to pretend.
class LocalAdNetwork : public IAdNetwork {
public:
    bool IsStarted = false;
    bool HasAds = false;
    Answer<AdOutcome> Outcome{AdOutcome::Watched};
    std::vector<std::string> Shown;  // by placement

    void Start() override { IsStarted = true; }
    bool IsLoaded(AdKind) const override { return IsStarted && HasAds; }
    Task<AdOutcome> Show(AdKind kind, std::string placement) override {
        if (!IsLoaded(kind)) return DoneTask(AdOutcome::Failed);
        Shown.push_back(std::move(placement));
        return Outcome.Ask();
    }
};

}  // namespace engine
