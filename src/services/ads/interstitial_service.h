#pragma once

#include "engine/container/lifecycle.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"

namespace game {

class IAdService;
class IEventRouter;

// Shows an interstitial ad after every few merges. No installer binds it: the game shows only ads that the player asks
// for.
class InterstitialService final : public IConfigRequester, public engine::IDisposable {
public:
    InterstitialService(IAdService& adService, IEventRouter& events);

    void LoadConfigs() override;
    void Dispose() override { _disposables.Dispose(); }

private:
    void OnMerge();
    void ClearAdData();

    IAdService& _adService;
    int _targetMergeCount = 0;
    int _adCooldown = 0;  // seconds
    DisposableCollection _disposables;
    int _currentMergeCount = 0;
    double _adShowTime = 0;
};

}  // namespace game
