// Removes hands and highlights, at once or after some time.
#include "features/floating/views/floating_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_ui_mask.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

// Compares the Source that MarkerAction::Claim has written into each marker, so hands from other
// tutorials stay.
struct HideMarkersFromSourceAction : TutorialAction {
    std::string source;  // the tutorial that has made them; if empty, this one

    void OnStart() override {
        // Must come before the markers are compared, since the lambda reads the field and not a
        // copy of it.
        if (source.empty()) source = ID();
        auto isOfSource = [this](const TutorialMarker& marker) { return marker.Source == source; };
        // Hands in the interface and hands on the board are kept in separate lists, so both have
        // to be searched.
        Helper().DestroyMarkers(Helper().SpawnedUIMarkers, isOfSource);
        Helper().DestroyMarkers(Helper().SpawnedWorldMarkers, isOfSource);
        Finish();
    }
    ACTION(HideMarkersFromSourceAction, "Common/UI/Hide markers from source", source)
};

// Removes the hands in the interface whatever their source. Those on the board stay.
struct HideUIMarkerAction : TutorialAction {
    void OnStart() override {
        Helper().DestroyMarkers(Helper().SpawnedUIMarkers, [](const TutorialMarker&) { return true; });
        Finish();
    }
    ACTION(HideUIMarkerAction, "Common/UI/Hide UI Marker")
};

// Does for the board what HideUIMarkerAction does for the interface, but already in OnInit, so the
// hands are gone before the action would be started.
struct HideWorldMarkersAction : TutorialAction {
    void OnInit() override {
        Helper().DestroyMarkers(Helper().SpawnedWorldMarkers, [](const TutorialMarker&) { return true; });
        Finish();
    }
    ACTION(HideWorldMarkersAction, "Hide world marker")
};

// Changes the marker that was shown last in the interface.
struct OverrideUIMarkerAction : TutorialAction {
    int orderLayer = 0;

    void OnInit() override {
        const TutorialHelper::Markers& markers = Helper().SpawnedUIMarkers;
        // The last entry is the newest. It can be empty, hence the second check; in that case no
        // older marker is changed in its place.
        if (!markers.empty() && markers.back()) markers.back()->OverrideSorting(orderLayer);
        Finish();
    }
    ACTION(OverrideUIMarkerAction, "Common/UI/Override UI marker order", orderLayer)
};

// ---- one marker, by the key that it was given

struct KeyedMarkerAction : TutorialAction {
    // The key under which MarkerAction::Claim has stored the marker.
    std::string markerKey;
    SHARED_FIELDS(markerKey)

    virtual void Change(TutorialMarker& marker) = 0;
    // Finds the marker and hands it to Change, the only part that the derived kinds supply. Finish
    // follows immediately, so Change can't make the action wait.
    void OnStart() override {
        // HasData is asked first, so GetData is called only for a key that exists. The false is
        // the same one that Claim uses to store the marker.
        auto* marker = HasData(markerKey, false) ? GetData(markerKey, false).View<TutorialMarker>() : nullptr;
        if (!marker) return FinishWithError("Can't find marker with key " + markerKey);
        Change(*marker);
        Finish();
    }
};

struct DestroyMarkerFromKeyAction : KeyedMarkerAction {
    void Change(TutorialMarker& marker) override { Helper().DestroyWorldMarker(&marker); }
    ACTION(DestroyMarkerFromKeyAction, "Common/Destroy world marker from key")
};

struct DestroyUIMarkerFromKeyAction : KeyedMarkerAction {
    void Change(TutorialMarker& marker) override {
        // Compares addresses, so just this one marker goes, even if others have the same source. A
        // key that belongs to a hand on the board matches nothing in this list.
        Helper().DestroyMarkers(Helper().SpawnedUIMarkers,
                                [&marker](const TutorialMarker& other) { return &other == &marker; });
    }
    ACTION(DestroyUIMarkerFromKeyAction, "Common/Destroy UI marker from key")
};

// Only sets the marker's own timer and finishes. The lesson goes on during the delay, and the hand
// disappears without any further action.
struct DestroyMarkerWithDelayAction : KeyedMarkerAction {
    float delay = 0;

