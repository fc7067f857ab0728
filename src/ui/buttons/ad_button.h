#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/ui/reason.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IAdService;
class IRewardedAdProvider;

// The state of a button that is paid with an ad. Its template is ui/ad_button.
class AdButton : public ViewModelBehaviour {
public:
    engine::Property<std::optional<engine::Reason>> WhyNoAd{this};

    void Construct(IAdService& adService);
    void UpdateAdState();
    // Either action may be empty.
    void ShowAd(std::function<void()> success, std::function<void()> fail, std::string placement);
    void LogPressInVain();
    void SetPlacement(std::string placement) { _placement = std::move(placement); }

    BOUND(WhyNoAd, LogPressInVain)
    RECORD_FROM(ViewModelBehaviour, AdButton, _placement)

private:
    void OnEnabled() override { UpdateAdState(); }
    std::function<void()> ThenUpdate(std::function<void()> action);

    IRewardedAdProvider* _provider = nullptr;
    std::string _placement;  // sent to analytics when the button is pressed without an ad
};

}  // namespace game
