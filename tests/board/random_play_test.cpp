/*
 * Plays thousands of random actions and checks after each one that the board still agrees with a
 * ledger kept beside it. Act draws one action, mostly as touches on the screen and sometimes as
 * direct calls to the services; whatever the test itself adds to or takes from the board it must
 * enter in or strike from the ledger. At fixed intervals the game rests, restarts or travels to
 * the next island, and the board must come back as it was. A ledger covers one stay on one island,
 * so these steps close it and open a new one.
 */
#include "board/board_ledger.h"
#include "board/entities/entity_lists.h"
#include "board/tools/tools_fixture.h"
#include "controllers/i_entity_controller.h"
#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/random/random.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "liveops/framework/i_live_opses_service.h"
#include "map/areas/area.h"
#include "map/travel/ui/map_levels_button_view_model.h"
#include "save/sections/items_book_data.h"
#include "save/sections/player_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "support/game/game_state_json.h"

namespace game {
namespace {

using namespace engine;

#ifdef __OPTIMIZE__
// Ten times as many actions in an optimized build, where __OPTIMIZE__ is defined by GCC and Clang.
constexpr int kActions = 10'000;
#else
constexpr int kActions = 1'000;
#endif
constexpr int kActionsToARest = 250;
// Both values of kActions are multiples of 125, so the run ends with a restart. That closes the
// last ledger and brings its counts into the totals checked at the end.
constexpr int kActionsToARestart = 125;
// Even the short run of 1000 travels at 300, 600 and 900: it sees all three islands and returns to
// the first, where the stored description is compared.
constexpr int kActionsToATravel = 300;

constexpr const char* kIslands[] = {"MainLevel", kSecondLevel, "StableLevel"};  // the last for the week of an event

// A player who never waits for any animation, on three islands.
class RandomPlay : public GameTest, public testing::WithParamInterface<uint64_t> {
protected:
    void SetUp() override {
        // The game's shared generator and the test's own dice both start from the seed, so a
        // failing run can be repeated by its parameter.
        Random::Shared().Seed(GetParam());
        _dice.Seed(GetParam());
        // Written before the base SetUp, so that the level is there when the game starts.
        WriteSecondLevel(Content, kBoardTestItems);
        GameTest::SetUp();
        Get<ILiveOpsesService>().Activate("island_cloud");
        UnlockMagnets(Game);
        Ledger.emplace(Game);
    }

    void Act() {
        // The checks up to the empty board come in order of urgency: an open window is answered
        // before anything else is tried. After them one action in eight uses a tool, and the
        // others share a roll of 100, where each bound less the one before it is the share in
        // percent, such as 35 for merging and 55 - 35 = 20 for a drag to any cell.
        if (Player.Sees("Confirm")) return Answer();
        auto& removing = Get<RemovingModeSystem>();  // a stray flick may hit the broom
        if (removing.IsRemovingModeActive()) removing.DisableRemovingMode();
        // A travel by this button would be missed by the ledger.
        for (auto* travel : Scenes::Current().AllComponents<MapLevelsButtonViewModel>())
            travel->Owner().SetActive(false);
        if (Player.Sees("LevelUp")) return Flick(Player.Find("LevelUp/Panel/Content/Collect"), {});
        // The actions below pick an item from the list, which needs at least one.
        if (State().Entities.empty()) return Ledger->Enter(PutEntity(Game, {6, 6}, "berry_1"));
        if (_dice.Below(0, 8) == 0) return UseATool();
        int roll = _dice.Below(0, 100);
        if (roll < 35) return DragOntoItsLike();
        if (roll < 55) return Drag(AnyItem()->Position(), AnyCell());
        if (roll < 60) return DropBySecondFinger();
        if (roll < 70) return Flick(Reach(AnyItem()->Position()), {});
        if (roll < 78) return Produce();
        if (roll < 81) return Flick(AnyPoint(), {});
        if (roll < 84) return Flick(AnyPoint(), {AnyPoint(), AnyPoint()});
        if (roll < 87) return OpenAReward();
        if (roll < 90) return Collect();
        Supply();
    }