    void Change(TutorialMarker& marker) override { marker.SetSelfDestruct(delay); }
    ACTION(DestroyMarkerWithDelayAction, "Common/Destroy marker with delay", delay)
};

// Behaves exactly like its base and differs only in the name under which it is registered. A
// change to the base's Change affects both.
struct SetMarkerTimeAction : DestroyMarkerWithDelayAction {
    ACTION(SetMarkerTimeAction, "Common/Set marker from key", delay)
};

// ---- many markers, by what they point at

struct DestroyFloatingMarkersAction : TutorialAction {
    void OnStart() override {
        Helper().DestroyMarkers(Helper().SpawnedWorldMarkers, [](const TutorialMarker& marker) {
            // A hand belongs to something floating if there is a FloatingView above it in the
            // hierarchy. All other hands on the board stay.
            return marker.Owner().GetAbove<FloatingView>() != nullptr;
        });
        Finish();
    }
    ACTION(DestroyFloatingMarkersAction, "Floating/Destroy markers")
};

// Also removes the hand from an entity that has left the board while its picture is still shown: saved indices are
// compared, not looked up.
struct HideEntityMarkersAction : ExtendedTutorialAction {
    std::vector<std::string> _entityKeys;
    bool isPersistent = false, fromIndex = false;

    // True if at least one of the keys stands for this entity. With an empty list of keys it is
    // false for every entity, so no hand is removed.
    bool IsMeant(const GameEntity& entity) const {
        return std::ranges::any_of(_entityKeys, [&](const std::string& key) {
            // A key without data is passed over, and the remaining keys are still tried.
            if (!HasData(key, isPersistent)) return false;
            const TutorialDatum datum = GetData(key, isPersistent);
            // With fromIndex the key holds a number: a saved 42 matches the entity whose Index is
            // 42. Otherwise it holds the entity itself, and only the very same object matches, not
            // one that is merely equal.
            return fromIndex ? datum.Number() == entity.Index : datum.Entity().get() == &entity;
        });
    }
    void OnStart() override {
        Helper().DestroyMarkers(Helper().SpawnedWorldMarkers, [this](const TutorialMarker& marker) {
            // Starts from the hand and looks upwards for the entity it is attached to. Hands on
            // areas or other things without a GameEntityView above them are left alone.
            const auto* view = marker.Owner().GetAbove<GameEntityView>();
            return view && view->Entity && IsMeant(*view->Entity);
        });
        Finish();
    }
    ACTION(HideEntityMarkersAction, "Entities/Hide entity markers", _entityKeys, isPersistent, fromIndex)
};

// ---- highlights, the dimming and the dialogue

struct DisableLastCustomHighlightUIElementAction : TutorialAction {
    void OnStart() override {
        // Has to be a reference, because the entry is removed from the helper's own list.
        auto& highlights = Helper().SpawnedUIMasks;
        if (!highlights.empty()) {
            // An entry can be empty if its highlight has already gone. It is taken off the list
            // all the same, so that each run removes exactly one entry: after highlights A and B,
            // the first run removes B and the second A.
            if (highlights.back()) highlights.back()->Owner().Destroy();
            highlights.pop_back();
        }
        Finish();
    }
    ACTION(DisableLastCustomHighlightUIElementAction, "Common/UI/Disable Last Custom Highlight UI element")
};

// Closes the speech and removes all highlights, but only those hands that this tutorial shows in the interface.
struct CleanHighlightsAction : TutorialAction {
    void OnStart() override {
        auto& dialogue = Get<IUiManager>().InstanceOf<SmallDialogueViewModel>();
        // The lesson may get here without an open dialogue, so Close is called only on an active
        // one.
        if (dialogue.Owner().IsActive()) dialogue.Close();
        Helper().ClearHighlights();
        // Only the list of the interface is searched. Hands on the board stay, even those of this
        // tutorial; HideMarkersFromSourceAction with an empty source removes both.
        Helper().DestroyMarkers(Helper().SpawnedUIMarkers,
                                [this](const TutorialMarker& marker) { return marker.Source == ID(); });
        Finish();
    }
    ACTION(CleanHighlightsAction, "UI/Clean highlights")
};

}  // namespace game::tutorial
