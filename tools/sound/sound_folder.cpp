/*
 * Builds the sounds of a folder into Ogg clips and renders only what has changed. FolderBuild
 * first hashes the program and the instruments into _common and lists the sounds; then the threads
 * of Run take files from that list. A clip is rendered if the fingerprint in its Ogg file differs
 * from the hash of its source continued from _common. Clips and errors gather in _result, guarded
 * by _mutex. LoadSound reads a single sound instead and lets errors through to its caller.
 */
#include "sound_folder.h"

#include <algorithm>
#include <atomic>
#include <fstream>
#include <mutex>
#include <sstream>
#include <thread>

#include "ogg_file.h"
#include "sound_parser.h"
#include "sound_renderer.h"

namespace game {
namespace {

namespace fs = std::filesystem;

struct SourceText {
    fs::path Path;
    std::string Text;
};

std::string ReadFile(const fs::path& path) {
    std::ifstream file(path, std::ios::binary);
    std::stringstream text;
    text << file.rdbuf();
    // An empty file is no error: it sets the fail bit of `text`, not of `file`.
    if (!file) throw std::runtime_error("can't read " + path.string());
    return text.str();
}

// The files of a folder with this ending, in the order of their names.
std::vector<SourceText> ReadFolder(const fs::path& folder, const char* extension) {
    std::vector<SourceText> files;
    if (!fs::exists(folder)) return files;
    for (const fs::directory_entry& entry : fs::directory_iterator(folder))
        if (entry.path().extension() == extension) files.push_back({entry.path(), ReadFile(entry.path())});
    // A directory is listed in no particular order. Without sorting, the chained hash of the
    // instruments could differ between runs.
    std::ranges::sort(files, {}, &SourceText::Path);
    return files;
}

// FNV-1a. Passing an earlier result as `hash` continues it over several texts, so their order
// matters.
uint64_t Hash(std::string_view text, uint64_t hash) {
    for (unsigned char c : text) hash = (hash ^ c) * 1099511628211u;
    return hash;
}

std::string ToHex(uint64_t value) {
    // 16 digits and the closing zero. Small values are padded, as ReadFingerprint expects this
    // exact width.
    char text[17];
    std::snprintf(text, sizeof text, "%016llx", static_cast<unsigned long long>(value));
    return text;
}

// "Click", "Click_2", "Click_3" …
std::string VariantName(const SourceText& source, size_t variant) {
    std::string name = source.Path.stem().string();
    return variant == 0 ? name : name + "_" + std::to_string(variant + 1);
}

void RemoveOrphans(const fs::path& output, const std::vector<BuiltClip>& clips) {
    for (const fs::directory_entry& entry : fs::directory_iterator(output)) {
        // An Ogg file without a fingerprint didn't come from WriteOgg and is left alone.
        bool isOurs = entry.path().extension() == ".ogg" && !ReadFingerprint(entry.path()).empty();
        if (isOurs && !std::ranges::count(clips, entry.path().stem().string(), &BuiltClip::Name))
            fs::remove(entry.path());
    }
}

class FolderBuild {
public:
    FolderBuild(const fs::path& sources, fs::path output) : _output(std::move(output)) {
        fs::create_directories(_output);
        // Includes the program itself, since a new build of it may produce other sounds.
        static const uint64_t program = Hash(ReadFile("/proc/self/exe"), 14695981039346656037u);
        _common = program;
        for (const SourceText& file : ReadFolder(sources / "instruments", ".instrument")) {
            // The name counts too, since it is the key in _instruments. A change to one instrument
            // makes all clips stale.
            _common = Hash(file.Text, Hash(file.Path.stem().string(), _common));
            Try([&] { _instruments[file.Path.stem().string()] = ParseInstrument(file.Path.string(), file.Text); });
        }
        _files = ReadFolder(sources, ".sound");
        // Starts with the longest texts, which take the most time, so that the threads end at about the same time.
        std::ranges::sort(_files, std::ranges::greater(), [](const SourceText& f) { return f.Text.size(); });
    }

