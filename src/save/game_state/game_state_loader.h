#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/container/injected.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/store/i_save_data_provider.h"

namespace game {

class GameClock;
class GameState;
class IEntityCreator;
class ITimeService;
class PlayerDataProvider;

// The section "GameStates". Each save brings the loaded level's record up to date and writes those of all levels.
class GameStateLoader final : public IGameStateLoader, public ISaveDataProvider {
public:
    static constexpr std::string_view kKey = "GameStates";

    GameStateLoader(PlayerDataProvider& player, GameClock& clock, engine::InScene<GameState> state,
                    engine::InScene<IEntityCreator> creator, engine::InScene<ITimeService> time)
        : _player(player), _clock(clock), _state(state), _creator(creator), _time(time) {}

    // Selects the record of the level that the player data names.
    void InitLevel();
    void SetLevel(std::string_view levelID) override;
    PersistentGameStateData* LevelData() const override { return _levelData.get(); }
    PersistentGameStateData* GetLevelData(std::string_view levelID) const override;
    // The level will start from its config again.
    void ClearLevelData(std::string_view levelID);

    std::string_view Key() const override { return kKey; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    using Levels = std::map<std::string, std::shared_ptr<PersistentGameStateData>, std::less<>>;

    void RecordLoadedLevel();
    void GoOnWithoutClock();

    PlayerDataProvider& _player;
    GameClock& _clock;
    engine::InScene<GameState> _state;
    engine::InScene<IEntityCreator> _creator;
    engine::InScene<ITimeService> _time;
    Levels _levels;
    std::string _levelId;
    std::shared_ptr<PersistentGameStateData> _levelData;
};

}  // namespace game
