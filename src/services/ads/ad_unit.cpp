/*
 * Reacts to the network's notices so that a new ad is requested after each showing, failed showing
 * or failed load.
 */
#include "services/ads/ad_unit.h"

#include <algorithm>

#include "engine/tasks/wait.h"

namespace game {

using namespace engine;

void AdUnit::Start() {
    Notices().Loaded.Add(*this, [this](const AdInfo&) { _retryAttempt = 0; });
    Notices().LoadFailed.Add(*this, [this](const std::string&) { Retry().Forget(); });
    Notices().DisplayFailed.Add(*this, [this](const std::string&) { Load(); });
    Notices().Hidden.Add(*this, [this](const AdInfo&) { Load(); });
    Load();
}

void AdUnit::ShowIfReady() {
    if (IsReady()) _network.Show(_kind, _id);
}

Task<> AdUnit::Retry() {
    constexpr int kMostDoublings = 6;
    // The pause doubles with each failure in a row: 2 seconds, then 4, up to 64 from the sixth on.
    // A successful load starts again at 2.
    co_await Seconds(static_cast<float>(1 << std::min(kMostDoublings, ++_retryAttempt)));
    Load();
}

}  // namespace game
