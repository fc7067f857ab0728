/*
 * Keeps one record for each saved level and turns them into the text of a save section and back.
 * _levelData shares the loaded level's record with the map _levels, so changes through either
 * reach the next save. GetData first updates that record from the scene. SetData replaces the
 * whole map, after which InitLevel or SetLevel has to select the record again.
 */
#include "save/game_state/game_state_loader.h"

#include <optional>

#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "save/game_state/mend_future_times.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/game_state/record_level.h"
#include "save/sections/player_data.h"
#include "save/timers/game_clock.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

void GameStateLoader::InitLevel() {
    _levelId = _player.Data->MapLevelId;
    auto found = _levels.find(_levelId);
    _levelData = found != _levels.end() ? found->second : nullptr;
}

void GameStateLoader::SetLevel(std::string_view levelID) {
    if (GameState* state = _state.Get()) {
        state->Clear();
    } else {
        // The record is still selected without a game state. The ID serves only this message, as
        // InitLevel takes the level from the player data.
        LogError(Format("Game state is null while setting level {0}.", levelID));
    }
    InitLevel();
}

PersistentGameStateData* GameStateLoader::GetLevelData(std::string_view levelID) const {
    auto found = _levels.find(levelID);
    return found != _levels.end() ? found->second.get() : nullptr;
}

void GameStateLoader::ClearLevelData(std::string_view levelID) { _levels.erase(std::string(levelID)); }

void GameStateLoader::RecordLoadedLevel() {
    GameState* state = _state.Get();
    IEntityCreator* creator = _creator.Get();
    ITimeService* time = _time.Get();
    if (!state || !creator || !time) throw std::logic_error("The levels can't be saved without the game scene.");

    // A level that is saved for the first time has no record yet; it joins the map below, once its
    // ID is known.
    if (!_levelData) _levelData = std::make_shared<PersistentGameStateData>();
    RecordLevel(*_levelData, *state, *creator, time->CurrentLocal());
    if (_levelId.empty()) _levelId = _player.Data->MapLevelId;
    _levelData->ID = _levelId;
    _levels[_levelId] = _levelData;
}

std::string GameStateLoader::GetData() {
    RecordLoadedLevel();
    JsonWriter writer;
    writer.BeginList();
    for (const auto& [id, level] : _levels) WriteJson(writer, DescriptionOf<PersistentGameStateData>(), level.get());
    writer.EndList();
    return writer.Take();
}

void GameStateLoader::SetData(std::string_view jsonData) {
    auto records = FromJson<std::optional<PersistentGameStates>>(jsonData);
    if (!records) return;
    // The levels are gathered aside, so an error in any record leaves the present ones untouched.
    Levels levels;
    for (PersistentGameStateData& record : *records) {
        if (record.ID.empty()) throw DataError({}, "A saved level has no ID.");
        auto& level = levels[record.ID];
        if (level) throw DataError({}, Format("The level {0} is saved twice.", record.ID));
        level = std::make_shared<PersistentGameStateData>(std::move(record));
    }
    _levels = std::move(levels);
    // The clock's own saved data has to be loaded before this section, or its time would be taken
    // from a level instead.
    if (!_clock.IsLoaded()) GoOnWithoutClock();
}

// A save from before GameClock continues at the time of the level that was played last.
void GameStateLoader::GoOnWithoutClock() {
    auto last = _player.Data ? _levels.find(_player.Data->MapLevelId) : _levels.end();
    if (last != _levels.end()) _clock.ContinueFrom(DateTime(last->second->Tick, DateTimeKind::Utc));
    // The clock is set first, because its time is the limit for the start times.
    for (auto& [id, level] : _levels) MendFutureTimes(*level, _clock.Now());
}

}  // namespace game
