#include "features/floating/ui/floating_ad_window.h"

#include "features/floating/floating_ad_handler.h"
#include "features/floating/i_floating_ad.h"
#include "features/floating/views/floating_view.h"
#include "offers/floating_ad/floating_ad_popup_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

namespace {

// The window may stay open longer than the floating exists: a travel removes it.
class TappedFloatingAd final : public IFloatingAd {
public:
    TappedFloatingAd(FloatingAdHandler& handler, FloatingAdView& view)
        : _handler(handler), _view(view), _rewards(view.Rewards) {}

    std::span<const std::string> Rewards() const override { return _rewards; }
    bool IsUsed() const override { return !_view; }
    void StopMovement() override {
        if (_view) _view->StopMovement();
    }
    void StartMovement() override {
        if (_view) _view->StartMovement();
    }
    void BuyFromAd(const std::string& rewardId) override { _handler.BuyFromAd(_view.Get(), rewardId); }

private:
    FloatingAdHandler& _handler;
    Ref<FloatingAdView> _view;
    std::vector<std::string> _rewards;
};

}  // namespace

void OpenFloatingAdWindow(UIService& ui, FloatingAdHandler& handler, FloatingAdView& view) {
    auto ad = std::make_shared<TappedFloatingAd>(handler, view);
    ui.ShowWindow<FloatingAdPopupViewModel>([ad](FloatingAdPopupViewModel& window) { window.SetView(ad); });
}

}  // namespace game
