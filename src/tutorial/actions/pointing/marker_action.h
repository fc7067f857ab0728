#pragma once

#include <string_view>

#include "tutorial/actions/extended_tutorial_action.h"
#include "tutorial/helper/tutorial_helper.h"

namespace game::tutorial {

// The base of the kinds that put a hand on something. It stays there until another action takes it away.
struct MarkerAction : ExtendedTutorialAction {
protected:
    void Mark(engine::Object& anchor, engine::Vector2 offset, float angle, std::string_view markerKey = {}) const {
        Claim(*Helper().ShowWorldMarker(anchor, offset, angle), markerKey);
    }
    void Claim(TutorialMarker& marker, std::string_view markerKey) const {
        marker.Source = ID();
        if (!markerKey.empty()) AddData(markerKey, &marker, false);
    }
};

}  // namespace game::tutorial
