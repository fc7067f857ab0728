/*
 * Runs debug cheats by the label of their button, with the texts that would be typed in, and
 * checks what they do to a running game. A test first sets the board, wallet or settings, then
 * calls Cheat, which hands back the errors logged meanwhile and empties the log. An empty result
 * thus means that the cheat had nothing to complain about. Effects are then read from the state,
 * the services or the screen. Where a change must outlive the session, the game is restarted
 * before the check.
 */
#include "support/game/cheats.h"

#include "debug/cheats/cheat_content_settings.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"
#include "engine/scene/template.h"
#include "engine/skeleton/skeleton.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/ui/graphic.h"
#include "framework/utils/reflection.h"
#include "map/camera/camera_root.h"
#include "save/sections/harbor_data.h"
#include "save/sections/items_book_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/time/i_time_service.h"
#include "support/entity_game_fixture.h"
#include "ui/popups/info_popups.h"
#include "ui/sequence/ui_service.h"
#include "ui/widgets/window_close_button_disabler.h"

namespace game::cheats_test {

using namespace engine;

class CheatsTest : public EntityGameTest {
protected:
    // The errors that it logs.
    std::string Cheat(std::string_view label, const std::vector<std::string>& values = {}) {
        RunCheat(Game, label, values);
        // Taking the errors out keeps them from showing up in the result of the next call. If the
        // cheat throws, this line isn't reached.
        return Join(std::exchange(Game.Errors, {}), "\n");
    }
    // "a 1,b 2|c 1"
    std::string Gifts() {
        std::vector<std::string> gifts;
        // Each reward object gives one group between bars, so the text shows which items came
        // together and which came apart.
        for (const auto& object : State().RewardObjects) {
            std::vector<std::string> items;
            for (const RewardEntry& item : object->Rewards)
                items.push_back(Format("{0} {1}", item.ResourceID, item.Amount));
            gifts.push_back(Join(items, ","));
        }
        return Join(gifts, "|");
    }
};

TEST_F(CheatsTest, CurrenciesChangeWithinWhatThereIs) {
    SetCurrency(Game, "Soft", 30);
    // Taking 50 from 30 stops at 0 and is no error, and neither is emptying what is already empty.
    EXPECT_EQ(Cheat("[Soft] Remove 50"), "");
    EXPECT_EQ(Held("Soft"), 0);
    EXPECT_EQ(Cheat("[Soft] Remove All"), "");
    // Ids are case-sensitive: "soft" is unknown although "Soft" exists.
    EXPECT_EQ(Cheat("Add currency", {"soft"}), "Currency soft not found");
    EXPECT_THROW(Cheat("Add currency", {"Soft", "-1"}), std::runtime_error);

    Cheat("[Tools] Add 10");
    Cheat("[Tools] Remove 1");
    // Without values the cheat falls back on its own. Soft was at 0 before, so the 100 found after
    // the restart come from here.
    Cheat("Add currency");
    EXPECT_TRUE(Game.HasLogged("cheats_popup"));
    Game.Restart();
    // Both tools take part: 2 * (10 - 1) = 18.
    EXPECT_EQ(Held("tool_axe") + Held("tool_shovel"), 18);
    EXPECT_EQ(Held("Soft"), 100);
}

TEST_F(CheatsTest, TheClockMovesOnlyAsFarAsTheSaveCanHold) {
    // Measured against the real clock, so that the time the test itself takes doesn't count.
    auto shift = [this] { return (Get<ITimeService>().Current() - UtcNow()).TotalSeconds(); };
    Cheat("Add time (days)");
    Cheat("Add time (seconds)", {"-60"});
    // One day by default, less a minute: 86400 - 60 = 86340.
    EXPECT_EQ(shift(), 86340);
    // 49711 days are 4,295,030,400 seconds, just over 2^32 = 4,294,967,296. Cut to 32 bits they
    // would look like a harmless shift of less than a day, so the cheat has to refuse, and the
    // shift must be the old one after the restart.
    EXPECT_TRUE(Cheat("Add time (days)", {"49711"}).starts_with("Can't add"));  // 63,104 seconds in 32 bits
    Game.Restart();
    EXPECT_EQ(shift(), 86340);

    EXPECT_EQ(Cheat("Set time scale", {"25"}), "Time scale should be between 0.1 and 10");
    // The scale ends at the upper limit, not at the 25 asked for.
    EXPECT_EQ(FrameLoop::Current().Clock().Scale, 10);
}

TEST_F(CheatsTest, ItemsArriveAsGifts) {
    // Entries are split at semicolons, with a count after the colon. An unknown id is reported and
    // skipped while the others still arrive, and a count that can't be read, as in "flower_1:x",
    // becomes 1.
    EXPECT_EQ(Cheat("Add entity by UFO", {"berry_1:3;nothing;flower_1:x"}), "Entity with id nothing not found");
    EXPECT_EQ(Cheat("Add entity by UFO", {""}), "Entity with id  not found");
    EXPECT_EQ(Cheat("Add entity by Airship", {"berry_2;berry_3:2"}), "");
    EXPECT_EQ(Cheat("Add chain", {"nothing"}), "Chain with id nothing not found");
    Game.Restart();
    // The UFO packs its items into one gift, last entry first, while the airship brings a gift for
    // each entry. The failed calls leave no empty gift behind.
    EXPECT_EQ(Gifts(), "flower_1 1,berry_1 3|berry_2 1|berry_3 2");
}

TEST_F(CheatsTest, WhatIsRemovedStaysAway) {
    // Spaces around the numbers are accepted. A bad number, a missing one and a cell off the grid
    // get the same message, and none of them stops the valid entry from being cleared.
    EXPECT_EQ(Cheat("Remove at positions", {" 4 : 4;a:5;7;99:99"}),
              "Unknown position: a:5\nUnknown position: 7\nUnknown position: 99:99");
    EXPECT_EQ(EntityIdAt(Game, {4, 4}), "none");
    Cheat("Entity info at positions", {"4:4;4:5"});
    EXPECT_TRUE(Game.HasLogged("At pos 4:4: Cell - . At state: . Saved state:  ("));
    EXPECT_TRUE(Game.HasLogged("At pos 4:5: Cell - flower_1["));

    // The cheat looks for whatever id the settings name, so a plain flower can stand in for the
    // character.
    Get<CheatContentSettings>().SpecialCharacterId = "flower_2";
    PutEntity(Game, {4, 4}, "flower_2");
    auto& explored = Get<ItemsBookDataProvider>().Data->ExploredEntities;
    // Entered by hand, so that the check below can tell that the cheat also wipes the entry in the
    // items book.
    explored.push_back({"flower_2", true});
    EXPECT_EQ(Cheat("Remove nessie"), "");
    EXPECT_EQ(std::ranges::count(explored, "flower_2", &ExploredEntityData::Id), 0);

    // One of them at work.
    Player.TapCell({6, 4});
    Player.TapCell({6, 4});
    EXPECT_EQ(Cheat("Remove all (not recommended)"), "");
    // The error shows that the character went with everything else.
    EXPECT_EQ(Cheat("Remove nessie"), "Can't find nessie");
    Game.Restart();
    // Only items that belong to a hidden area come back with the map.
    for (const EntityPtr& entity : Get<GameState>().Entities) EXPECT_TRUE(IsEntityStationary(*entity)) << entity->Id();
}

TEST_F(CheatsTest, TheCameraFindsEntitiesAndCells) {
    auto looksAt = [this](Vector2Int cell) {
        Vector3 away =
            Get<CameraRoot>().Owner().Position() - Get<IEntityMap>().GetWorldPositionByCellIndex(cell).value();
        // Z is left out, because the camera keeps its distance from the map.
        return std::abs(away.X) + std::abs(away.Y) < 0.01f;
    };
    Cheat("Move to cell", {"8", "8"});
    EXPECT_TRUE(looksAt({8, 8}));
    EntityPtr chest = PutEntity(Game, FreeCell(), "berry_6");
    Game.Frames(2);
    Cheat("Move to entity by ID", {"berry_6"});
    EXPECT_TRUE(looksAt(chest->Position()));
    // The index is the third word of the text. Four words are needed: "Entity: x 1" is refused for
    // its length, and "Entity: x y z" because y is no number.
    Cheat("Move to entity by index", {Format("Entity: x {0} (y)", Get<IEntityMap>().GetEntityOnCell({4, 4})->Index)});
    EXPECT_TRUE(looksAt({4, 4}));

    EXPECT_TRUE(Cheat("Move to entity by index", {"Entity: x 1"}).starts_with("Wrong format."));
    EXPECT_EQ(Cheat("Move to entity by index", {"Entity: x y z"}), "Couldn't parse y");
    EXPECT_EQ(Cheat("Move to cell", {"-1", "0"}), "Not found cell -1:0");
}

TEST_F(CheatsTest, AShipTakesCargoIntoItsOpenSlots) {
    // Makes "rope" a known id, while "tar" stays unknown.
    Get<ConfigManager>().Load(ShippedConfigWith(R"([{"$type": "GoodsConfig", "Id": "rope"}])"));
    auto ship = std::make_shared<HarborShipData>();
    // The second field tells whether the slot is opened, and the last three are product, count and
    // capacity. Slot c is the closed one.
    ship->Cargo = {{"a", true, "old", 1, 5}, {"b", true, "old", 0, 6}, {"c", false, "old", 0, 7}};
    Get<HarborDataProvider>().Data.GetOrCreate().HarborShips = {ship};
    EXPECT_EQ(Cheat("Set ship cargo", {"rope", "1"}), "Can't find ship with index 1");
    // Without a second value the ship at index 0 is meant. It takes no cargo until its state is
    // Loading.
    EXPECT_EQ(Cheat("Set ship cargo", {"rope"}), "Ship with index 0 is closed");

    ship->State = ShipState::Loading;
    // Entries go to slots by their place in the list. The unknown "tar" uses up slot 1, which
    // keeps its old product, so the next rope meets the closed slot 2 and the last one finds no
    // slot.
    EXPECT_EQ(Cheat("Set ship cargo", {"rope:3;tar;rope;rope"}),
              "Goods with id tar not found\nCan't add cargo at index 2 - slot not opened\n"
              "Can't add cargo at index 3 - slot not found");
    std::string cargo;
    for (const auto& slot : ship->Cargo) cargo += Format("{0} {1}/{2};", slot.ProductID, slot.Count, slot.Capacity);
    // "rope:3" replaces the product and the capacity of slot 0, but the 1 already loaded stays:
    // 1/3.
    EXPECT_EQ(cargo, "rope 1/3;old 0/6;old 0/7;");
}

TEST_F(CheatsTest, TheFirstCharacterIsReadyASecondLater) {
    Get<CheatContentSettings>().FirstCharacterId = "flower_1";
    EXPECT_TRUE(Cheat("Unlock tutorial stuff").starts_with("Entity with id flower_1 is not character"));
    Get<CheatContentSettings>().FirstCharacterId = "character";
    EntityPtr character = Put("character");
    Cheat("Unlock tutorial stuff");
    EXPECT_EQ(Held("Apple"), 8);
    EXPECT_TRUE(character->Get<CharacterComponent>().IsOnCooldown && character->Get<IUpdatableEntity>().IsActive);
    // Just longer than the cooldown of a second, after which the entity needs no more updates.
    Game.Wait(1.1f);
    EXPECT_FALSE(character->Get<IUpdatableEntity>().IsActive);
}

TEST_F(CheatsTest, AHouseComesFinishedWhereThereIsRoom) {
    EXPECT_EQ(Cheat("Spawn house", {"flower_1"}), "Not found house flower_1");
    // The house needs free cells.
    ClearBoard(Game);
    Cheat("Spawn house", {"house"});  // it has no picture to show
    // The newest entity is at the end of the list.
    EntityPtr house = State().Entities.back();
    EXPECT_TRUE(house->IsActive && house->Get<HouseComponent>().IsBuilt);
    EXPECT_EQ(EntityIdAt(Game, house->Position()), "house");
}

TEST_F(CheatsTest, BrokenPensAreAsGoodAsNew) {
    EntityPtr broken = Put("aviary"), locked = Put("aviary");
    broken->Get<AviaryComponent>().IsUnlocked = true;
    broken->Get<AviaryComponent>().AvailableUsesCount = locked->Get<AviaryComponent>().AvailableUsesCount = 0;
    Cheat("Repair All Aviaries");
    EXPECT_EQ(broken->Get<AviaryComponent>().AvailableUsesCount, 9);
    // The repair passes over a pen that hasn't been unlocked, even though it has no uses left
    // either.
    EXPECT_EQ(locked->Get<AviaryComponent>().AvailableUsesCount, 0);
    EXPECT_EQ(Cheat("Repair Aviary", {"flower_1"}), "Can't find aviary with target id");
}

TEST_F(CheatsTest, QueuedWindowsAreSkipped) {
    Get<UIService>().ShowWindow<MergeHelpViewModel>({}, 100);
    Get<UIService>().ShowWindow<BigMergeHelpViewModel>({}, kAdditionalPriority);
    Game.Frames(3);
    EXPECT_TRUE(Player.Sees("Panel/Header"));
    EXPECT_EQ(Cheat("Skip auto queue"), "");
    // Leaves time for a window still in the queue to come up, which it must not.
    Game.Wait(1);
    EXPECT_FALSE(Player.Sees("Panel/Header"));
}

TEST_F(CheatsTest, SkippingWindowsRestoresJustWhatItReleased) {
    using ReflectionUtils::GetProperty;
    const Template locked("test", R"(<Object><WindowCloseButtonDisabler _disableOnEnable="true"/></Object>)");
    const Template open("test", R"(<Object><WindowCloseButtonDisabler _enableOnEnable="true"/></Object>)");
    auto& first = locked.CopyAs<WindowCloseButtonDisabler>();
    auto& second = open.CopyAs<WindowCloseButtonDisabler>();
    // The cheat is a switch: the first and third calls let the locked window close, the second and
    // fourth lock it again. The other window could close from the start, so switching off must not
    // lock it.
    for (bool isOn : {true, false, true, false}) {
        Cheat("Skip all windows");
        // Off and on again, because the component sets its value when it is enabled.
        first.Owner().SetActive(false);
        first.Owner().SetActive(true);
        EXPECT_EQ(GetProperty<bool>(first, "CanClose"), isOn);
        EXPECT_TRUE(GetProperty<bool>(second, "CanClose"));
    }
    ReflectionUtils::SetProperty(first, "CanClose", true);
    EXPECT_TRUE(GetProperty<bool>(first, "CanClose"));
    // An unknown property is logged as an error and doesn't throw.
    ReflectionUtils::SetProperty(first, "CanOpen", true);
    EXPECT_EQ(std::exchange(Game.Errors, {}).at(0),
              "Not found property CanOpen on object of type game::WindowCloseButtonDisabler");
}

TEST_F(CheatsTest, ThePictureIsSwitchedOffAndOnAgain) {
    // Counting what is drawn gives one measure that fits the water, the map and the HUD alike.
    auto shown = [] {
        return Scenes::Current().AllComponents<Drawable>().size() + Scenes::Current().AllComponents<Graphic>().size();
    };
    Game.Wait(3);
    for (const char* label : {"Water Visibility", "Map Visibility", "HUD Visibility"}) {
        size_t before = shown();
        EXPECT_EQ(Cheat(label), "");
        size_t hidden = shown();
        EXPECT_EQ(Cheat(label), "");
        EXPECT_TRUE(hidden < before && hidden < shown()) << label;
    }

    auto& crumb = *TemplateRef("ui/crumb")->Copy().GetBelow<Skeleton>();
    Cheat("Disable skeletal animations");
    // Disabling twice must not lose what is needed to enable again, so a single enable has to be
    // enough.
    Cheat("Disable skeletal animations");
    float time = crumb.TrackTime(0);
    Game.Frames(5);
    EXPECT_EQ(crumb.TrackTime(0), time);
    Cheat("Enable skeletal animations");
    EXPECT_GT(crumb.TrackTime(0), time);

    auto& other = *TemplateRef("ui/crumb")->Copy().GetBelow<Skeleton>();
    // This one has no clipping of its own, so enabling must leave it that way and restore just
    // what the cheat took away.
    other.Clipping = false;
    Cheat("Disable skeletal clipping");
    Cheat("Disable skeletal clipping");
    EXPECT_FALSE(crumb.Clipping);
    Cheat("Enable skeletal clipping");
    EXPECT_TRUE(crumb.Clipping && !other.Clipping);
    Cheat("Enable skeletal clipping");
    // The first enable used up the list of skeletons to restore, so the second finds none.
    EXPECT_TRUE(Game.HasLogged("Enabling 0 clipping"));
}

TEST_F(CheatsTest, TestCrashesComeUntilTheyAreSwitchedOff) {
    // Called directly, because Cheat would empty the errors that are counted at the end.
    RunCheat(Game, "Enable/disable test crashes");
    Game.Frames(61);
    RunCheat(Game, "Enable/disable test crashes");
    Game.Frames(200);
    // Both errors belong to the 61 frames before the switch. The 200 after it add none.
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 2u);
}

}  // namespace game::cheats_test
