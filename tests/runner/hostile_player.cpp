/*
 * Plays random moves against the running game and reports what breaks. A weighted draw picks each
 * move, which builds steps as text, often out of controls and items that are there at the moment,
 * and hands them to Do; that records a step, plays it and passes a failure on to NoteFault. In
 * between, Breathe lets the game settle and checks that nothing is stuck or lost over a restart.
 * The choices come from one seeded generator, save for ItemLike, so the number and order of draws
 * decide all that follows.
 */
#include "runner/hostile_player.h"

#include <algorithm>
#include <cstdio>
#include <set>

#include "board/chains/entity_chain_service.h"
#include "engine/device/reports.h"
#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/ui/control.h"
#include "engine/ui/layout/frame.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/liveops/island_configs.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "support/game/game_state_json.h"
#include "ui/sequence/i_game_sequence_service.h"

using namespace engine;
using namespace game;

namespace {

constexpr int kMovesToABreath = 60;
// Steps give places on a screen of this size, whatever the real one is; Place converts to it.
constexpr float kReferenceWidth = 1080, kReferenceHeight = 1920;

std::string CellOf(Vector2Int cell) { return Format("cell {0} {1}", cell.X, cell.Y); }

// The text of a fault without its numbers, in which faults of the same kind differ.
std::string KindOf(std::string_view fault) {
    // A fault at "cell 3 14" and the same at "cell 7 2" thus become one kind. Later lines, and all
    // beyond 90 letters, don't tell kinds apart.
    std::string kind(fault.substr(0, fault.find('\n')));
    std::erase_if(kind, [](char letter) { return letter >= '0' && letter <= '9'; });
    return kind.substr(0, 90);
}

}  // namespace

// The weights add up to 111, so TapAnything is drawn 40 times in 111 on average. Another entry
// changes what a given seed leads to.
const HostilePlayer::Move HostilePlayer::kMoves[] = {
    {40, &HostilePlayer::TapAnything},
    {12, &HostilePlayer::TapTwice},
    {6, &HostilePlayer::TapWithTwoFingers},
    {14, &HostilePlayer::DragOntoItsLike},
    {6, &HostilePlayer::DragAnywhere},
    {4, &HostilePlayer::DropBySecondFinger},
    {2, &HostilePlayer::LeaveWhileDragging},
    {4, &HostilePlayer::ChangeTheClock},
    {2, &HostilePlayer::Travel},
    {2, &HostilePlayer::Restart},
    {6, &HostilePlayer::Hurry},
    {5, &HostilePlayer::LeaveAFeast},
    {4, &HostilePlayer::StayTooLong},
    {4, &HostilePlayer::Supply},
};

HostilePlayer::HostilePlayer(Scenario& scenario, uint64_t seed, const std::filesystem::path& record)
    : _scenario(scenario), _record(record) {
    _dice.Seed(seed);
}

void HostilePlayer::Attack(int moves) {
    for (int move = 1; move <= moves; ++move) {
        MakeMove();
        // With 150 moves, it breathes after moves 60, 120 and 150, so the last moves are checked
        // as well.
        if (move % kMovesToABreath == 0 || move == moves) Breathe();
    }
}

void HostilePlayer::MakeMove() {
    int sum = 0;
    for (const Move& move : kMoves) sum += move.Weight;
    int roll = _dice.Below(0, sum);
    const Move* chosen = kMoves;
    // Each weight passed is taken off: a roll of 45 leaves 5 after the first 40, which is below
    // 12, so TapTwice is made. A roll below the sum can't run past the table.
    for (; roll >= chosen->Weight; ++chosen) roll -= chosen->Weight;
    (this->*chosen->Make)();
}

void HostilePlayer::TapAnything() { Do("tap " + AnyTarget()); }

void HostilePlayer::TapTwice() {
    // Tells later whether this game is still the running one. That has to be asked before events
    // and gifts are read again, as they are references taken before the taps.
    const Ref<CameraRoot> game = _scenario.Run.Get<CameraRoot>();
    const auto& events = _scenario.Run.Get<RecordedReports>().Sent;
    const size_t before = events.size();
    const auto& gifts = _scenario.Run.Get<GameState>().SpawnedRewards;
    // If the taps took two gifts, 5 before and 3 after, equal payments prove nothing, and the
    // comparison is skipped. With one taken, it goes on.
    const size_t giftsBefore = gifts.size();
    const std::string step = "tap twice " + AnyTarget();
    Do(step);
    Do("wait 0.5");
    if (!game) return;  // the player has answered a question that restarts the game
    // Two gifts on the same spot may contain the same.
    if (gifts.size() + 1 < giftsBefore) return;
    // Holds name and parameters of each payment. The insertion is tried last, for a positive
    // value, so reports without one may repeat.
    std::set<std::string> payments;
    for (size_t i = before; i < events.size(); ++i) {
        const Json parameters = events[i].Parameters;
        const Json* value = parameters.Find("value");
        const std::string text = events[i].Name + " " + parameters.ToText();
        // Some payments may be equal: two free packs, two steps of a pass, or two draws of an airship.
        if (Contains(text, "purchases_shop_buy_item") || Contains(text, "_battle_pass")) continue;
        if (Contains(text, "air_ship_reward")) continue;
        // Also two reels of the sweet machine.
        if (Contains(text, "brindle_currency") || Contains(text, "brindles_luck_popup")) continue;
        // One tap collects all magnets, and one replaces all things of a past fair.
        if (Contains(text, "_magnet") || Contains(text, "replace_obsolete_entity")) continue;
        if (value && value->IsNumber() && value->AsDouble() > 0 && !payments.insert(text).second)
            NoteFault(step, "paid twice: " + text);
    }
}

