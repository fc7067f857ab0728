#include "services/audio/audio_service.h"

#include "engine/audio/audio.h"
#include "engine/audio/audio_source.h"
#include "engine/scene/scenes.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/settings_data.h"
#include "services/audio/player/sound_service.h"
#include "support/game_fixture.h"

namespace game {
namespace {

using engine::AudioGroup;

class GameSounds : public GameTest {
protected:
    static SoundService& Service() { return *engine::Scenes::Current().FindComponent<SoundService>(); }
    static bool IsAudible(AudioGroup group) { return engine::Audio::Current().Mixer.Gain(group) > 0.01f; }
    std::string Music() {
        Game.Wait(3);
        std::string names;
        for (auto* source : engine::Scenes::Current().AllComponents<engine::AudioSource>()) {
            if (source->IsPlaying() && source->Group == AudioGroup::Music && source->Volume > 0)
                names += source->Clip.Name();
        }
        return names;
    }
    void ArriveOn(std::string_view levelId) {
        std::string& current = Get<MapLevelDataProvider>().Data->LevelId;
        std::string real = std::exchange(current, levelId);
        Get<IEventProvider>().Trigger<LevelLoadedEvent>(current);
        current = real;
    }
};

TEST_F(GameSounds, TheMusicChangesWithTheMap) {
    EXPECT_EQ(Music(), "MainTheme");
    // The zoo has no music yet.
    ArriveOn(Constants::kZooMap);
    EXPECT_EQ(Music(), "");
    ArriveOn(Constants::kMainMap);
    EXPECT_EQ(Music(), "MainTheme");
}

TEST_F(GameSounds, SwitchesAndVolumesSurviveARestart) {
    EXPECT_TRUE(IsAudible(AudioGroup::Music) && IsAudible(AudioGroup::Sound));
    Get<SettingsDataProvider>().Data->IsMusicOn = false;
    Get<AudioService>().SetMusicEnabled(false);
    Service().SetMasterVolume(0.7f);
    Game.Frames(2);
    for (int start = 0; start < 2; ++start) {
        EXPECT_FALSE(IsAudible(AudioGroup::Music));
        EXPECT_TRUE(IsAudible(AudioGroup::Sound));
        EXPECT_FLOAT_EQ(Service().MasterVolume(), 0.7f);
        Game.Restart();
    }
}

}  // namespace
}  // namespace game
