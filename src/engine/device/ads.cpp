/*
 * Simulates an advertisement network within the process. Start, Load and Show each begin a
 * coroutine that nobody awaits, and the results come back later as events. A load puts the pair of
 * kind and unit into _loaded, and a show takes it out again, so each loaded pair serves one show.
 */
#include "engine/device/ads.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"

namespace engine {

std::string AdInfo::ToText() const {
    return engine::Format("[unit {0}, network {1}, format {2}, revenue {3}]", UnitId, Network, Format, Revenue);
}

void LocalAdNetwork::ShowDebugger() {
    LogInfo(Format("Ad network {0}: started {1}, has ads {2}, loaded {3}, shown {4}", Name(), IsStarted, HasAds,
                   _loaded.size(), Shown.size()));
}

AdInfo LocalAdNetwork::InfoOf(AdKind kind, const std::string& unitId) const {
    return {unitId, Name(), kind == AdKind::Rewarded ? "rewarded" : "interstitial", RevenueOfEach};
}

bool LocalAdNetwork::IsLoaded(AdKind kind, const std::string& unitId) const {
    return std::ranges::count(_loaded, std::pair(kind, unitId)) > 0;
}

Task<> LocalAdNetwork::Initialize() {
    co_await NextFrame();
    IsStarted = true;
    Initialized();
}

Task<> LocalAdNetwork::Fetch(AdKind kind, AdInfo ad) {
    // Reading the flag also clears it, so only the first load after an advertisement pauses. With
    // a pause of 30 seconds, a second load of that kind started meanwhile waits just one frame.
    if (std::exchange(_isResting[static_cast<size_t>(kind)], false)) co_await Seconds(SecondsBetweenAds);
    co_await NextFrame();
    if (!IsStarted || !HasAds) {
        Notices(kind).LoadFailed(IsStarted ? "there is no advertisement" : "the network isn't started");
        co_return;
    }
    if (!IsLoaded(kind, ad.UnitId)) _loaded.emplace_back(kind, ad.UnitId);
    Notices(kind).Loaded(ad);
}

Task<> LocalAdNetwork::Play(AdKind kind, AdInfo ad) {
    // Taken out before the wait, so a second show in the same frame already finds nothing. A show
    // that fails uses the advertisement up too.
    const bool wasLoaded = std::erase(_loaded, std::pair(kind, ad.UnitId)) > 0;
    AdNotices& notices = Notices(kind);
    co_await NextFrame();
    if (!wasLoaded || Outcome.AtOnce == AdOutcome::Failed) {
        notices.DisplayFailed(wasLoaded ? "it can't be played" : "none is loaded");
        co_return;
    }
    Shown.push_back(ad.UnitId);
    notices.Displayed(ad);
    notices.RevenuePaid(ad);
    const AdOutcome outcome = co_await Outcome.Ask();
    if (outcome == AdOutcome::Clicked) notices.Clicked(ad);
    if (outcome == AdOutcome::Watched && kind == AdKind::Rewarded) notices.RewardReceived(ad);
    // Set before Hidden is raised, so that a listener that loads the next one at once already gets
    // the pause.
    _isResting[static_cast<size_t>(kind)] = SecondsBetweenAds > 0;
    notices.Hidden(ad);
}

}  // namespace engine
