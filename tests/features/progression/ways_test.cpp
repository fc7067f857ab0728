/*
 * Checks which thing a hint leads to, by laying out a board from short lines of text and comparing
 * the name of the lead with an expected string. Set turns such a line into currency, a gift, a
 * ship or entities on the board, whose state Become then adjusts, and LeadOf asks either the
 * WayFinder or a newly created quest for its lead. Rows of a table share one game and one
 * placement cursor, so Clear has to run before each board is laid. The later tests look at where a
 * drag begins and ends, what RoomFinder suggests to make room, and how TargetGate treats leads
 * that it was told to remember.
 */
#include "board/chains/entity_chain_service.h"
#include "engine/graphics/camera.h"
#include "engine/scene/scenes.h"
#include "engine/strings/strings.h"
#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/ways/piece_to_drag.h"
#include "features/progression/quests/ways/room_finder.h"
#include "features/progression/quests/ways/target_gate.h"
#include "features/progression/quests/ways/way_finder.h"
#include "liveops/framework/obsolete/obsolete_entities_service.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/areas/area.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "map/grid/cell_block.h"
#include "map/i_entity_map.h"
#include "map/i_map.h"
#include "save/config/world/quest_configs.h"
#include "save/sections/harbor_data.h"
#include "simulation/components/building_components.h"
#include "simulation/components/producer_components.h"
#include "simulation/components/timer_components.h"
#include "simulation/game_state.h"
#include "support/game/house_stage.h"
#include "support/game_fixture.h"
#include "support/leads.h"
#include "tutorial/helper/hand_demonstration.h"

using namespace engine;
using namespace game;