    BuildResult Run() {
        // With a broken instrument the set is incomplete, so no sound is built from it.
        if (!_result.Errors.empty()) return std::move(_result);
        {
            // The threads are joined at the end of this block, so the lines after it can use
            // _result without the lock.
            std::vector<std::jthread> workers;
            // hardware_concurrency may return 0 if the number is unknown; one thread runs then.
            size_t count = std::min<size_t>(4, std::max(1u, std::thread::hardware_concurrency()));
            for (size_t i = 0; i < count; ++i) workers.emplace_back([this] { Work(); });
        }
        // The threads finish in varying order; sorting keeps the report the same from run to run.
        std::ranges::sort(_result.Clips, {}, &BuiltClip::Name);
        std::ranges::sort(_result.Errors);
        // After an error the list lacks the clips of the failed file, and their last good versions
        // would be removed as orphans.
        if (_result.Errors.empty()) RemoveOrphans(_output, _result.Clips);
        return std::move(_result);
    }

private:
    void Work() {
        // The atomic counter gives each index to one thread. With 3 files and 2 threads, 0 to 2
        // are handed out, and 3 and 4 end the loops.
        for (size_t i = _next++; i < _files.size(); i = _next++) Try([&] { Build(_files[i]); });
    }

    void Build(const SourceText& file) {
        SoundSource source = ParseSound(file.Path.string(), file.Text, _instruments);
        // The variants of a file share this fingerprint, so a change to its text renders them all
        // again.
        std::string fingerprint = ToHex(Hash(file.Text, _common));
        for (size_t i = 0; i < source.Variants.size(); ++i) {
            BuiltClip clip{VariantName(file, i)};
            fs::path path = _output / (clip.Name + ".ogg");
            // A missing clip has an empty fingerprint, which never equals the 16 digits.
            clip.WasCurrent = ReadFingerprint(path) == fingerprint;
            if (!clip.WasCurrent) {
                RenderedSound sound = RenderSound(source, source.Variants[i]);
                WriteOgg(path, sound.Frames, fingerprint);
                // Length and peak are known only after rendering, so they stay 0 for a current
                // clip.
                clip.Length = static_cast<double>(sound.Frames.size()) / kSampleRate;
                clip.PressedPeak = sound.PressedPeak;
            }
            // Locked only after the slow work, so that the threads can render side by side.
            std::lock_guard lock(_mutex);
            _result.Clips.push_back(std::move(clip));
        }
    }

    // An error stops only the work on one file, so that one run reports all errors.
    template <class Action>
    void Try(Action action) {
        try {
            action();
        } catch (const std::exception& error) {
            // If the action threw while holding _mutex, its guard has already released it here.
            std::lock_guard lock(_mutex);
            _result.Errors.push_back(error.what());
        }
    }

    fs::path _output;
    std::vector<SourceText> _files;
    InstrumentSet _instruments;
    uint64_t _common = 0;
    std::atomic<size_t> _next = 0;
    std::mutex _mutex;
    BuildResult _result;
};

}  // namespace

SoundSource LoadSound(const fs::path& sources, const std::string& name) {
    InstrumentSet instruments;
    // Without Try, the first broken instrument ends the loading, even if the sound doesn't use it.
    for (const SourceText& file : ReadFolder(sources / "instruments", ".instrument"))
        instruments[file.Path.stem().string()] = ParseInstrument(file.Path.string(), file.Text);
    fs::path path = sources / (name + ".sound");
    return ParseSound(path.string(), ReadFile(path), instruments);
}

BuildResult BuildSounds(const fs::path& sources, const fs::path& output) {
    if (!fs::is_directory(sources)) return {{}, {sources.string() + " is no folder with sounds"}};
    return FolderBuild(sources, output).Run();
}

}  // namespace game
