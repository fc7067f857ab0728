/*
 * Makes the map, the list of entities and the saved states disagree, and checks what the position
 * checks report. Each test breaks one thing, expects its reports, and in most cases repairs it and
 * expects the message that it is over. ExpectReports lets frames pass and empties the log, so
 * every call sees just what is new.
 */
#include "debug/debug_mode.h"
#include "engine/strings/strings.h"
#include "map/grid/placeholder_object.h"
#include "simulation/entities/entity_processor.h"
#include "support/entity_game_fixture.h"

namespace game::position_debug_test {

class PositionChecks : public EntityGameTest {
protected:
    void SetUp() override {
        EntityGameTest::SetUp();
        Get<DebugMode>().ChecksPositions = true;
        // A fresh game must have nothing to report, or later lists would be off.
        ExpectReports({});
    }
    // How the errors of the next frames begin.
    void ExpectReports(const std::vector<std::string_view>& beginnings) {
        Game.Frames(3);
        std::vector<std::string> errors = std::exchange(Game.Errors, {});
        auto begins = [](const std::string& error, std::string_view beginning) { return error.starts_with(beginning); };
        // Number and order must match too, so an empty list means that no error came.
        EXPECT_TRUE(std::ranges::equal(errors, beginnings, begins)) << engine::Join(errors, "\n");
    }
    IEntityMap& Map() { return Get<IEntityMap>(); }
};

TEST_F(PositionChecks, AnEntityThatMovesPastTheGridIsReportedOnceAndAgainWhenItIsBack) {
    EntityPtr flower = Map().GetEntityOnCell({4, 4});
    flower->SetPosition({4, 5});
    ExpectReports(
        {"Found entity flower_1", "Found entity flower_1", "Found entity flower_1", "Entity saved incorrectly."});
    Put("berry_1");
    // Forces another look at the state. Faults already reported must not be reported again.
    State().IsDirty = true;
    ExpectReports({});
    flower->SetPosition({4, 4});
    ExpectReports({"Entity position fixed itself.", "Doubled entity no longer", "Unsaved entity no longer"});
}

TEST_F(PositionChecks, SoIsOneThatLeavesPastTheDoor) {
    EntityPtr flower = Map().GetEntityOnCell({4, 4});
    // The map still holds the flower, and the local pointer keeps it for putting back.
    std::erase(State().Entities, flower);
    ExpectReports(
        {"Found non-GameState entity flower_1", "Some entities unsaved", "Non-existent entity saved: flower_1"});
    State().Entities.push_back(flower);
    ExpectReports({"Extra saved entity no longer exist."});
}

TEST_F(PositionChecks, SoAreAForgottenPlaceholderAndAnEntityThatNoSaveHas) {
    auto placeholder = std::make_shared<PlaceholderObject>(FreeCell());
    // Placed on the map directly, without an entity behind it.
    Map().PlaceObject(*placeholder, placeholder->Position(), false, false);
    ExpectReports({"Found not game entity"});
    Map().RemoveObject(*placeholder);
    ExpectReports({"Non-entity no longer on map."});

    Put("berry_1");
    // Drops the new entity's pending change, so it never reaches the save.
    State().DirtyStates.Clear();
    ExpectReports({"Some entities unsaved", "Entity not saved: berry_1"});
}

}  // namespace game::position_debug_test