    void Rest() {
        // Gives windows still on their way time to appear before they are answered; the longer
        // wait after that lets animations end, so that views can be audited.
        Game.Wait(0.5f);
        while (Player.Sees("Confirm")) Answer();
        Game.Wait(3);
    }

    void Restart() {
        // Taken after open windows are answered, since an answer may still change the board.
        std::string before = CloseLedger();
        Game.Restart();
        Ledger.emplace(Game);
        EXPECT_EQ(DescribeBoard(Game), before);
    }

    void Travel() {
        _boards[_island] = CloseLedger();
        _island = (_island + 1) % std::size(kIslands);
        SwitchLevel(Game, kIslands[_island]);
        Ledger.emplace(Game);
        const std::string& left = _boards[_island];
        // On the first visit nothing is stored yet, so the board is compared with itself and the
        // check passes; from the second visit on it must match what was left.
        EXPECT_EQ(DescribeBoard(Game), left.empty() ? DescribeBoard(Game) : left);
    }

    // Windows may offer a travel, too.
    bool HasSailedAway() { return Get<PlayerDataProvider>().Data->MapLevelId != kIslands[_island]; }
    void ComeBack() {
        // The old ledger describes the island that was left unasked. It is dropped without adding
        // its counts to the totals.
        Ledger.reset();
        SwitchLevel(Game, kIslands[_island]);
        Ledger.emplace(Game);
    }

    // Empty only between closing one ledger and opening the next; Act needs it to be set.
    std::optional<BoardLedger> Ledger;
    int Merges = 0;
    std::map<std::string, int> ToolUses;

private:
    GameState& State() { return Get<GameState>(); }
    std::string CloseLedger() {
        while (Player.Sees("Confirm")) Answer();
        // Lets the last answer take effect before the counts are read and the board is described.
        Game.Frames(2);
        Merges += Ledger->Merges;
        ToolUses["undo"] += Ledger->Undos;
        ToolUses["star"] += Ledger->StarMerges;
        Ledger.reset();
        return DescribeBoard(Game);
    }

    template <class List>
    auto OneOf(const List& list) {
        // The upper bound of Below is exclusive, so the index runs from 0 to size - 1. The list
        // must not be empty.
        return list[_dice.Below(0, static_cast<int>(std::size(list)))];
    }
    // Usually one that the player may use.
    EntityPtr AnyItem() {
        EntityPtr item = OneOf(State().Entities);
        // An unavailable item is kept once in ten draws, so the recursion also ends on a board
        // where none is available.
        return item->IsAvailable() || _dice.Below(0, 10) == 0 ? item : AnyItem();
    }
    Vector2Int AnyCell() {
        Vector2Int cell{_dice.Below(0, 14), _dice.Below(0, 14)};
        return Get<IMap>().IsCellExist(cell) ? cell : AnyCell();
    }
    Vector2 AnyPoint() { return {_dice.Between(0.0f, 540.0f), _dice.Between(0.0f, 960.0f)}; }
    Vector3 WorldOf(Vector2Int cell) { return Get<IMap>().GetWorldPositionByCellIndex(cell).value(); }
    // Aims up to 0.3 world units off the centre of the cell, as a finger would.
    Vector2 Reach(Vector2Int cell) { return Player.Reach(WorldOf(cell) + _dice.InUnitCircle() * 0.3f); }
    Vector2 OnScreen(Vector2Int cell) { return Camera::Main()->WorldToScreen(WorldOf(cell)); }

    // One frame for each point.
    void Touch(int finger, Vector2 from, std::initializer_list<Vector2> way) {
        Input::Current().Feed.FingerDown(finger, from);
        Game.Frames(1);
        for (Vector2 point : way) {
            Input::Current().Feed.FingerMove(finger, point);
            Game.Frames(1);
        }
    }
    void Lift(int finger, Vector2 at) {
        Input::Current().Feed.FingerUp(finger, at);
        Game.Frames(2);
    }
    void Flick(Vector2 from, std::initializer_list<Vector2> way, int finger = 0) {
        Touch(finger, from, way);
        // An empty way means a tap, which lifts where it began.
        Lift(finger, way.size() > 0 ? way.end()[-1] : from);
    }

