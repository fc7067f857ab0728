#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "tutorial/actions/board/view_flight.h"
#include "tutorial/actions/extended_tutorial_action.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/lesson_history.h"

namespace game::tutorial {

// The base of the kinds that show a pointing hand. The hand stays until another action removes it.
struct MarkerAction : ExtendedTutorialAction {
protected:
    TutorialMarker& PointAt(engine::Object& anchor, engine::Vector2 offset, float angle,
                            std::string_view markerKey = {}) const {
        TutorialMarker& marker = *Helper().ShowWorldMarker(anchor, offset, angle);
        Claim(marker, markerKey);
        return marker;
    }
    void Claim(TutorialMarker& marker, std::string_view markerKey) const {
        marker.Source = ID();
        if (IsAnswer()) Helper().Answer(marker.Owner());
        if (!markerKey.empty()) AddData(markerKey, &marker, false);
    }
};

// The base of those that point at something on the board. The hands appear as soon as the player sees what the first
// one points at.
struct BoardMarkerAction : MarkerAction {
protected:
    // Call this in OnStart for each hand. The action finishes when they have appeared.
    void Mark(engine::Object& anchor, engine::Vector2 offset, float angle, std::string markerKey) {
        if (!_flight) _flight.emplace(Services(), anchor);
        _hands.push_back({anchor, offset, angle, std::move(markerKey)});
    }
    void Process(float) override {
        if (!IsRunning() || !_flight) return;
        if (!Get<LessonHistory>().PlaysOn(*ParentInfo) && !_flight->HasArrived()) return;
        for (const Hand& hand : _hands) {
            if (hand.Anchor) PointAt(*hand.Anchor, hand.Offset, hand.Angle, hand.Key);
        }
        Finish();
    }

    struct Hand {
        engine::Ref<engine::Object> Anchor;
        engine::Vector2 Offset;
        float Angle;
        std::string Key;
    };
    std::vector<Hand> _hands;
    std::optional<ViewFlight> _flight;
};

}  // namespace game::tutorial
