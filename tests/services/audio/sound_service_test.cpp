/*
 * Tests the sound service on the bare engine, without a game around it. The fixture writes a small
 * sound list, binds the options and a counting save processor, and builds the service from a
 * template. Tests play events by id, step the time by hand and then look at handlers, clips and
 * the volumes of playing sources. Time has to be stepped because fades, the ends of clips and the
 * limit on quick repeats depend on it.
 */
#include "services/audio/player/sound_service.h"

#include "engine/audio/audio.h"
#include "engine/audio/audio_source.h"
#include "engine/scene/template.h"
#include "framework/commands/i_command_save_processor.h"
#include "save/sections/sound_options.h"
#include "support/engine_fixture.h"

using namespace engine;
using namespace game;

namespace {

// Counts the requested saves and finishes each at once, so a test can compare the number right
// after the call.
struct CountedSaves : ICommandSaveProcessor {
    int Count = 0;
    Task<> SaveAsync() override { return ++Count, DoneTask(); }
};

}  // namespace

class Sounds : public EngineTest {
protected:
    Sounds() {
        // "steps" divides its four clips into two sets of two. "main" and "other" share one looped
        // clip and differ in volume, which is how the tests tell them apart: 0.8 is main and 0.5
        // is other.
        Content.Write("templates/sounds.xml", R"(
            <Object><SoundService _clips="." _smoothlySetSpeed="2"/><AudioClips><_sounds>
                <Sound Id="click" Clips="EntityClick"/>
                <Sound Id="long" Clips="AreaUnlock"/>
                <Sound Id="takes" Clips="EntityClick; EntityClick_2; EntityClick_3"/>
                <Sound Id="steps" Sets="2" Clips="EntityClick; EntityClick_2; EntityMovingStart; EntityMovingStart_2"/>
                <Sound Id="main" Clips="AreaUnlock" Loop="true" Volume="0.8" Mixer="Music"/>
                <Sound Id="other" Clips="AreaUnlock" Loop="true" Volume="0.5" Mixer="Music"/>
            </_sounds></AudioClips></Object>)");
        // Both bindings must be there before the copy below, which gets its dependencies from this
        // injector.
        Engine.Project().BindInstance(Options);
        Engine.Project().BindInstance(Saves).As<ICommandSaveProcessor>();
        Service = &TemplateRef("sounds")->CopyAs<SoundService>({.Injector = &Engine.Project()});
        Loop.RunFrame(0);
    }

    Object& Authored(const std::string& components) {
        // A new number for each call keeps the templates of one test apart: thing1, thing2 and so
        // on.
        std::string name = "thing" + std::to_string(++_things);
        Content.Write("templates/" + name + ".xml", "<Object>" + components + "</Object>");
        return TemplateRef(name)->Copy();
    }
    // The volumes of all playing sounds, the loudest first.
    std::vector<float> Heard() {
        // Each call lets one second pass, so short clips and fades are over before the volumes are
        // read. Some tests count on this second.
        Loop.RunFor(1);
        std::vector<float> volumes;
        for (AudioSource* source : Scenes::Current().AllComponents<AudioSource>()) {
            if (source->IsPlaying()) volumes.push_back(source->Volume);
        }
        std::ranges::sort(volumes, std::greater());
        return volumes;
    }

    SoundOptionsProvider Options;
    CountedSaves Saves;
    SoundService* Service;

private:
    int _things = 0;
};

TEST_F(Sounds, SlidersBecomeDecibelsBelowTheMixersOwnLevel) {
    // A slider above 1 has the same effect as 1, here -4 dB, and 0 gives -80 dB. The full slider
    // therefore gives the mixer's own level, not 0 dB.
    const std::pair<float, float> cases[] = {{1, -4}, {3, -4}, {0.1f, -19.2f}, {0, -80}};
    for (auto [slider, expected] : cases) {
        Service->SetMusicVolume(slider);
        float decibels = 0;
        Audio::Current().Mixer.GetVolume("Music", decibels);
        EXPECT_NEAR(decibels, expected, 0.01f);
    }
    // Four changes without AutoSave have saved nothing; with it, one change makes one save. The
    // options keep the slider's value, not the decibels.
    EXPECT_EQ(Saves.Count, 0);
    Service->AutoSave = true;
    Service->SetSoundVolume(0.25f);
    EXPECT_EQ(Saves.Count, 1);
    EXPECT_EQ(Options.Options().Sound, 0.25f);
}

TEST_F(Sounds, AFinishedSoundGivesItsSourceAwayAndLosesItsHoldOnIt) {
    AudioHandlerPtr first = Service->PlayEvent("click");
    AudioSource* source = first->AudioSource.Get();
    Loop.RunFor(1);
    AudioHandlerPtr second = Service->PlayEvent("long");
    // The click has ended, so its source is free and the next sound takes it over.
    EXPECT_EQ(second->AudioSource, source);
    // The old handler still exists. Neither its fade to zero nor its release may touch the source,
    // which now plays another sound.
    Service->PlaySmooth(*first, 0, 0);
    first->Release();
    EXPECT_TRUE(second->IsActive());
}

TEST_F(Sounds, AnEventSoundsOnceInAMoment) {
    // The repeats come 0.01 seconds apart and are refused. After the loop and the longer frame
    // about 0.09 seconds have passed since the first start, and the event sounds again. By then
    // and one second later the click is over, so the two sounds left are the first and the last
    // "long".
    for (int i = 0; i < 3; ++i) {
        Service->PlayEvent("long");
        Loop.RunFrame(0.01f);
    }
    AudioHandlerPtr doubled = Service->PlayEvent("long"), other = Service->PlayEvent("click");
    EXPECT_TRUE(other->IsActive());
    // Releasing a refused repeat must not stop the sound that is really playing.
    doubled->Release();
    Loop.RunFrame(0.06f);
    Service->PlayEvent("long");
    EXPECT_EQ(Heard().size(), 2u);
}

