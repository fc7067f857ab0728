#pragma once

#include <functional>

#include "ui/windows/animated_window_base.h"

namespace game {

class Booster;

// Asks the player before a booster is used. Closing the window in any other way than with the confirm button counts as
// cancel.
class BoosterConfirmViewModel : public AnimatedWindowBase {
public:
    bool CharacterProductionBooster = false;
    bool ProductSourceBooster = false;
    bool FreeEnergyBooster = false;
    double EnergyDuration = 0;  // in minutes

    // The booster may be null.
    void Init(const Booster* booster, std::function<void()> cancel, std::function<void()> confirm);
    void ConfirmButtonClick() { Answer(_confirm); }
    void CancelButtonClick() { Close(); }
    void Close() override { Answer(_cancel); }

    BOUND(CharacterProductionBooster, ProductSourceBooster, FreeEnergyBooster, EnergyDuration, ConfirmButtonClick,
          CancelButtonClick)
    RECORD_FROM(AnimatedWindowBase, BoosterConfirmViewModel)

private:
    void Answer(std::function<void()> callback);

    std::function<void()> _cancel;
    std::function<void()> _confirm;
};

}  // namespace game
