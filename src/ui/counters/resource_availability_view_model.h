/*
 * Holds an icon and a pair of numbers, from which the text, the comparisons and the colour are
 * computed on each read, so they can't fall out of step.
 */
#pragma once

#include <string>

#include "engine/math/color.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// What the player has and what he needs: "3/5". Each setter notifies, even if nothing has changed.
class ResourceAvailabilityViewModel : public ViewModelBehaviour {
public:
    // These fields are public, but writing to them directly doesn't notify; use the setters.
    std::string IconPath;
    int Count = 0;
    int Target = 0;

    std::string CountText() const;
    bool CountGreater() const { return Count > Target; }
    bool CountEqual() const { return Count == Target; }
    bool CountLess() const { return Count < Target; }
    // An exact match is enough: 5 of 5 takes _enoughColor, 4 of 5 _notEnoughColor.
    engine::Color CountColor() const { return CountLess() ? _notEnoughColor : _enoughColor; }

    void SetResource(std::string iconPath, int current, int required);
    void SetIcon(std::string iconPath);
    void SetCount(int current, int required);

    BOUND(IconPath, Count, Target, CountText, CountGreater, CountEqual, CountLess, CountColor)
    RECORD_FROM(ViewModelBehaviour, ResourceAvailabilityViewModel, _enoughColor, _notEnoughColor)

private:
    engine::Color _enoughColor;
    engine::Color _notEnoughColor;
};

}  // namespace game
