// Takes markers away again.
#include "tutorial/actions/define_action.h"
#include "tutorial/helper/tutorial_helper.h"

namespace game::tutorial {

using namespace engine;

struct HideMarkersFromSourceAction : TutorialAction {
    std::string source;  // empty: this tutorial

    void OnStart() override {
        if (source.empty()) source = ID();
        auto isOfSource = [this](const TutorialMarker& marker) { return marker.Source == source; };
        Helper().DestroyMarkers(Helper().SpawnedUIMarkers, isOfSource);
        Helper().DestroyMarkers(Helper().SpawnedWorldMarkers, isOfSource);
        Finish();
    }
    ACTION(HideMarkersFromSourceAction, "Common/UI/Hide markers from source", source)
};

struct HideUIMarkerAction : TutorialAction {
    void OnStart() override {
        Helper().DestroyMarkers(Helper().SpawnedUIMarkers, [](const TutorialMarker&) { return true; });
        Finish();
    }
    ACTION(HideUIMarkerAction, "Common/UI/Hide UI Marker")
};

struct HideWorldMarkersAction : TutorialAction {
    void OnInit() override {
        Helper().DestroyMarkers(Helper().SpawnedWorldMarkers, [](const TutorialMarker&) { return true; });
        Finish();
    }
    ACTION(HideWorldMarkersAction, "Hide world marker")
};

}  // namespace game::tutorial
