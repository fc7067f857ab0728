/*
 * Keeps one callback for each answer, runs the one that the player chose, and then closes the
 * window.
 */
#include "offers/ui/windows/offer_close_confirmation_pop_up_view_model.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::OfferCloseConfirmationPopUpViewModel)

namespace game {

using namespace engine;

void OfferCloseConfirmationPopUpViewModel::Init(std::function<void()> confirm, std::function<void()> decline) {
    _confirmCallback = std::move(confirm);
    _declineCallback = std::move(decline);
    ShowEnergyGenText(false);
}

void OfferCloseConfirmationPopUpViewModel::ShowEnergyGenText(bool isShown) {
    DisplayingEnergyGenText = isShown;
    // The default text's flag is computed and has no property of its own, so its binding must be
    // told by name.
    OnPropertyChanged("DisplayingDefaultText");
}

void OfferCloseConfirmationPopUpViewModel::Answer(std::function<void()> callback) {
    // A second press while the window closes must not answer again.
    if (IsClosing) return;
    if (callback) callback();
    Close();
}

}  // namespace game
