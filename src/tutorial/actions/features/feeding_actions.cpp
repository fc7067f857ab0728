// Feeding the animals, and the reward for it.
#include "board/entities/entity_lists.h"
#include "board/merging/merge.h"
#include "features/animals/ui/hud/feeding_panels.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/board_events.h"
#include "save/sections/animals_feed_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/actions/pointing/marker_action.h"

namespace game::tutorial {

using namespace engine;

// Marks the animals that FindAnimalsToFeedAction has saved, until each has been fed or merged. Never make this step a
// checkpoint: which animals are hungry is chosen anew when the map is loaded.
struct ControlAnimalsFeedAction : MarkerAction {
    // animalKey is the base of the numbered keys. countKey is read at the start and later
    // overwritten with the number of animals still marked.
    std::string animalKey, countKey;
    Vector2 markerOffset;
    float markerAngle = 0;

    struct Hungry {
        EntityPtr Animal;
        Ref<TutorialMarker> Marker;
    };
    std::vector<Hungry> _hungry;

    void OnStart() override {
        On<AnimalFedEvent>([this](const EntityPtr& animal) {
            // Feeding an animal that isn't marked leaves the count alone.
            if (Remove([&animal](const EntityPtr& marked) { return marked == animal; })) SaveCount();
        });
        // A merge may take several marked animals off the board at once, so all of them are
        // checked against the state, not just one.
        On<MergeEvent>([this](const Merge&) {
            Remove([this](const EntityPtr& marked) { return !IsOnBoard(State(), marked); });
            SaveCount();
        });
        // A missing count is taken as 0: the loop is skipped, and SaveCount below finishes the
        // step.
        const int count = GetData(countKey, true).Number().value_or(0);
        for (int i = 0; i < count; ++i) {
            EntityPtr animal = FindEntity(NumberedKey(animalKey, i), true, true);
            if (!animal || !animal->View) continue;  // an animal that is gone counts as fed
            Ref<TutorialMarker> marker = Helper().ShowWorldMarker(animal->View->Owner(), markerOffset, markerAngle);
            Claim(*marker, {});
            _hungry.push_back({animal, marker});
        }
        // If all were found, the saved count is right already. If one of 3 saved animals is gone,
        // 2 are marked and 2 is written back; if all are gone, 0 is written and the step ends.
        if (count == 0 || _hungry.size() < static_cast<size_t>(count)) SaveCount();
    }
    // Destroys the marker together with its entry, so that none stays behind on an animal that is
    // done, and tells whether anything was removed.
    bool Remove(FunctionRef<bool(const EntityPtr&)> isDone) {
        return std::erase_if(_hungry, [&](const Hungry& hungry) {
                   if (!isDone(hungry.Animal)) return false;
                   Helper().DestroyWorldMarker(hungry.Marker);
                   return true;
               }) > 0;
    }
    void SaveCount() {
        AddData(countKey, static_cast<int>(_hungry.size()), true);
        FinishIf(_hungry.empty());
    }
    WAITING_ACTION(ControlAnimalsFeedAction, "Entities/Control animal feed", animalKey, countKey, markerOffset,
                   markerAngle)
};

// Counts any feeding, whichever animal it was.
struct WaitForAnimalFedAction : TutorialAction {
    void OnStart() override { FinishOn<AnimalFedEvent>(); }
    WAITING_ACTION(WaitForAnimalFedAction, "Wait/Animal fed")
};

// Only raises the progress, never lowers it.
struct SetFeedProgressAction : ExtendedTutorialAction {
    int targetProgress = 0;

    void OnStart() override {
        // A reference into the feed data, so the assignment below changes the record itself: with
        // a target of 5, a progress of 3 becomes 5, and 8 stays 8.
        int& progress = Get<AnimalsFeedDataProvider>().Data->RewardProgress;
        progress = std::max(progress, targetProgress);
        if (auto* panel = dynamic_cast<AnimalFeedRewardViewModel*>(FindWindow("AnimalFeedRewardViewModel")))
            panel->Refresh();
        Finish();
    }
    ACTION(SetFeedProgressAction, "Misc/Set feed progress", targetProgress)
};

}  // namespace game::tutorial