void HostilePlayer::TapWithTwoFingers() {
    Do("down " + AnyTarget());
    Do("down second " + AnyTarget());
    // The fingers are lifted in either order, so that the game meets both a first and a second
    // finger left alone.
    const bool isFirstLonger = _dice.Below(0, 2) == 0;
    Do(isFirstLonger ? "up second" : "up");
    Do(isFirstLonger ? "up" : "up second");
}

void HostilePlayer::DragOntoItsLike() {
    const std::string item = AnyItem();
    Do("drag " + item + " to " + ItemLike(item));
}

void HostilePlayer::DragAnywhere() {
    Do("drag " + AnyTarget() + " to " + (_dice.Below(0, 2) ? AnyPoint() : AnyItem()));
}

void HostilePlayer::DropBySecondFinger() {
    const std::string item = AnyItem();
    // After carry, the finger is still down: the last "up" is what drops the item, with a whole
    // tap of the second finger before it.
    Do("carry " + item + " to " + ItemLike(item));
    Do("down second " + AnyTarget());
    Do("up second");
    Do("up");
}

void HostilePlayer::LeaveWhileDragging() {
    const std::string item = AnyItem();
    Do("carry " + item + " to " + ItemLike(item));
    _dice.Below(0, 2) ? Travel() : ChangeTheClock();
    Do("up");
}

// Sometimes also sets it back.
void HostilePlayer::ChangeTheClock() {
    constexpr const char* kSteps[] = {"+50s", "+10m", "+1h", "+5h", "+1d", "+3d", "+9d", "-10m", "-2h", "-1d"};
    Do(Format("clock {0}", OneOf(kSteps)));
}

void HostilePlayer::Travel() {
    std::vector<std::string> maps{Constants::kMainMap};
    if (_scenario.Hands.Sees("TravelButton")) maps.push_back("ZooLevel");
    // The island is entered twice to be chosen more often: with ZooLevel listed too, it gets two
    // of four draws.
    if (const ExpeditionConfig* island = _scenario.Run.Get<ILiveOpsIslandsService>().ActiveExpedition())
        maps.insert(maps.end(), 2, island->LevelId);
    Do("travel " + OneOf(maps));
    Do(_dice.Below(0, 3) > 0 ? "wait 4" : "wait 0.2");
}

// Whatever was going on, the player must own the same as before. Only what became due while he was away may be added.
void HostilePlayer::Restart() { RestartKeeping({"wallet.Soft", "wallet.Hard", "wallet.Wands"}); }

void HostilePlayer::RestartKeeping(const std::vector<const char*>& values) {
    std::vector<std::string> expectations;
    for (const char* value : values)
        expectations.push_back(Format("expect {0} {1}", value, StateAt(_scenario.Run, value)));
    const auto& log = _scenario.Run.Log;
    // Only lines added by this restart are searched for the wrong date; an earlier one would
    // excuse every later loss.
    const auto before = std::ssize(log);
    Do("restart");
    // If the date was wrong for only a minute of play, that minute isn't kept.
    auto isGoingBack = [](const std::string& line) { return Contains(line, "The date was wrong"); };
    if (std::any_of(log.begin() + before, log.end(), isGoingBack)) return;
    for (const std::string& expectation : expectations) Do(expectation);
}

void HostilePlayer::Hurry() { Do(Format("wait {0}", OneOf(std::array{"0.1", "0.4", "1", "3"}))); }

// The prizes are paid, and the player leaves before their windows have come or have shown them.
void HostilePlayer::LeaveAFeast() {
    _dice.Below(0, 3) > 0 ? MergeHigh() : EarnPoints();
    Do(Format("wait {0}", OneOf(std::array{"0.1", "0.5", "1.2", "2.5"})));
    if (_dice.Below(0, 2) == 0) TapTwice();
    constexpr void (HostilePlayer::* kWaysOut[])() = {&HostilePlayer::Travel, &HostilePlayer::Restart,
                                                      &HostilePlayer::ChangeTheClock, &HostilePlayer::TapTwice};
    (this->*OneOf(kWaysOut))();
}

