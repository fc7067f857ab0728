#include "support/game/save_audit.h"

#include <algorithm>

#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "save/game_state/game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/game_state/record_level.h"
#include "save/store/i_save_data_provider.h"
#include "save/store/i_save_data_repository.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "startup/scene_names.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

namespace {

// Changes to the sections can't be seen any more as soon as something else is saved, so they are checked more often. An
// entity's record stays the same until the entity is marked.
constexpr int kFramesPerSections = 10, kFramesPerLevel = 180;

struct Exemption {
    std::string_view Path;        // * stands for any text
    std::string_view Saved = {};  // only where the save has this; empty allows anything
};

// Values that needn't be saved when they change: the next start calculates them again, or continues from the last save.
constexpr Exemption kExempt[] = {
    // Clocks continue with the time since the save.
    {"Clock.*"},
    {"*TimeLeft"},
    {"*.LifetimeLeft"},
    {"*.TimeFromLastEnergy"},
    {"*Playtime"},
    {"GameStates.Tick"},
    {"GameStates.SuperWorkerTasks.*.RestWork"},
    {"GameStates.SuperWorkerTasks.*.Date"},
    // Days and launches are counted at each start.
    {"analytics_data.LastLaunch"},
    {"analytics_data.PlayDay"},
    {"analytics_data.LaunchesToday"},
    {"ANALYTICS_DaysStreak.*"},
    {"AirShip.UpdateDay"},
    // Energy comes back with the time since the save.
    {"WALLET.MainEnergy"},
    {"WALLET.LiveOpsIslandEnergy"},
    {"Player.EnergyEarned"},
    {"GameStates.EnergyUpdateTime"},
    // A period that is over starts again when its date is read.
    {"MainEnergyBonus.*.FinishTime"},
    {"MainEnergyBonus.*.IsTaken", "true"},
    {"Shop.*.LastRefreshTime"},
    {"Twisted_Daily.UpdateTime"},
    // A gift that is pushed aside is saved when it has come to rest.
    {"GameStates.RewardObjects.*.X"},
    {"GameStates.RewardObjects.*.Y"},
    // The index of an entity that never came to the board.
    {"GameStates.EntityIndex"},
    // A house initially has its first goods.
    {"GameStates.Entities.*.UnlockedGoods", "[]"},
    {"GameStates.Entities.*.NewGoods", "[]"},
    // Each start records the level at which it began.
    {"Quests.ProgressData.BacktraceData.*"},
    // A pass adds its bonus again at each start.
    {"MainEnergyBonus.MaxEnergyBonusData*"},
    // Rewards that were drawn but not taken are drawn again.
    {"GameStates.Entities.*.Rewards", "\"\""},
};

bool Fits(std::string_view path, std::string_view pattern) {
    const size_t star = pattern.find('*');
    return star == pattern.npos ? path == pattern
                                : path.size() >= pattern.size() - 1 && path.starts_with(pattern.substr(0, star)) &&
                                      path.ends_with(pattern.substr(star + 1));
}

bool IsExempt(std::string_view path, const Json& saved) {
    return std::ranges::any_of(kExempt, [&](const Exemption& exemption) {
        return Fits(path, exemption.Path) && (exemption.Saved.empty() || exemption.Saved == saved.ToText());
    });
}

std::string NameOf(const Json& element, size_t place) {
    const Json* id = nullptr;
    for (std::string_view member : {"ID", "Id", "Key"}) {
        if (!id) id = element.Find(member);
    }
    const Json* index = element.Find("Index");
    std::string name = id && id->IsText() ? id->AsText() : "";
    return name.empty() || index ? Format("{0}[{1}]", name, index ? index->ToText() : ToText(place)) : name;
}

// Converts the list to members by the names of its elements, so that one that is added or removed doesn't change the
// others.
Json::Object ByName(const Json::List& list) {
    Json::Object elements;
    for (size_t i = 0; i < list.size(); ++i) {
        const Json* value = list[i].Find("Key") ? list[i].Find("Value") : nullptr;
        elements[NameOf(list[i], i)] = value ? *value : list[i];
    }
    return elements;
}

std::string Shortened(const Json& value) {
    constexpr size_t kMost = 200;
    std::string text = value.ToText();
    return text.size() <= kMost ? text : text.substr(0, kMost) + "…";
}

// The record of the level, written as if everything were new.
PersistentGameStateData RecordNow(GameRun& run, const std::string& levelId) {
    auto& state = run.Get<GameState>();
    for (const EntityPtr& entity : state.Entities) state.DirtyStates.Add(entity, EntityDirtyState::Add);
    PersistentGameStateData record{.ID = levelId};
    RecordLevel(record, state, run.Get<IEntityCreator>(), run.Get<ITimeService>().CurrentLocal());
    return record;
}

}  // namespace

SaveAudit::SaveAudit(GameRun& run) : _run(run) {
    FrameLoop::Current().On(Phase::Cleanup, [this] {
        ++_frame;
        if (_frame % kFramesPerSections != 0 || !IsAllMarkedSaved()) return;
        CompareSections();
        if (_frame % kFramesPerLevel == 0) CompareLevel();
    });
}

void SaveAudit::Compare() {
    if (!IsAllMarkedSaved()) return;
    CompareSections();
    CompareLevel();
}

bool SaveAudit::IsAllMarkedSaved() const {
    if (!Scenes::Current().Find(kGameScene) || Scenes::Current().Find(kBootScene)) return false;
    const auto& state = _run.Get<GameState>();
    return state.IsInitialized && !state.NeedsSaving() && !_run.Get<ISaveDataRepository>().Data().empty();
}

void SaveAudit::CompareSections() {
    const std::string& text = _run.Get<ISaveDataRepository>().Data();
    if (text != _savedText) {
        _saved = ReadSaveText(text);
        _savedText = text;
    }
    for (ISaveDataProvider& provider : Engine::Current().Project().ResolveAll<ISaveDataProvider>()) {
        if (provider.Key() == GameStateLoader::kKey) continue;
        const std::string now = provider.GetData();
        const std::string* saved = _saved.Find(provider.Key());
        if (saved && *saved == now) continue;
        CompareValues(std::string(provider.Key()), saved ? Json::Parse(*saved) : Json(), Json::Parse(now));
    }
}

void SaveAudit::CompareLevel() {
    const PersistentGameStateData* saved = _run.Get<GameStateLoader>().LevelData();
    if (!saved) return;
    CompareValues("GameStates", Json::Parse(ToJson(*saved)), Json::Parse(ToJson(RecordNow(_run, saved->ID))));
}

void SaveAudit::CompareValues(const std::string& path, const Json& saved, const Json& now) {
    if (saved == now || IsExempt(path, saved)) return;
    if (saved.IsList() && now.IsList()) {
        CompareMembers(path, ByName(saved.AsList()), ByName(now.AsList()));
    } else if (saved.IsObject() && now.IsObject()) {
        CompareMembers(path, saved.AsObject(), now.AsObject());
    } else if (_reported.insert(path).second) {
        LogError(Format("{0} is {1}, but was saved as {2}, and nothing is marked as changed", path, Shortened(now),
                        Shortened(saved)));
    }
}

void SaveAudit::CompareMembers(const std::string& path, const Json::Object& saved, const Json::Object& now) {
    for (const auto& [name, value] : now) {
        const Json* before = saved.Find(name);
        CompareValues(Format("{0}.{1}", path, name), before ? *before : Json(), value);
    }
    for (const auto& [name, value] : saved) {
        if (!now.Contains(name)) CompareValues(Format("{0}.{1}", path, name), value, {});
    }
}
