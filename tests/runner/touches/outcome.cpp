#include "runner/touches/outcome.h"

#include <algorithm>
#include <set>

#include "engine/graphics/camera.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "runner/scenario.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/sale_price.h"
#include "simulation/game_state.h"
#include "support/game/game_state_json.h"
#include "support/game/screen_reading.h"

using namespace engine;
using namespace game;

namespace {

std::string KeyOf(std::string_view id, int64_t index) { return Format("{0}#{1}", id, index); }

// Where the things stand. New ones are left out, since many of them come by chance.
Json PlacesOf(const Json& entities, int newest) {
    Json places = Json::Object();
    for (const Json& thing : entities.AsList()) {
        const int64_t index = thing.At("index").AsInteger();
        if (index > newest) continue;
        places[KeyOf(thing.At("id").AsText(), index)] = Format("{0} {1}", thing.At("x"), thing.At("y"));
    }
    return places;
}

// The coins that he got for things that he collected. Very cheap things don't count.
Json WorthOf(const Entities& collected) {
    constexpr int kLittle = 5;  // coins
    Json worth = Json::Object();
    for (const EntityPtr& thing : collected) {
        if (const int price = SalePriceOf(*thing); price > kLittle) AddCount(worth, thing->Id(), price);
    }
    return worth;
}

Json PlayAndLook(Scenario& scenario, const Strokes& strokes, float seconds) {
    scenario.Run.FrameOfWaits = 0.1f;
    const Vector3 view = Camera::Main()->Owner().Position();
    int newest = 0;
    for (const EntityPtr& thing : scenario.Run.Get<GameState>().Entities) newest = std::max(newest, thing->Index);
    Entities collected;
    DisposableCollection listening;
    scenario.Run.Get<IEventRouter>()
        .Get<EntitiesCollectedEvent>()
        .Subscribe(
            [&collected](const Entities& things) { collected.insert(collected.end(), things.begin(), things.end()); })
        .AddTo(listening);
    Play(scenario.Run, strokes);
    scenario.Run.Wait(seconds - (strokes.empty() ? 0 : strokes.back().Seconds));
    Json state = LastingStateOf(scenario.Run);
    state["errors"] = Join(scenario.Run.Errors, "; ");
    state["entities"] = PlacesOf(state["entities"], newest);
    state["sold"] = WorthOf(collected);
    state["rewardObjects"] = state["rewardObjects"].AsList().size();
    state["window"] = scenario.Hands.TopPanel();
    state["bubble"] = OpenBubble() ? OpenBubble()->Path() : "";
    state["view"] = Vector3::Distance(Camera::Main()->Owner().Position(), view) > 1 ? "elsewhere" : "here";
    return state;
}

void Flatten(const Json& value, const std::string& path, Outcome& outcome) {
    if (!value.IsObject()) {
        outcome[path] = value.IsText() ? value.AsText() : value.ToText();
        return;
    }
    for (const auto& [name, part] : value.AsObject()) Flatten(part, path.empty() ? name : path + "." + name, outcome);
}

std::string ValueOf(const Outcome& outcome, const std::string& key) {
    auto found = outcome.find(key);
    return found == outcome.end() ? "nothing" : found->second;
}

// Whether it is still as before, or a number that has changed in the right direction, but not enough.
bool IsShortOf(const std::string& came, const std::string& meant, const std::string& before) {
    const auto a = ParseNumber<double>(before), b = ParseNumber<double>(came), c = ParseNumber<double>(meant);
    return came == before || (a && b && c && std::min(*a, *c) <= *b && *b <= std::max(*a, *c));
}

bool IsDear(const std::string& key, const std::string& came, const std::string& meant, const std::string& before) {
    constexpr auto kAmountOf = [](const std::string& text) { return ParseNumber<double>(text).value_or(0); };
    if (key.starts_with("sold.")) return kAmountOf(came) > kAmountOf(meant);
    return key.starts_with("wallet.") && !key.ends_with(Constants::kEnergyId) &&
           kAmountOf(came) < std::min(kAmountOf(meant), kAmountOf(before));
}

}  // namespace

std::string PlaceIn(const GameEntity& thing) { return "entities." + KeyOf(thing.Id(), thing.Index); }

OutcomeOf::OutcomeOf(Scenario& scenario, const Strokes& strokes, float seconds)
    : _played(scenario.Run, [&] { return PlayAndLook(scenario, strokes, seconds); }) {}

Outcome OutcomeOf::Get() {
    Outcome outcome;
    Flatten(_played.Answer(), "", outcome);
    return outcome;
}

std::vector<Difference> Differences(const Outcome& came, const Outcome& meant, const std::vector<Outcome>& before) {
    std::set<std::string> keys;
    for (const Outcome* each : {&came, &meant}) {
        for (const auto& [key, value] : *each) keys.insert(key);
    }
    std::vector<Difference> differences;
    for (const std::string& key : keys) {
        const std::string is = ValueOf(came, key), wanted = ValueOf(meant, key);
        if (is == wanted || ValueOf(before[0], key) != ValueOf(before[1], key)) continue;
        const bool isMissing =
            std::ranges::any_of(before, [&](const Outcome& each) { return IsShortOf(is, wanted, ValueOf(each, key)); });
        differences.push_back({key, Format("{0} is {1}, not {2}", key, is, wanted), isMissing,
                               IsDear(key, is, wanted, ValueOf(before[0], key))});
    }
    return differences;
}