    static constexpr Vector2 kNudge{13, 0};  // starts a drag
    void Drag(Vector2Int from, Vector2Int to) {
        Vector2 start = Reach(from);
        // The nudge has a frame of its own, so the drag has begun before the finger jumps to the
        // target.
        Flick(start, {start + kNudge, OnScreen(to)});
    }
    Vector2Int CellOfItsLike(const EntityPtr& item) {
        Entities likes = State().Entities;
        // The item itself stays in the list, so there is always a cell to return. If it is the
        // only one of its kind, it is dropped on its own cell.
        std::erase_if(likes, [&](const EntityPtr& other) { return other->Id() != item->Id(); });
        return OneOf(likes)->Position();
    }
    void DragOntoItsLike() {
        EntityPtr item = AnyItem();
        Drag(item->Position(), CellOfItsLike(item));
    }
    void DropBySecondFinger() {
        EntityPtr item = AnyItem();
        Vector2 start = Reach(item->Position()), held = OnScreen(CellOfItsLike(item));
        // Holds the item over its like for three frames, so that the second finger touches down
        // while the drag is still on.
        Touch(0, start, {start + kNudge, held, held, held});
        Flick(_dice.Below(0, 2) ? OnScreen(CellOfItsLike(item)) : AnyPoint(), {}, 1);
        Lift(0, held);
    }
    void OpenAReward() {
        if (State().SpawnedRewards.empty()) return Game.Wait(0.2f);
        Flick(Player.Reach(OneOf(State().SpawnedRewards)->Owner().Position()), {});
    }
    void Collect() {
        EntityPtr item = AnyItem();
        Get<IEntityController>().CollectEntities(item->X(), item->Y(), true).Forget();
    }
    // Does what the buttons of a source do, without waiting for them.
    void Produce() {
        Entities sources = State().Entities;
        std::erase_if(sources, [this](const auto& item) {
            // Leaves out items that the map does not list on their own cell, as the calls below
            // find a source by its cell.
            return !item->IsAvailable() || Get<IMap>().GetEntityOnCell(item->Position()) != item ||
                   !item->template Has<IProducingComponent>() ||
                   item->Type == EntityType::AreaLockingResourceSource;  // a totem takes its price from the board
        });
        if (sources.empty()) return;
        EntityPtr source = OneOf(sources);
        const auto& timer = source->Get<IUpdatableEntity>();
        // A finished source is collected and an idle one started; one that is still running is
        // left alone.
        if (timer.IsFinished) {
            Get<IEntityController>().FinishProducing(source->X(), source->Y()).Forget();
        } else if (!timer.IsActive) {
            Get<IEntityController>().StartProducing(source->X(), source->Y()).Forget();
        }
        Game.Frames(1);
    }

