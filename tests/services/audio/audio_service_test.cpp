/*
 * Plays the whole game and checks which clips sound after map arrivals, merges, taps and restarts.
 * The helpers look through the audio sources of the current scene and match clip names, so a test
 * first advances the game and then counts. Mixer gains and the engine's voices are checked where
 * silence matters rather than a certain clip. The last tests cover an id missing from the sound
 * list and a loop that is started twice.
 */
#include "services/audio/audio_service.h"

#include "engine/audio/audio.h"
#include "engine/audio/audio_source.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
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
    // Looked up on each call, because a restart can replace the scene and a kept reference would
    // then dangle.
    static SoundService& Service() { return *engine::Scenes::Current().FindComponent<SoundService>(); }
    // A gain of 0.01 is -40 dB, so a group that is turned far down but not to exact zero still
    // counts as silent.
    static bool IsAudible(AudioGroup group) { return engine::Audio::Current().Mixer.Gain(group) > 0.01f; }
    // Waits three seconds for a change of music to finish, then joins the names of all music that
    // still has volume. Two themes at once would give one long name and fail the comparison; a
    // source faded to zero is left out.
    std::string Music() {
        Game.Wait(3);
        std::string names;
        for (auto* source : engine::Scenes::Current().AllComponents<engine::AudioSource>()) {
            if (source->IsPlaying() && source->Group == AudioGroup::Music && source->Volume > 0)
                names += source->Clip.Name();
        }
        return names;
    }
    static int Playing(std::string_view clip) {
        return std::ranges::count_if(
            engine::Scenes::Current().AllComponents<engine::AudioSource>(),
            [clip](auto* source) { return source->IsPlaying() && source->Clip.Name() == clip; });
    }
    // Writes a changed copy of a shipped sound list and restarts so that it is read. The check for
    // the text matters because a replacement that finds nothing would leave the list as it was.
    void RestartWithSoundList(const std::string& path, std::string_view text, std::string_view replacement) {
        std::string list = engine::Resources::Current().Read(path, ".xml").value();
        ASSERT_TRUE(engine::Contains(list, text));
        Content.Write(path + ".xml", engine::Replaced(list, text, replacement));
        Game.Restart();
    }
    // Announces a level without travelling there. The saved level id is swapped while the event
    // runs, so that listeners reading the save see the same level as the event, and is put back
    // afterwards.
    void ArriveOn(std::string_view levelId) {
        std::string& current = Get<MapLevelDataProvider>().Data->LevelId;
        std::string real = std::exchange(current, levelId);
        Get<IEventProvider>().Trigger<LevelLoadedEvent>(current);
        current = real;
    }
};

TEST_F(GameSounds, TheMusicChangesWithTheMapAndInThePlayersEvening) {
    // Moves the clock by the difference to the current local hour: from 10 to 21 it goes forward
    // by 11 hours.
    auto atHour = [this](int hour) { Game.Clock.Move(engine::TimeSpan::FromHours(hour - engine::LocalNow().Hour())); };
    atHour(10);
    ArriveOn(Constants::kZooMap);
    EXPECT_EQ(Music(), "ZooTheme");
    ArriveOn(Constants::kMainMap);
    EXPECT_EQ(Music(), "MainTheme");
    atHour(21);
    ArriveOn(Constants::kMainMap);
    EXPECT_EQ(Music(), "EveningTheme");
    // The evening theme belongs to the main map; at the same hour the zoo keeps its own.
    ArriveOn(Constants::kZooMap);
    EXPECT_EQ(Music(), "ZooTheme");
}

TEST_F(GameSounds, AMergeTellsHowFarItsChainHasCome) {
    const std::pair<const char*, const char*> steps[] = {{"berry_1", "MergeCommon"}, {"berry_3", "MergeCommon_3"}};
    for (auto [item, clip] : steps) {
        ClearBoard(Game);
        // Four items form a block and the fifth lies apart, so that dragging it onto the block
        // makes a merge of five.
        for (engine::Vector2Int cell : {engine::Vector2Int{4, 4}, {4, 5}, {5, 4}, {5, 5}, {7, 7}})
            PutEntity(Game, cell, item);
        Game.Frames(2);
        Player.DragCell({7, 7}, {4, 5});
        Game.Frames(2);
        // The common sound has two variants and either may be chosen, so their counts are added.
        // For berry_3 the names are MergeCommon_3 and MergeCommonB_3, with MergeFive_3 played
        // beside them.
        const std::string other = engine::Replaced(clip, "Common", "CommonB");
        EXPECT_EQ(Playing(clip) + Playing(other), 1) << item;
        EXPECT_EQ(Playing(engine::Replaced(clip, "Common", "Five")), 1) << item;
        // Lets the sounds of this round end before the next round counts.
        Game.Wait(3);
    }
}

TEST_F(GameSounds, ATapOnTheFogIsHeard) {
    EXPECT_EQ(Playing("Notice"), 0);
    Player.TapCell({11, 6});
    Game.Frames(2);
    EXPECT_EQ(Playing("Notice"), 1);
}

TEST_F(GameSounds, TheSeaIsHeardFromTheStartAndGoesOn) {
    EXPECT_EQ(Playing("SeaAmbience"), 1);
    Game.Wait(90);
    // Still exactly one: the ambience has neither run out nor been started a second time.
    EXPECT_EQ(Playing("SeaAmbience"), 1);
}

TEST_F(GameSounds, NothingIsHeardWhileTheWindowIsMinimised) {
    engine::Audio& audio = engine::Audio::Current();
    engine::Device::Current().PauseChanged(true);
    EXPECT_TRUE(audio.Voices().empty());
    engine::Device::Current().PauseChanged(false);
    EXPECT_FALSE(audio.Voices().empty());
}

TEST_F(GameSounds, SwitchesAndVolumesSurviveARestart) {
    EXPECT_TRUE(IsAudible(AudioGroup::Music) && IsAudible(AudioGroup::Sound));
    // The saved switch and the audible state are set separately: the first round of the loop
    // checks the running game, the second what a restart makes of the save.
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

TEST_F(GameSounds, AMissingSoundIsReportedAndTheMergeGoesOn) {
    // The merge still asks for MergeSoftChain, but the list no longer has that id.
    RestartWithSoundList("templates/Sound/Sounds", R"(Id="MergeSoftChain")", R"(Id="Misspelt")");
    Player.DragCell({7, 5}, {7, 6});
    Game.Wait(1);
    EXPECT_EQ(std::exchange(Game.Errors, {}),
              std::vector<std::string>{"Event [MergeSoftChain] not found in event list."});
    Game.Restart();
    EXPECT_EQ(EntityIdAt(Game, {7, 6}), "Soft_2");
}

TEST_F(GameSounds, ALoopThatIsStartedTwiceEndsWithOneStop) {
    for (int start = 0; start < 2; ++start) {
        Get<AudioService>().PlayDovoredoVaruMachineStart();
        Game.Wait(0.5f);
        // The second start must not add a second source, or a single stop would leave one running.
        EXPECT_EQ(Playing("BL_spin_progress"), 1);
    }
    Get<AudioService>().PlayDovoredoVaruMachineStop();
    Game.Wait(0.5f);
    EXPECT_EQ(Playing("BL_spin_progress"), 0);
}

}  // namespace
}  // namespace game