TEST_F(Sounds, NoTakeComesTwiceInARowAndEachBelongsToTheSetThatWasAskedFor) {
    std::set<std::string> heard;
    std::string last;
    auto play = [&](const char* event, int set) {
        last = Service->PlayEvent(event, true, EventPlayBehaviour::Random, set)->AudioSource->Clip.Name();
        // Long enough for the same event to be accepted again on the next call.
        Loop.RunFrame(0.06f);
        return last;
    };
    for (int i = 0; i < 40; ++i) {
        // Copied first, because play() overwrites last.
        std::string before = last;
        EXPECT_NE(play("takes", 0), before);
        heard.insert(last);
    }
    // Forty draws make it practically certain that each of the three takes has come up.
    EXPECT_EQ(heard.size(), 3u);
    for (int i = 0; i < 8; ++i) {
        EXPECT_TRUE(play("steps", 0).starts_with("EntityClick"));
        EXPECT_TRUE(play("steps", 1).starts_with("EntityMovingStart"));
        // There is no set 7; the request ends in the second set instead of failing.
        EXPECT_TRUE(play("steps", 7).starts_with("EntityMovingStart"));
    }
}

TEST_F(Sounds, AnUnknownEventIsReportedAndHarmless) {
    Service->PlayMusicEvent("main")->Play(true);
    // Even an unknown id returns something that can be played, and the music already running is
    // left alone.
    Service->PlayMusicEvent("nothing")->Play(true);
    EXPECT_EQ(Log.Take(), "error: Event [nothing] not found in event list.\n");
    EXPECT_EQ(Heard(), std::vector{0.8f});
}

TEST_F(Sounds, TheMainMusicComesBackAfterEveryWindow) {
    Service->PlayMusicEvent("main")->Play(true);
    Object& window = Authored(R"(<MusicAudioComponent eventName="other"/>)");
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(Heard(), std::vector{0.5f});
        window.SetActive(false);
        EXPECT_EQ(Heard(), std::vector{0.8f});
        window.SetActive(true);
    }
    // The main music was heard for one second in each of the two rounds. Had it started from the
    // beginning each time, its position could not be past 1.5 seconds.
    EXPECT_GT(Service->MainMusic->AudioSource->Time(), 1.5f) << "each time it goes on where it was";
    // The level's music begins while a window's music plays: only one of them must be heard, and only once.
    Service->PlayMusicEvent("main")->Play(true);
    // The window is still open here, yet the newly started main music wins. Closing the window
    // afterwards must not start it a second time.
    EXPECT_EQ(Heard(), std::vector{0.8f});
    window.SetActive(false);
    EXPECT_EQ(Heard(), std::vector{0.8f});
}

TEST_F(Sounds, EndedMusicGivesItsSourceAway) {
    for (int travel = 0; travel < 9; ++travel) {
        Service->PlayMusicEvent("main")->Play(true);
        EXPECT_EQ(Heard(), std::vector{0.8f});
    }
    // Nine starts share two sources; without handing them back the number would grow with each
    // start.
    EXPECT_EQ(Scenes::Current().AllComponents<AudioSource>().size(), 2u);
}

TEST_F(Sounds, ABaseMusicThatEndsLateLeavesTheLevelsMusicAlone) {
    Object& title = Authored(R"(<MusicAudioComponent eventName="other" _isBase="true"/>)");
    auto level = Service->PlayMusicEvent("main");
    level->Play(true);
    // The base music ends after the level's music has taken its place, so its end must not clear
    // MainMusic.
    title.Destroy();
    EXPECT_EQ(Service->MainMusic, level);
    EXPECT_EQ(Heard(), std::vector{0.8f});
}

TEST_F(Sounds, AnAmbienceResumesWhenAllThatMuteItHaveEnded) {
    Authored(R"(<AmbienceAudioComponent eventName="main" _tag="sea"/>)");
    Object& cave = Authored(R"(<AmbienceAudioComponent eventName="other" _tag="cave" _tagsToMute="sea"/>)");
    Object& house = Authored(R"(<AmbienceAudioComponent eventName="other" _tag="house" _tagsToMute="sea"/>)");
    // The sea is silent while cave and house play. When the cave ends the house still mutes it, so
    // one 0.5 remains; the sea's 0.8 returns only after both have ended.
    EXPECT_EQ(Heard(), (std::vector{0.5f, 0.5f}));
    cave.SetActive(false);
    EXPECT_EQ(Heard(), std::vector{0.5f});
    house.SetActive(false);
    EXPECT_EQ(Heard(), std::vector{0.8f});
}

TEST_F(Sounds, ComponentsSkipTheFirstTriggerAndLimitTheirSounds) {
    Object& thing = Authored(R"(<OnEnableAudioComponent eventName="long" _dontPlayOnFirstTime="true"/>
                                <PlayCountAudioExtension _maxPlayCount="2"/>)");
    EXPECT_EQ(Heard().size(), 0u);
    for (int i = 0; i < 3; ++i) {
        thing.SetActive(false);
        thing.SetActive(true);
        // Keeps the repeats far enough apart, so that the count of 2 comes from the play limit and
        // not from the limit on quick repeats.
        Loop.RunFrame(0.06f);
    }
    EXPECT_EQ(Heard().size(), 2u);
}