    void UseATool() {
        if (Player.Sees("Panel/Header")) return Game.Wait(0.2f);
        int roll = _dice.Below(0, 10);
        if (roll < 3) return MergeAndUndo();
        if (roll < 4) return Get<IMergeService>().CancelMerge();
        if (roll < 6) return DragAMagnet();
        if (roll < 8) return Sweep();
        if (auto cell = Get<IMap>().GetClosestEmptyCellIndex(AnyItem()->Position())) {
            // Chosen before the new item is put down, so the target cannot be that item itself.
            EntityPtr target = AnyItem();
            Ledger->Enter(
                PutEntity(Game, *cell, OneOf(std::array{"star_wish", "star_wish", "boost_tea", "boost_can"})));
            // Dragged onto the target in two cases of three, otherwise tapped where it lies.
            _dice.Below(0, 3) ? Drag(*cell, target->Position()) : Flick(Reach(*cell), {});
        }
    }
    // Taps twice, and while the window is still moving.
    void Answer() {
        Entities boosters = State().Entities;
        std::erase_if(boosters, [](const EntityPtr& item) { return item->Type != EntityType::Booster; });
        size_t uses = EventsOf(Game, "booster").size();
        Game.Wait(0.3f);
        // The window may have closed during the wait, and then the taps go anywhere. Otherwise
        // three answers in four confirm.
        Vector2 button = Player.Sees("Confirm") ? Player.Find(_dice.Below(0, 4) ? "Confirm" : "Cancel") : AnyPoint();
        Flick(button, {});
        Flick(button, {});
        Game.Wait(0.3f);
        std::erase_if(boosters, [this](const EntityPtr& item) { return IsOnBoard(State(), item); });
        // Each booster gone from the board needs exactly one event. If the double tap reported two
        // uses of a single booster, this would compare 1 with 2 and fail.
        EXPECT_EQ(boosters.size(), EventsOf(Game, "booster").size() - uses);
        for (const EntityPtr& used : boosters) Ledger->Strike(used), ++ToolUses["booster"];
    }
    std::string Possessions() {
        Json state = StateOf(Game);
        std::map<std::string, int> items;
        for (const EntityPtr& item : State().Entities) ++items[item->Id()];
        // Holds the number of items of each kind but not their cells, since an undo may put an
        // item back elsewhere.
        return Format("{0} {1} {2} {3}", testing::PrintToString(items), state["experience"], state["wallet"]["Soft"],
                      state["wallet"]["Wands"]);
    }
    void MergeAndUndo() {
        std::string before = Possessions();
        Json level = StateOf(Game)["level"];
        // A reference to the live data, so found.size() further down is the new size, while finds
        // keeps the old one.
        const auto& found = Get<ItemsBookDataProvider>().Data->ExploredEntities;
        const size_t finds = found.size();
        int merges = Ledger->Merges, undos = Ledger->Undos;
        DragOntoItsLike();
        // The drag may well have merged nothing, and then there is nothing to take back.
        if (Ledger->Merges == merges) return;
        Get<IMergeService>().CancelMerge();
        Game.Frames(1);
        // A new level stays, and so do the rewards for the first item of a kind on an island.
        if (Ledger->Undos > undos && StateOf(Game)["level"] == level && found.size() == finds) {
            EXPECT_EQ(Possessions(), before);
        }
    }
    void DragAMagnet() {
        if (!Player.Sees("ToolboxButton")) return;
        bool isBig = _dice.Below(0, 2);
        // One use is granted each time, so the try does not depend on what earlier ones spent.
        SetCurrency(Game, isBig ? "BigSortTool" : "SmallSortTool", 1);
        Vector2 target = Reach(AnyItem()->Position());
        if (!Player.Sees("BigMagnet")) Flick(Player.Find("ToolboxButton"), {});
        if (!Player.Sees("BigMagnet")) return;
        Game.Wait(0.3f);
        Vector2 start = Player.Find(isBig ? "BigMagnet" : "SmallMagnet");
        Touch(0, start, {start + kNudge, target, target});
        if (_dice.Below(0, 6) == 0) Flick(AnyPoint(), {}, 1);
        Lift(0, target);
        // Counts the magnets that got as far as their question. The window stays open for a later
        // action to answer.
        ToolUses["magnet"] += Player.Sees("MagnetConfirm");
    }
    // Sometimes a cell is taken before its item is brought back.
    void Sweep() {
        auto& mode = Get<RemovingModeSystem>();
        mode.SetDebugRemoveAll(true);
        mode.EnableRemovingMode();
        Entities removed;
        // One to three taps, and never on the last item, so the board is not emptied here.
        for (int taps = _dice.Below(1, 4); taps > 0 && State().Entities.size() > 1; --taps) {
            Entities before = State().Entities;
            int removals = 0;
            ListenerId counting = mode.EntityRemoved.Add([&] { ++removals; });
            Flick(Reach(AnyItem()->Position()), {});
            // The listener refers to a local counter and must go before that counter does.
            mode.EntityRemoved.Remove(counting);
            // What was there before the tap and is no longer on the board is the removed item. If
            // a removal was reported but nothing is missing, at(0) throws and the test fails.
            std::erase_if(before, [this](const EntityPtr& item) { return IsOnBoard(State(), item); });
            if (removals > 0) removed.push_back(before.at(0));
        }
        if (!removed.empty() && _dice.Below(0, 3) == 0 && !Get<IMap>().GetEntityOnCell(removed.back()->Position()))
            Ledger->Enter(PutEntity(Game, removed.back()->Position(), "berry_1"));
        // Pops from the back because the latest removal is taken back first. Each step goes on
        // with a chance of two in three.
        for (; !removed.empty() && _dice.Below(0, 3) > 0; removed.pop_back())
            mode.CancelRemove(), ++ToolUses["take back"];
        // What was not taken back is gone for good, and the ledger has to know before the next
        // audit.
        for (const EntityPtr& gone : removed) Ledger->Strike(gone);
        mode.DisableRemovingMode();
        Game.Frames(1);
    }

