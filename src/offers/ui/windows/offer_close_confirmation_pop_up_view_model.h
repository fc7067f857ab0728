/*
 * A question with two alternative texts and two answers, which share one path to the callback and
 * the close. Init must come first, because it stores the callbacks and resets the text.
 */
#pragma once

#include <functional>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "ui/windows/animated_window_base.h"

namespace game {

// Asks the player before he gives up a present for good.
class OfferCloseConfirmationPopUpViewModel final : public AnimatedWindowBase {
public:
    engine::Property<bool> DisplayingEnergyGenText{this};
    // Derived from the other flag, so that exactly one of the texts is shown.
    bool DisplayingDefaultText() const { return !DisplayingEnergyGenText; }

    // Shows the general text.
    void Init(std::function<void()> confirm, std::function<void()> decline);
    // Call it after Init, which would switch the text back.
    void ShowEnergyGenText(bool isShown);
    void OnConfirmed() { Answer(_confirmCallback); }
    void OnDeclined() { Answer(_declineCallback); }

    BOUND(DisplayingEnergyGenText, DisplayingDefaultText, OnConfirmed, OnDeclined)
    RECORD_FROM(AnimatedWindowBase, OfferCloseConfirmationPopUpViewModel)

private:
    // Takes a copy, so that the running callback survives when OnWindowClose clears the members.
    void Answer(std::function<void()> callback);
    void OnWindowClose() override { _confirmCallback = _declineCallback = nullptr; }

    std::function<void()> _confirmCallback;
    std::function<void()> _declineCallback;
};

}  // namespace game
