#include "ui/buttons/ad_button.h"

#include "engine/scene/define_component.h"
#include "services/ads/i_ad_service.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

namespace game {

using namespace engine;

void AdButton::Construct(IAdService& adService) {
    _provider = &adService.RewardedAdProvider();
    _provider->AdLoaded.Add(*this, [this] { UpdateAdState(); });
}

void AdButton::UpdateAdState() { HasAd.SetAndNotify(_provider && _provider->HasAd()); }

void AdButton::ShowAd(std::function<void()> success, std::function<void()> fail, std::string placement) {
    _provider->ShowAd(ThenUpdate(std::move(success)), ThenUpdate(std::move(fail)), std::move(placement));
}

void AdButton::ShowAdUnavailableHelp() {
    HelpPressed();
    _provider->LogUnavailableClick(_placement);
}

// The reward is due even if the button is gone when the ad ends.
std::function<void()> AdButton::ThenUpdate(std::function<void()> action) {
    return [self = Ref(*this), action = std::move(action)] {
        if (action) action();
        if (self) self->UpdateAdState();
    };
}

// Says that there is no ad when its button is pressed in vain.
class AdHelpDisplayerViewModel : public ViewModelBehaviour {
public:
    void Construct(GameUIViewModel& gameUI) { _gameUI = gameUI; }

    RECORD_FROM(ViewModelBehaviour, AdHelpDisplayerViewModel, adButton)

private:
    void OnStarted() override {
        if (adButton) adButton->HelpPressed.Add(*this, [this] { _gameUI->InfoBubblesManager().ShowNoAdBubble(); });
    }

    Ref<AdButton> adButton;
    Ref<GameUIViewModel> _gameUI;
};

}  // namespace game

DEFINE_COMPONENT(game::AdButton)
DEFINE_COMPONENT(game::AdHelpDisplayerViewModel)