namespace {

using Lines = std::vector<const char*>;

// A test that places things through Set or Put calls Clear first, as Clear gives _next its
// starting cell.
class Ways : public GameTest {
protected:
    // "berry_1", "berry_1 3" for three of them, "heap_clay_1_2 busy", "gift berry_1", "Corn = 5".
    void Set(std::string_view line) {
        const std::vector<std::string> words = Split(line, ' ');
        // The second word decides much of the reading: "=" sets an amount, a number is a count,
        // and other words are a state for Become. The check for "=" comes first, so that "Corn =
        // 5" never places anything.
        const std::string state = words.size() > 1 ? words[1] : "";
        if (state == "=") return SetCurrency(Game, words[0], *ParseNumber<int>(words[2]));
        if (words[0].starts_with("ship_")) return Moor(words);
        if (words[0] == "gift") {
            auto gift = std::make_shared<RewardObject>();
            // The word after "gift" is the reward, one of it. The gift goes into the list of the
            // game state, so _next stays where it is.
            gift->Rewards.emplace_back(state, 1);
            return Get<GameState>().RewardObjects.push_back(std::move(gift));
        }
        // A state that isn't a number gives a count of one: "heap_clay_1_2 busy" places a single
        // heap and "berry_1 3" places three berries. In the second case Become gets "3" as the
        // state, which matches none of its branches, so the berries stay as they were placed.
        for (int left = ParseNumber<int>(state).value_or(1); left > 0; --left) Become(Put(words[0], state), words);
    }
    // "ship_1 asks goods_bun", "ship_1 away".
    void Moor(const std::vector<std::string>& words) {
        auto ship = std::make_shared<HarborShipData>();
        ship->ID = words[0];
        // Every second word but "away" means loading. A ship line therefore needs at least two
        // words.
        ship->State = words[1] == "away" ? ShipState::InProgress : ShipState::Loading;
        ship->TimeLeft = 30;
        // One opened slot for one piece, so "goods_bun = 1" is enough to fill it. A ship without a
        // third word gets no cargo.
        if (words.size() > 2) ship->Cargo.push_back({.IsOpened = true, .ProductID = words[2], .Capacity = 1});
        Get<HarborDataProvider>().Data.GetOrCreate().HarborShips.push_back(std::move(ship));
    }
    EntityPtr Put(const std::string& id, const std::string& state) {
        const Vector2Int cell = _next;
        // Goes through a column in steps of two and then on to the next: {4, 4}, {4, 6}, {4, 8},
        // {6, 4}. The free cell in between keeps things from lying directly side by side. Tests
        // that look up a thing by its cell rely on this order.
        _next = cell.Y < 8 ? Vector2Int{cell.X, cell.Y + 2} : Vector2Int{cell.X + 2, 4};
        // Houses that are "complete" or "busy" go in as plain entities, and the table expects
        // those to be called asleep.
        return state == "stands" || state == "starred" ? PutHouse(Game, cell, id) : PutEntity(Game, cell, id);
    }
    void Become(const EntityPtr& thing, const std::vector<std::string>& words) {
        const std::string state = words.size() > 1 ? words[1] : "";
        // Both are looked up with Find, and just "rests" checks for a neighbour before using one.
        // The other states use the pointers as they are, so write "asks", "busy", "ready" or
        // "holds" only for things that have these components.
        auto* timer = thing->Find<IUpdatableEntity>();
        auto* neighbour = thing->Find<CharacterComponent>();
        if (state == "awake") thing->IsActive = true;
        if (state == "open") thing->Get<HarborComponent>().IsOpened = true;
        // One rank below the highest. The rows use it for a house that needs no more parts.
        if (state == "starred") thing->Get<HouseComponent>().Rank = thing->Get<HouseComponent>().MaxRank - 1;
        if (state == "complete") thing->Get<HouseComponent>().IsBuilt = true;
        if (state == "stands") thing->Get<ManufacturingComponent>().UnlockedGoods = {words[2]};
        // The timer is neither running nor finished, so the neighbour waits for his product and
        // not for time to pass.
        if (state == "asks") neighbour->Product = words[2], timer->IsActive = timer->IsFinished = false;
        // The cooldown is what sets "rests" apart from "busy", as both leave a running timer with
        // 30 left. With one neighbour of each kind, the table expects the busy one.
        if (state == "rests" && neighbour) neighbour->IsOnCooldown = true;
        if (state == "busy" || state == "rests") timer->IsActive = true, timer->TimeLeft = 30;
        if (state == "ready") timer->IsActive = false, timer->IsFinished = true;
        // The thing gets exactly one reward, in place of those it had, and a finished timer, so
        // that the reward counts as there to be taken.
        if (state == "holds") thing->Get<IHasRewards>().Rewards = {{words[2], 1}}, timer->IsFinished = true;
    }
    // One word is something that the player wants more of and goes straight to the WayFinder. Two
    // words are a quest kind and what it is about, so "UseMine mine_clay" creates a "UseMineQuest"
    // for mine_clay. What the lead is for and the text of the quest are added only if there are
    // any, as in "area 3 for Apple".
    std::string LeadOf(const std::string& need) {
        const std::vector<std::string> words = Split(need, ' ');
        if (words.size() == 1) return NameOf(Get<WayFinder>().ToMore(need));
        QuestConfig config;
        config.ExtraData = words[1] == "any" ? "" : words[1];
        config.TargetCount = 1000;
        QuestPtr quest = FindQuestKind(words[0] + "Quest")->Create(Get<QuestContext>());
        quest->Config = &config;
        quest->Data = std::make_shared<QuestData>();
        quest->Data->Status = QuestStatus::Finished;  // reaching the target pays nothing
        quest->Initialize();
        const QuestLead lead = quest->Lead();
        const std::string text = quest->TextFor(lead);
        // The quest was initialized in the shared game and points to a config that ends with this
        // call, so it is taken down before the next row. The lead and its text are read before
        // that.
        quest->OnRemove();
        return NameOf(lead) + (lead.For.empty() ? "" : " for " + lead.For) + (text.empty() ? "" : ": " + text);
    }
    // Gives each row the same start. Currencies are reset by name, so one that a new row sets must
    // be added here, or its amount would carry over into the rows after it.
    void Clear() {
        ClearBoard(Game);
        Get<GameState>().RewardObjects.clear();
        Get<HarborDataProvider>().Data.GetOrCreate().HarborShips.clear();
        for (const char* id : {"Wands", "Corn", "Apple", "goods_bun", "tool_axe"}) SetCurrency(Game, id, 0);
        // Not zero like the others: without energy a bush leads to a wait, as the row with
        // "MainEnergy = 0" shows.
        SetCurrency(Game, "MainEnergy", 50);
        _next = {4, 4};
    }

private:
    Vector2Int _next;
};

// The rows follow a need backward to the first step that can be taken. When char_bruno asks for
// order_juice, the lead is area 3 while nothing gives apples, then farm_apple_3 once it stands
// there, then an Apple lying on the board, and with three apples in store char_bruno himself. Many
// rows differ from the one before in a single thing, which shows what changes the choice.
TEST_F(Ways, StepBackToWhatCanBeDoneNow) {
    const struct {
        std::string Need;
        // Laid in the order written, which also decides the cells.
        Lines Board;
        // The whole text from LeadOf. In "house_bakery_3 (asleep), wait: quest_house_wait" the
        // name and its marks come from the lead, and the part after the colon is the text of the
        // quest.
        std::string Leads;
    } cases[] = {
        // A house: from its land to its last wait.
        {"ExploreEntity house_bakery", {"house_bakery", "mine_clay"}, "mine_clay: quest_house_find"},
        {"ExploreEntity house_bakery",
         {"house_bakery", "mine_clay", "heap_clay_1_2"},
         "heap_clay_1_2: quest_house_find"},
        {"ExploreEntity house_bakery",
         {"house_bakery", "mine_clay", "house_bakery_1 3"},
         "house_bakery_1: quest_house_merge"},
        {"ExploreEntity house_bakery",
         {"house_bakery", "house_bakery_1 3", "gift house_bakery_3"},
         "gift of house_bakery_3: quest_house_gift"},
        {"ExploreEntity house_bakery", {"house_bakery", "house_bakery_3"}, "house_bakery_3 (asleep): quest_house_fox"},
        {"ExploreEntity house_bakery",
         {"house_bakery", "house_bakery_3 busy"},
         "house_bakery_3 (asleep), wait: quest_house_wait"},
        {"ExploreEntity house_bakery",
         {"house_bakery", "house_bakery_3", "house_bakery_3 awake"},
         "house_bakery_3: quest_house_part"},
        {"ExploreEntity house_bakery",
         {"house_bakery complete", "house_bakery_3 awake"},
         "house_bakery (asleep): quest_house_start"},
        {"ExploreEntity house_bakery",
         {"house_bakery busy", "house_bakery_3 awake"},
         "house_bakery (asleep), wait: quest_house_built"},
        {"ExploreEntity house_bakery", {"house_bakery", "heap_clay_1_1 3"}, "heap_clay_1_1: quest_house_merge"},
        // A neighbour, from his pieces to his parcel.
        {"ExploreEntity char_bruno",
         {"char_bruno_2 2", "gift heap_clay_1_2", "gift char_bruno_2"},
         "gift of char_bruno_2"},
        {"CompleteProducts any", {"char_bruno asks order_juice"}, "area 3 for Apple"},
        {"CompleteProducts any", {"char_bruno asks order_juice", "farm_apple_3 busy"}, "farm_apple_3, wait for Apple"},
        {"CompleteProducts any", {"char_bruno asks order_juice", "farm_apple_3"}, "farm_apple_3 for Apple"},
        {"CompleteProducts any", {"char_bruno asks order_juice", "farm_apple_1 3"}, "farm_apple_1 for Apple"},
        {"CompleteProducts any", {"char_bruno asks order_juice", "farm_apple_3", "Apple"}, "Apple for Apple"},
        {"CompleteProducts any", {"char_bruno asks order_juice", "Apple = 3"}, "char_bruno"},
        {"CompleteProducts any", {"char_bruno rests", "char_minna busy", "char_purl ready"}, "char_purl"},
        {"CompleteProducts any", {"char_bruno rests", "char_minna busy"}, "char_minna, wait"},
        {"CompleteProducts any", {"char_bruno rests"}, "char_bruno, wait"},
        // Goods, from the field to the oven.
        {"ManufactureGoods goods_bun", {"house_bakery stands goods_bun"}, "area 3 for Corn"},
        {"ManufactureGoods goods_bun", {"house_bakery stands goods_bun", "farm_corn_3"}, "farm_corn_3 for Corn"},
        {"ManufactureGoods goods_bun", {"house_bakery stands goods_bun", "farm_corn_3", "Corn = 2"}, "house_bakery"},
        {"ManufactureGoods goods_pie",
         {"house_bakery stands goods_bun", "Corn = 2"},
         "house_bakery: quest_recipe_unknown"},
        {"ManufactureGoods any",
         {"house_bakery stands goods_bun", "house_dairy stands goods_butter", "Corn = 2"},
         "house_bakery"},
        // Ships, from what they ask for to their return.
        {"SendShips any",
         {"harbor_1 open", "ship_1 asks goods_bun", "house_bakery stands goods_bun", "Corn = 2"},
         "house_bakery for goods_bun"},
        {"SendShips any", {"harbor_1 open", "ship_1 asks goods_bun", "goods_bun"}, "goods_bun for goods_bun"},
        {"SendShips any",
         {"harbor_1 open", "ship_1 asks goods_pie", "ship_2 asks goods_bun", "goods_bun = 1"},
         "harbor_1"},
        {"SendShips any", {"harbor_1 open", "ship_1 away"}, "harbor_1, wait"},
        // The beaver, and work for him.
        {"UseSuperWorker any", {"SuperWorker", "house_bakery_3"}, "SuperWorker"},
        {"UseSuperWorker any", {"SuperWorker", "heap_clay_1_2"}, "heap_clay_1_2: quest_beaver_idle"},
        // Tools, and what asks for them.
        {"tool_axe", {"tool_axe"}, "tool_axe"},
        {"tool_axe", {"wreck_boat_1 holds tool_axe"}, "wreck_boat_1"},
        {"DepleteResourceSource trunk_lost_1_1",
         {"trunk_lost_1_1", "tool_rake 2", "gift tool_rake"},
         "gift of tool_rake for tool_rake"},
        {"UseResourceSource any", {"trunk_lost_1_1", "bush_berry_1_2"}, "bush_berry_1_2"},
        // Energy comes back with time, unless there are items with energy on the board.
        {"UseResourceSource any", {"bush_berry_1_2", "MainEnergy = 0"}, "bush_berry_1_2, wait"},
        {"UseMine mine_clay", {"mine_clay rests"}, "mine_clay, wait"},
        {"UseResourceSource any", {"bush_berry_1_2", "bush_berry_1_4"}, "bush_berry_1_2"},  // for less energy
        {"SpendEnergy any", {"bush_berry_1_2", "bush_berry_1_4"}, "bush_berry_1_4"},
        // Merges.
        {"Merge any", {"berry_1 2", "bush_berry_1_2"}, "bush_berry_1_2"},
        {"Merge any", {"berry_1 3", "bush_berry_1_2"}, "berry_1"},
        {"BigMerge any", {"berry_1 4", "bush_berry_1_2"}, "bush_berry_1_2"},
        // the house needs no more parts
        {"Merge any", {"house_bakery starred", "heap_clay_1_2", "bush_berry_1_2"}, "bush_berry_1_2"},
        // it can't be merged before its event begins
        {"Merge any", {"sunflower_park_1", "bush_berry_1_2"}, "bush_berry_1_2"},
        {"Merge any", {"farm_corn_2 3", "bush_berry_1_2"}, "farm_corn_2 (asleep)"},
        {"Merge any", {}, "help Merge"},
    };
    for (const auto& [need, board, leads] : cases) {
        Clear();
        for (const char* line : board) Set(line);
        // Called again for each row, once its neighbours stand on the board with their orders.
        Get<CharacterOrdersAmountControlService>().Init();
        // The rows have no names, so the board in the message tells which one failed.
        EXPECT_EQ(LeadOf(need), leads) << Join(board, ", ");
    }
}

// For three items in a row or around a corner: dragging the middle one would only swap it with its neighbour.
TEST_F(Ways, TheHandTakesAnEndOfARow) {
    // With {5, 6} the three lie in a row, and with {6, 5} they turn a corner. {5, 5} is the middle
    // one both times.
    for (const Vector2Int last : {Vector2Int{5, 6}, Vector2Int{6, 5}}) {
        Clear();
        for (const Vector2Int cell : {Vector2Int{5, 4}, Vector2Int{5, 5}, last}) PutEntity(Game, cell, "berry_1");
        // Looking at {5, 5} makes the middle berry the closest to the view, and even then the hand
        // must take another.
        for (const Vector2Int view : {Vector2Int{5, 5}, last}) {
            Player.LookAt(view);
            // Three are wanted for the merge, and the filter lets every kind of thing through.
            const QuestLead lead = Get<WayFinder>().ToMerge(3, [](const GameEntityConfig&) { return true; });
            ASSERT_TRUE(lead.Entity());
            EXPECT_NE(lead.Entity()->Position(), Vector2Int(5, 5));
        }
    }
}

TEST_F(Ways, TheHandBringsThreeTogetherOnAFullBoard) {
    Clear();
    // There is a gap of one cell between the berries, and the flowers then fill every empty cell.
    // Any drag has to end on something.
    for (const Vector2Int cell : {Vector2Int{4, 4}, Vector2Int{4, 6}, Vector2Int{4, 8}})
        PutEntity(Game, cell, "berry_1");
    while (auto cell = Get<IMap>().GetClosestEmptyCellIndex({})) PutEntity(Game, *cell, "flower_7");
    // Two drags are enough, as one berry can stay where it is and the others come to it. The lead
    // is asked for again after the first, because that one has moved things.
    for (int drags = 0; drags < 2; ++drags) {
        const QuestLead lead = Get<WayFinder>().ToMerge(3, [](const GameEntityConfig&) { return true; });
        ASSERT_TRUE(lead.DropCell);
        Player.DragCell(lead.Entity()->Position(), *lead.DropCell);
        // Lets the drag play out before the board is read again.
        Game.Wait(1);
    }
    EXPECT_TRUE(FirstWithId(Get<GameState>(), "berry_2"));
}

// Otherwise two items that are on their way to the others would be swapped again and again.
TEST_F(Ways, AHandOnItsWayLeavesOutWhereALikeOneStands) {
    Clear();
    const EntityPtr piece = PutEntity(Game, {4, 4}, "berry_1");
    while (auto cell = Get<IMap>().GetClosestEmptyCellIndex({})) PutEntity(Game, *cell, "flower_7");
    // Works out the drag afresh at each call, so the second call sees the changed board.
    auto halfWay = [&] { return *DragTo(piece, {8, 9}, Get<IEntityMap>()).DropCell; };
    const Vector2Int before = halfWay();
    // The piece can't get from {4, 4} to {8, 9} in one drag here. If it could, there would be no
    // stop on the way to test.
    ASSERT_NE(before, Vector2Int(8, 9));
    // The flower has to go first, as the berry takes its cell. The stop is now held by a berry
    // like the dragged one, so the next drag has to end elsewhere.
    RemoveEntity(Game, before);
    PutEntity(Game, before, "berry_1");
    EXPECT_NE(halfWay(), before);
}

// When zoomed in, the HUD's columns hide more of the board's sides.
TEST(WaysOnAPhone, ADragBeginsAndEndsBesideTheButtons) {
    TemporaryFolder data;
    GameRun game({.DataFolder = data.Path(), .ScreenSize = {1080, 2340}});
    game.Load();
    ClearBoard(game);
    const EntityPtr piece = PutEntity(game, {4, 4}, "berry_1");
    game.Get<CameraRoot>().MovementProcessor->SetZoom(12);
    // Gives the camera time to take on the zoom before anything is measured.
    game.Frames(2);
    for (const Vector2Int to : CellBlock{{4, 5}, {6, 5}}) {
        // Looks away from the piece before each drag, so that Follow has to bring both ends into
        // view itself.
        ScriptedPlayer(game).LookAt(Vector2Int{12, 12});
        game.Get<IQuestGuide>().Follow(DragTo(piece, to, game.Get<IEntityMap>()));
        game.Wait(1);
        const TutorialEntityView& hand = *Scenes::Current().AllComponents<TutorialEntityView>().front();
        for (const Vector3 end : {hand.DefaultPosition(), hand.TargetPosition()}) {
            // Across the screen this runs from 0 at the left to 1 at the right. With a width of
            // 1080, both ends of the drag must lie between about 184 and 896.
            const float across = Camera::Main()->WorldToViewport(end).X;
            EXPECT_TRUE(across > 0.17f && across < 0.83f) << across << " of the drag to " << to.X << " " << to.Y;
        }
    }
}

// Obsolete items can't be merged.
TEST_F(Ways, NoHandLeadsToObsoletePieces) {
    Clear();
    for (const char* line : {"char_bruno_1 3", "bush_berry_1_2"}) Set(line);
    EXPECT_EQ(LeadOf("Merge any"), "char_bruno_1");
    // A variable, as the call below takes a pointer to it and a count of one.
    const std::string pieces = "char_bruno_1";
    Get<ObsoleteEntitiesService>().AddObsoleteEntityIDs({&pieces, 1});
    // The board is the same as before, so the mark alone has moved the lead from the three pieces
    // to the bush.
    EXPECT_EQ(LeadOf("Merge any"), "bush_berry_1_2");
}

// On a full board, the hint shows what takes the least work. If several things take the same work, it is the one that
// brings most.
TEST_F(Ways, LeadToRoom) {
    // The rows set one choice against another. Soft_2 is preferred to merging bushes, but gives
    // way to an Apple, to a house_bakery_1 beside its standing house, and to char_bruno_1.
    const struct {
        Lines Board;
        // Empty where there is nothing to suggest, as with house_dairy_4 beside a single bush.
        std::string Leads;
    } cases[] = {
        {{"bush_berry_1_1 3", "Soft_2"}, "Soft_2"},  // rather than two drags
        {{"Soft_2", "Apple"}, "Apple"},
        {{"house_bakery stands goods_bun", "Soft_2", "house_bakery_1"}, "house_bakery_1"},
        {{"house_bakery stands goods_bun", "house_bakery_3", "house_dairy_1"}, "house_bakery_3 (asleep)"},
        // the neighbour has come already, and merging his piece brings a coin
        {{"char_bruno_1", "bush_berry_1_1"}, "char_bruno_1"},
        {{"Soft_2", "char_bruno_1"}, "char_bruno_1"},
        {{"house_dairy_4", "bush_berry_1_1"}, ""},
        // rather than the coin, as coins come again
        {{"house_bakery starred", "house_bakery_3", "Soft_2"}, "help Broom"},
        {{"house_bakery starred", "house_dairy_1", "Soft_2"}, "Soft_2"},
        {{"berry_1 3", "Wands = 500"}, "area 2"},
    };
    const std::string pieces = "char_bruno_1";
    // Marked once, ahead of the loop, as the rows with char_bruno_1 are about an obsolete piece.
    Get<ObsoleteEntitiesService>().AddObsoleteEntityIDs({&pieces, 1});
    for (const auto& [board, leads] : cases) {
        Clear();
        for (const char* line : board) Set(line);
        // The boards are nearly empty: Find says what would make room without first checking that
        // room is short.
        EXPECT_EQ(NameOf(Get<RoomFinder>().Find()), leads) << Join(board, ", ");
    }
}

// Otherwise it would ask for the player's savings, or for things that he wants to keep, again and again.
TEST_F(Ways, WhatHasItsPriceMakesRoomOnlyUntilHePassesItOver) {
    // One board for each kind of price: savings in Wands, and things on the board that he may want
    // to keep.
    for (const Lines& board :
         {Lines{"Apple", "Wands = 500"}, Lines{"house_bakery starred", "house_bakery_3", "Soft_2"}}) {
        Clear();
        for (const char* line : board) Set(line);
        const QuestLead priced = Get<RoomFinder>().Find();
        EXPECT_TRUE(priced.HasPrice()) << NameOf(priced);
        // Stands for the hint having been shown. Find alone doesn't record that.
        Get<TargetGate>().Remember(priced);
        Set("farm_corn_1");  // the player ignores it and does something else
        // Checks just that the new lead costs nothing, and leaves open which one it is.
        EXPECT_FALSE(Get<RoomFinder>().Find().HasPrice());
    }
}

// Each time, the player hasn't followed the hint before.
TEST_F(Ways, TheSecondHandPointsAtTheNextOfTwo) {
    Clear();
    Set("bush_berry_1_2 2");
    // Asks for a lead and remembers it at once, as if the hand had been shown and not followed.
    auto show = [this] {
        const QuestLead lead = Get<WayFinder>().ToSupplies();
        Get<TargetGate>().Remember(lead);
        return lead.Entity();
    };
    // The two are initialized from left to right, so the first call is really the first hint.
    const EntityPtr first = show(), second = show();
    EXPECT_NE(first, second);
    // With both bushes shown, the turn goes back to the first.
    EXPECT_EQ(show(), first);
    Set("berry_1");
    // By turns it would be the second bush now. After a new berry has come onto the board, the
    // hand points at the first one again.
    EXPECT_EQ(show(), first);
}

TEST_F(Ways, LeadToTheBeaverWhoIsThroughSoonest) {
    Clear();
    // The house parts are there to give the beavers work.
    for (const char* line : {"SuperWorker 3", "house_bakery_3 2"}) Set(line);
    // Set has put the three at {4, 4}, {4, 6} and {4, 8}, so this is the last of them.
    const EntityPtr tired = StandingAt(Get<GameState>(), {4, 8});
    tired->Get<SuperWorkerComponent>().TimeLeft = 60;
    QuestConfig config;
    QuestPtr quest = FindQuestKind("UseSuperWorkerQuest")->Create(Get<QuestContext>());
    quest->Config = &config;
    // Compares the entity itself, as all three would have the same name in the text from LeadOf.
    // The lead is asked for without Initialize or Data.
    EXPECT_EQ(quest->Lead().Entity(), tired);
}

// The player is told about the foxes where the hand points at their work, whatever the quest is.
TEST_F(Ways, LeadToTheFoxThatIsDoneFirst) {
    Clear();
    auto& foxes = Get<IWorkerAssignmentService>();
    EntityPtr work = Put("house_bakery_3", "");
    // Places one part after another and sends workers to each, until a new part finds none free.
    // That last part stays on the board without a worker, so the player could start on it if a fox
    // were there.
    for (; foxes.HasWorkersFor(*work); work = Put("house_bakery_3", "")) foxes.AssignWorker(work).Forget();
    EXPECT_EQ(LeadOf("ActivateEntity any"), "house_bakery_3 (asleep), wait for Workers");
}

// Ships bring tools, too, but it takes longer.
TEST_F(Ways, LeadToLandWhereAToolLiesBeforeTheQuay) {
    Clear();
    Set("harbor_1 open");
    Set("ship_1 away");
    // Clear leaves Soft alone, so the test sets its own amount.
    Set("Soft = 200");
    EXPECT_EQ(LeadOf("tool_axe"), "harbor_1, wait");  // the old boat is under fog
    // Nothing else changes between the two questions, so it is the revealed land that wins over
    // waiting for the ship.
    Get<IMap>().GetArea(8)->Reveal();
    EXPECT_EQ(LeadOf("tool_axe"), "area 8");
}

// Each of these things stands before the other one, as seen from the middle of that.
class GuideToARing : public IQuestGuide {
public:
    explicit GuideToARing(Entities ring) : _ring(std::move(ring)) {}
    void Follow(const QuestLead&, Ask) override {}
    Object* PlaceOf(const QuestLead&) override { return nullptr; }
    float DistanceFromFocus(const GameEntity&) const override { return 0; }
    // Nothing can be touched, so the gate has to ask what stands in front.
    bool CanBeTouched(const GameEntity&) const override { return false; }
    // The first thing names the second, and any other names the first. The ring needs at least two
    // things, and following it never comes to an end.
    QuestLead ToUncover(const GameEntity& thing) const override { return _ring[_ring[0].get() == &thing ? 1 : 0]; }

private:
    Entities _ring;
};

TEST_F(Ways, GoNowhereInARingOfThingsThatHideEachOther) {
    GuideToARing guide({Put("berry_1", ""), Put("flower_1", "")});
    const TargetGate gate(Get<GameState>(), Get<EntityChainService>(), guide, Get<IParkHealingLiveOpsService>(),
                          Get<ITwistedAreaServiceAdapter>());
    QuestLead best;
    // Starts from the flower, which was put last. Prefer has to return in spite of the ring, and
    // without having chosen either thing.
    gate.Prefer(best, Get<GameState>().Entities.back());
    EXPECT_FALSE(best);
}

}  // namespace