// Merges to a new item, perhaps the last of its chain.
void HostilePlayer::MergeHigh() {
    const Entities& all = _scenario.Run.Get<GameState>().Entities;
    const EntityChain* chain = all.empty() ? nullptr : ChainToCelebrate(*OneOf(all));
    if (!chain || chain->EntityConfigs.size() < 2) return;
    // The last one is left out, as nothing follows it: of 5 items, indexes 0 to 3 can be drawn,
    // and a merge of index 3 gives the last.
    const int level = _dice.Below(0, static_cast<int>(chain->EntityConfigs.size()) - 1);
    const std::string& id = chain->EntityConfigs[static_cast<size_t>(level)]->Id;
    const Vector2Int start = OneOf(all)->Position();
    std::vector<std::string> cells;
    // Each cell is looked for after the item before it was put, so the three don't get the same
    // one. When the map is full, those already put stay there.
    while (cells.size() < 3) {
        auto cell = _scenario.Run.Get<IMap>().GetClosestEmptyCellIndex(start);
        if (!cell) return;
        cells.push_back(CellOf(*cell));
        Do(Format("put {0} {1} {2}", id, cell->X, cell->Y));
    }
    Do("drag " + cells[2] + " to " + cells[0]);
}

// The chain of a fair if there is one at home.
const EntityChain* HostilePlayer::ChainToCelebrate(const GameEntity& item) {
    constexpr const char* kFairs[][2] = {
        {"event_tour", "TourChain"}, {"event_sand", "SandChain"}, {"event_sweets", "SweetsChain"}};
    const auto& chains = _scenario.Run.Get<EntityChainService>();
    // One fair is drawn first, and its chain is taken only if that fair is active and the player
    // is on the main map; otherwise the item's own chain is. With one fair running, it is
    // celebrated in about a third of the calls.
    const auto& [event, chain] = OneOf(kFairs);
    if (StateAt(_scenario.Run, "map") == Json(Constants::kMainMap) &&
        StateAt(_scenario.Run, Format("liveOps.{0}", event)) == Json("Active"))
        return chains.GetChain(chain);
    return chains.GetChainOfEntity(item.Id());
}

void HostilePlayer::EarnPoints() {
    std::vector<std::string> running;
    const Json events = StateAt(_scenario.Run, "liveOps"), ladders = StateAt(_scenario.Run, "ladders");
    for (const auto& [id, ladder] : ladders.AsObject()) {
        if (const Json* status = events.Find(id); status && *status == Json("Active")) running.push_back(id);
    }
    if (!running.empty()) Do(Format("earn {0} {1}", OneOf(running), _dice.Below(1, 40)));
}

// Keeps a window open until its offer ends or the player is on another map.
void HostilePlayer::StayTooLong() {
    Do("tap " + AnyControl());
    Do("wait 1");
    _dice.Below(0, 2) ? Travel() : ChangeTheClock();
    Do("wait 0.5");
    for (int i = _dice.Below(1, 6); i > 0; --i) Do("tap " + AnyControl(_scenario.Hands.TopPanel()));
}

// Supplies more than the bushes would.
void HostilePlayer::Supply() {
    constexpr const char* kCurrencies[] = {"MainEnergy", "Soft", "Hard", "Wands"};
    Do(Format("set {0} {1}", OneOf(kCurrencies), _dice.Below(0, 500)));
    if (StateAt(_scenario.Run, "map") != Json(Constants::kMainMap)) return;
    constexpr const char* kItems[] = {"berry_1", "berry_3", "flower_1",  "Soft_1",
                                      "wand_1",  "chest_1", "star_wish", "boost_can"};
    const char* item = OneOf(kItems);
    // Each of the three starts from a spot of its own, with coordinates from 0 to 13, and is left
    // out when no cell is free.
    for (int i = 0; i < 3; ++i) {
        if (auto cell = _scenario.Run.Get<IMap>().GetClosestEmptyCellIndex({_dice.Below(0, 14), _dice.Below(0, 14)}))
            Do(Format("put {0} {1} {2}", item, cell->X, cell->Y));
    }
}

// Lets everything come to rest. Then nothing may block the player: he can play on like others, and finds everything
// that he had.
void HostilePlayer::Breathe() {
    // Nothing can rest while a finger is down, so both are lifted first, whether or not they
    // touch.
    Do("up");
    Do("up second");
    Do("wait 5");
    Do("set MainEnergy 100");
    Do("play 65s");
    Do("set MainEnergy 300");  // so that no energy comes back just now
    Do("wait 5");
    if (IsAllQuiet()) Do("expect counters");
    Restart();
    Do("wait 3");
    RestartKeeping({"wallet.Soft", "wallet.Hard", "wallet.Wands", "entities.size", "rewardObjects.size"});
    Do("wait 1");
    const Json tutorials = StateAt(_scenario.Run, "tutorials");
    auto isRunning = [](const auto& entry) { return entry.second == Json("running"); };
    // A dialogue puts the panels away by itself.
    if (std::ranges::none_of(tutorials.AsObject(), isRunning) && !_scenario.Hands.Sees("Dialogue"))
        Do("expect tutorialHolds nothing");
}

