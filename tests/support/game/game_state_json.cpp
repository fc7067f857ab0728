#include "support/game/game_state_json.h"

#include <algorithm>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"

using namespace engine;

namespace {

Json ReadKeys(GameRun& run, bool withPassing) {
    std::vector<StateKey> keys = Registered<StateKey>();
    std::ranges::sort(keys, {}, &StateKey::Name);
    Json state = Json::Object();
    for (const StateKey& key : keys) {
        if (withPassing || key.Kind == Kept::Lasting) state[key.Name] = key.Read(run);
    }
    return state;
}

Json PartOf(const Json& value, const std::string& name) {
    if (value.IsObject()) return value.Find(name) ? value.At(name) : Json(0);
    if (value.IsList() && name == "size") return value.AsList().size();
    std::optional<size_t> index = ParseNumber<size_t>(name);
    if (value.IsList() && index && *index < value.AsList().size()) return value.AsList()[*index];
    throw std::out_of_range(Format("there is no {0} in {1}", name, value));
}

}  // namespace

Json StateOf(GameRun& run) { return ReadKeys(run, true); }

Json LastingStateOf(GameRun& run) {
    Json state = ReadKeys(run, false);
    // A restart may list them in another order.
    std::ranges::sort(state["entities"].AsList(), {},
                      [](const Json& entity) { return entity.At("index").AsInteger(); });
    return state;
}

Json StateAt(GameRun& run, std::string_view path) {
    std::vector<std::string> names = Split(path, '.');
    auto key = std::ranges::find(Registered<StateKey>(), names.at(0), &StateKey::Name);
    if (key == Registered<StateKey>().end()) throw std::runtime_error(Format("the state has no {0}", path));
    Json value = key->Read(run);
    for (size_t i = 1; i < names.size(); ++i) value = PartOf(value, names[i]);
    return value;
}

void AddCount(Json& counts, std::string_view name, int amount) {
    Json& count = counts[name];
    count = (count.IsNull() ? 0 : count.AsInteger()) + amount;
}
