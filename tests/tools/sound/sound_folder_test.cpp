/*
 * Runs BuildSounds over a small folder of sound sources in the system's temporary directory and
 * checks which clips are made again, which are deleted and how bad sources are reported. Each test
 * starts from one shared instrument and two sounds. All builds of a test read the same input
 * folder and write to the same output folder, so a later build meets the clips that an earlier one
 * left. The tests edit or delete a source between two builds and then look at the result or the
 * files.
 */
#include "sound_folder.h"

#include <unistd.h>

#include <algorithm>
#include <fstream>
#include <sstream>

using namespace game;
namespace fs = std::filesystem;

namespace {

class SoundFolder : public testing::Test {
protected:
    SoundFolder() {
        fs::remove_all(_root);
        fs::create_directories(_root / "in/instruments");
        Write("in/instruments/tone.instrument", "layer sine decay=0.1");
        Write("in/Click.sound", "variants 2\nplay tone C5:.1");
        Write("in/Clack.sound", "instrument own\nlayer noise decay=0.05\nplay own x:.1");
    }
    ~SoundFolder() override { fs::remove_all(_root); }

    // The temporary stream closes at the end of the statement, so the text is on disk before the
    // next Build; an existing file is replaced.
    void Write(const char* name, const char* text) { std::ofstream(_root / name) << text; }
    std::string Read(const char* name) {
        std::stringstream text;
        text << std::ifstream(_root / name, std::ios::binary).rdbuf();
        return text.str();
    }
    BuildResult Build() { return BuildSounds(_root / "in", _root / "out"); }
    static long CountCurrent(const BuildResult& result) {
        return std::ranges::count(result.Clips, true, &BuiltClip::WasCurrent);
    }

    // The process id keeps test processes that run at the same time out of each other's folders.
    fs::path _root = fs::temp_directory_path() / ("sound_folder_" + std::to_string(::getpid()));
};

}  // namespace

TEST_F(SoundFolder, BuildsWhatChangedAndTheSameBytesEachTime) {
    BuildResult first = Build();
    EXPECT_TRUE(first.Errors.empty());
    ASSERT_EQ(first.Clips.size(), 3u);  // Clack, Click, Click_2
    std::string click = Read("out/Click.ogg");
    EXPECT_EQ(click.substr(0, 4), "OggS");
    EXPECT_NE(click, Read("out/Click_2.ogg"));

    EXPECT_EQ(CountCurrent(Build()), 3);

    Write("in/Click.sound", "play tone D5:.1");
    // Click has changed and has one variant left, so of the two clips only Clack is still current.
    EXPECT_EQ(CountCurrent(Build()), 1);
    EXPECT_FALSE(fs::exists(_root / "out/Click_2.ogg")) << "a variant that is gone leaves no clip behind";

    Write("in/Click.sound", "variants 2\nplay tone C5:.1");
    Build();
    EXPECT_EQ(Read("out/Click.ogg"), click);

    // Clack plays its own instrument, yet it is rebuilt too: a change to a shared instrument makes
    // every clip stale.
    Write("in/instruments/tone.instrument", "layer sine decay=0.2");
    EXPECT_EQ(CountCurrent(Build()), 0);
}

TEST_F(SoundFolder, RemovesOnlyItsOwnClips) {
    Build();
    Write("out/Foreign.ogg", "somebody else's");
    fs::remove(_root / "in/Clack.sound");
    Build();
    EXPECT_FALSE(fs::exists(_root / "out/Clack.ogg"));
    EXPECT_TRUE(fs::exists(_root / "out/Foreign.ogg"));
}

TEST_F(SoundFolder, ReportsAllErrorsAndStillBuildsTheRest) {
    Write("in/Bad.sound", "play tone");
    Write("in/Worse.sound", "play nobody C5");
    BuildResult result = Build();
    EXPECT_EQ(result.Errors.size(), 2u);
    EXPECT_EQ(result.Clips.size(), 3u);
}