    // Supplies more than the bushes would: items, energy, and areas once they are paid for.
    void Supply() {
        constexpr const char* kItems[] = {"berry_1", "berry_1",        "flower_1", "Soft_1", "wand_1",
                                          "chest_1", "bush_berry_1_1", "plank",    "plank",  "barn_chest"};
        const char* id = OneOf(kItems);
        Vector2Int near = AnyItem()->Position();
        for (int count = _dice.Below(1, 8); count > 0; --count) {
            // Up to seven copies around one item, fewer if the board fills up. Each is entered, or
            // the audit would take it for a doubled item.
            if (auto cell = Get<IMap>().GetClosestEmptyCellIndex(near)) Ledger->Enter(PutEntity(Game, *cell, id));
        }
        SetCurrency(Game, "MainEnergy", 40);
        auto area = OneOf(State().Areas);
        if (area->IsRevealed() && !area->IsUnlocked() && area->UnlockScheme->CanUnlock()) {
            Get<IEntityController>().UnlockArea(area->Index).Forget();
        }
    }

    // Separate from the game's shared generator, so the test's draws do not shift the game's.
    Random _dice;
    size_t _island = 0;
    std::string _boards[std::size(kIslands)];  // as the player has left them
};

TEST_P(RandomPlay, NoItemIsEverLostOrDoubled) {
    for (int action = 1; action <= kActions; ++action) {
        Act();
        // Comes before the audit, which would otherwise hold the ledger of one island against the
        // board of another.
        if (HasSailedAway()) ComeBack();
        if (action % kActionsToARest == 0) {
            Rest();
            // Views are audited only after a rest, because during play they may still be on their
            // way to their cells.
            ASSERT_EQ(Ledger->AuditViews(), "") << "action " << action;
        }
        ASSERT_EQ(Ledger->Audit(), "") << "action " << action;
        ASSERT_EQ(Game.Errors, std::vector<std::string>()) << "action " << action;
        if (action % kActionsToARestart == 0) Restart();
        if (action % kActionsToATravel == 0) Travel();
    }
    RecordProperty("merges", Merges);
    // Asks for more than one merge in a hundred actions: over 10 in the short run and over 100 in
    // the long one.
    EXPECT_GT(Merges, kActions / 100) << "the player got stuck";
    for (const char* tool : {"undo", "magnet", "take back", "star", "booster"}) RecordProperty(tool, ToolUses[tool]);
    // Stars and boosters are only recorded above, not required, as a run may pass without them.
    for (const char* tool : {"undo", "magnet", "take back"}) EXPECT_GT(ToolUses[tool], 0) << tool;
}

INSTANTIATE_TEST_SUITE_P(Seeds, RandomPlay, testing::Values(1, 3, 5));

}  // namespace
}  // namespace game