// Whether no window is open or waiting, so that no prize is held back for one.
bool HostilePlayer::IsAllQuiet() const {
    const auto& sequence = _scenario.Run.Get<IGameSequenceService>();
    auto isIdle = [](const SequenceQueue& queue) { return queue.IsEmpty() && !queue.IsPlaying(); };
    return !sequence.IsPlayerBusy() && isIdle(sequence.AutoQueue()) && isIdle(sequence.AdditionalQueue()) &&
           !_scenario.Hands.Sees("FlyingIcon");
}

void HostilePlayer::Do(const std::string& step) {
    ++_steps;
    // endl also flushes, so the step is in the file even if playing it ends the program.
    _record << step << std::endl;
    try {
        _scenario.Play(step);
    } catch (const std::exception& fault) {
        // A travel has removed the cell.
        if (!std::string_view(fault.what()).starts_with("there is no cell")) NoteFault(step, fault.what());
    }
}

void HostilePlayer::NoteFault(const std::string& step, std::string_view what) {
    std::string kind = KindOf(what);
    // emplace fails for a known kind; the first text stays and nothing is printed or drawn again.
    if (!_faults.emplace(kind, Format("line {0}, {1}: {2}", _steps, step, what)).second) return;
    std::puts(_faults[kind].c_str());
    std::fflush(stdout);
    // Goes around Do, so the picture is neither counted nor written to the record.
    _scenario.Play(Format("shot fault_{0}.png", _steps));
}

std::string HostilePlayer::Place(Vector2 point) const {
    Vector2Int screen = Input::Current().ScreenSize();
    // Screen points count upwards and steps downwards. On a screen of 540 x 960, the point 270,
    // 240 becomes "540 1440".
    return Format("{0} {1}", static_cast<int>(point.X / screen.X * kReferenceWidth),
                  static_cast<int>((1 - point.Y / screen.Y) * kReferenceHeight));
}

std::string HostilePlayer::AnyPoint() { return Format("{0} {1}", _dice.Below(0, 1080), _dice.Below(0, 1920)); }

std::string HostilePlayer::AnyControl(const std::string& path) {
    std::vector<std::string> places;
    const Vector2Int screen = Input::Current().ScreenSize();
    for (Control* control : Scenes::Current().AllComponents<Control>()) {
        if (!control->IsInteractable() || !control->Owner().Path().starts_with(path)) continue;
        Vector2 middle = Frame::Of(control->Owner()).ScreenRect().Center();
        if (middle.X > 0 && middle.Y > 0 && middle.X < screen.X && middle.Y < screen.Y) places.push_back(Place(middle));
    }
    for (const auto& reward : _scenario.Run.Get<GameState>().SpawnedRewards)
        places.push_back(Place(Camera::Main()->WorldToScreen(reward->Owner().Position())));
    // A point anywhere is given when nothing was found, and otherwise in one call of ten.
    return places.empty() || _dice.Below(0, 10) == 0 ? AnyPoint() : OneOf(places);
}

// Usually one that the player may use.
std::string HostilePlayer::AnyItem() {
    const Entities& all = _scenario.Run.Get<GameState>().Entities;
    // On an empty map this is a point instead of a cell; ItemLike finds no item there and gives it
    // back unchanged.
    if (all.empty()) return AnyPoint();
    // After 20 misses, an item that can't be used is good enough, so a map full of those doesn't
    // hang the loop.
    for (int tries = 0; tries < 20; ++tries) {
        const EntityPtr& item = OneOf(all);
        if (item->IsAvailable()) return CellOf(item->Position());
    }
    return CellOf(OneOf(all)->Position());
}

std::string HostilePlayer::ItemLike(const std::string& item) const {
    const Entities& all = _scenario.Run.Get<GameState>().Entities;
    auto found = std::ranges::find_if(all, [&](const EntityPtr& one) { return CellOf(one->Position()) == item; });
    if (found == all.end()) return item;
    std::vector<std::string> likes;
    for (const EntityPtr& other : all) {
        if (other != *found && other->Id() == (*found)->Id() && other->IsAvailable())
            likes.push_back(CellOf(other->Position()));
    }
    // Chosen by the step count, since a const method can't roll the dice: with 3 likes at step 7,
    // the index is 1.
    return likes.empty() ? item : likes[static_cast<size_t>(_steps) % likes.size()];
}
