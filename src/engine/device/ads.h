#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/device/answer.h"
#include "engine/events/event.h"

namespace engine {

enum class AdKind { Rewarded, Interstitial };

struct AdInfo {
    std::string UnitId;
    std::string Network;  // who supplied this one
    std::string Format;
    double Revenue = 0;  // US dollars

    std::string ToText() const;
};

// Events of the advertisements of one kind. Each is raised on the game's thread, and never inside the call that causes
// it.
struct AdNotices {
    Event<const AdInfo&> Loaded;
    Event<const std::string&> LoadFailed;  // with the reason
    Event<const AdInfo&> Displayed;
    Event<const std::string&> DisplayFailed;
    Event<const AdInfo&> Clicked;
    Event<const AdInfo&> RevenuePaid;
    Event<const AdInfo&> RewardReceived;
    Event<const AdInfo&> Hidden;
};

// The platform's advertisements. None of the events is guaranteed to come.
class IAdNetwork {
public:
    struct Settings {
        bool HasConsent = false;
        bool DoNotSell = false;
        bool LogsVerbosely = false;
        std::string Key;
        std::string UserId;
    };

    virtual ~IAdNetwork() = default;

    // Read by Start.
    Settings Setup;
    Event<> Initialized;
    AdNotices& Notices(AdKind kind) { return _notices[static_cast<size_t>(kind)]; }

    virtual std::string Name() const = 0;
    virtual void Start() = 0;
    virtual void Load(AdKind kind, const std::string& unitId) = 0;
    virtual bool IsLoaded(AdKind kind, const std::string& unitId) const = 0;
    // Shows the loaded advertisement, which can't be shown again.
    virtual void Show(AdKind kind, const std::string& unitId) = 0;
    // Shows the network's own debug screen, for testers.
    virtual void ShowDebugger() = 0;

private:
    std::array<AdNotices, 2> _notices;
};

// The behaviour of the simulated viewer.
enum class AdOutcome { Watched, Clicked, ClosedEarly, Failed };

// Has no advertisements, unless it is set to simulate them.
class LocalAdNetwork : public IAdNetwork {
public:
    bool IsStarted = false;
    bool HasAds = false;
    float SecondsBetweenAds = 0;  // from the end of one until the next of its kind is loaded
    double RevenueOfEach = 0.01;
    Answer<AdOutcome> Outcome{AdOutcome::Watched};
    std::vector<std::string> Shown;  // by unit

    std::string Name() const override { return "local"; }
    void Start() override { Initialize().Forget(); }
    void Load(AdKind kind, const std::string& unitId) override { Fetch(kind, InfoOf(kind, unitId)).Forget(); }
    bool IsLoaded(AdKind kind, const std::string& unitId) const override;
    void Show(AdKind kind, const std::string& unitId) override { Play(kind, InfoOf(kind, unitId)).Forget(); }
    // Only writes into the log.
    void ShowDebugger() override;

private:
    AdInfo InfoOf(AdKind kind, const std::string& unitId) const;
    Task<> Initialize();
    Task<> Fetch(AdKind kind, AdInfo ad);
    Task<> Play(AdKind kind, AdInfo ad);

    std::vector<std::pair<AdKind, std::string>> _loaded;
    std::array<bool, 2> _isResting{};
};

}  // namespace engine
