#include "services/ads/ui/postcards.h"

#include "engine/device/ads.h"
#include "engine/log/log.h"
#include "engine/tasks/wait.h"
#include "services/ads/ui/postcard_view_model.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

Postcards::Postcards(LocalAdNetwork& network, Lazy<IUiManager> windows) : _network(network), _windows(windows) {
    network.HasAds = true;
    network.SecondsBetweenAds = 60;
    network.RevenueOfEach = 0;
    network.Outcome.AtOnce.reset();
    for (AdKind kind : {AdKind::Rewarded, AdKind::Interstitial}) {
        network.Notices(kind).Displayed.Add(*this, [this](const AdInfo&) {
            // A test may have chosen already what the viewer does.
            if (!_network.Outcome.AtOnce) Show().Forget();
        });
    }
}

Task<> Postcards::Show() {
    bool isWatched = false;
    try {
        Ref<PostcardViewModel> postcard = co_await _windows->ShowInstanceAsync<PostcardViewModel>();
        isWatched = co_await postcard->Play();
    } catch (const TaskCancelled&) {
        throw;
    } catch (...) {
        LogException(std::current_exception(), "postcard");
    }
    // The network sends its notice first, and then asks for the outcome.
    co_await NextFrame();
    _network.Outcome.Give(isWatched ? AdOutcome::Watched : AdOutcome::ClosedEarly);
}

}  // namespace game
