// measure [FIGURE] [ROUNDS]: one of the figures, or all. It runs its parts as processes of their own, which can be
// started by hand for a profile:
//     measure part save DATA
//     measure part frames DATA
//     measure part session DATA WIDTH HEIGHT ROUNDS BARE_MIB [FIGURE]
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <thread>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "full_island.h"
#include "session.h"
#include "starts.h"

using namespace engine;

namespace {

constexpr std::string_view kFigures[] = {"start", "frames", "windows", "travel", "memory"};

// Without a figure, all of them.
int Measure(const std::string& figure, int rounds) {
    const std::filesystem::path data = std::filesystem::temp_directory_path() / Format("measure-{0}", getpid());
    int failures = 0;
    auto run = [&](const char* part, const std::string& more = {}) {
        const std::string command = Format("{0} part {1} '{2}' {3}", Program("measure"), part, data.string(), more);
        failures += std::system(command.c_str()) != 0;
    };
    auto wants = [&](std::string_view name) { return figure.empty() || figure == name; };
    run("save");
    if (wants("frames")) run("frames");
    for (Vector2Int screen : {Vector2Int{540, 960}, {1080, 1920}}) {
        if (figure == "frames") break;
        std::printf("At %dx%d\n", screen.X, screen.Y);
        const int bareMemory = wants("start") || wants("memory") ? static_cast<int>(MeasureStarts(data, screen)) : 0;
        if (figure != "start")
            run("session", Format("{0} {1} {2} {3} {4}", screen.X, screen.Y, rounds, bareMemory, figure));
        // A growing use of memory shows on the small screen just as well, and there a software driver takes a quarter
        // of the time.
        rounds = std::min(rounds, 4);
    }
    if (double load = 0; getloadavg(&load, 1) == 1)
        std::printf("The machine's load was %.1f on %u cores\n", load, std::thread::hardware_concurrency());
    std::filesystem::remove_all(data);
    return failures;
}

int MeasurePart(const std::vector<std::string>& words) {
    auto number = [&words](size_t index) { return ParseNumber<int>(words.at(index)).value(); };
    const std::string& part = words.at(1);
    if (part == "save") SaveFullIsland(words.at(2));
    if (part == "frames") MeasureFrames(words.at(2));
    if (part == "session")
        MeasureSession(words.at(2), {number(3), number(4)}, number(5), number(6), words.size() > 7 ? words[7] : "");
    return 0;
}

}  // namespace

int main(int argc, char** argv) {
    std::setvbuf(stdout, nullptr, _IOLBF, 0);
    const std::vector<std::string> words(argv + 1, argv + argc);
    try {
        if (!words.empty() && words[0] == "part") return MeasurePart(words);
        std::string figure;
        int rounds = 100;
        for (const std::string& word : words) {
            if (std::ranges::count(kFigures, word) > 0) {
                figure = word;
            } else if (std::optional<int> number = ParseNumber<int>(word)) {
                // An even number, so that the player ends at home.
                rounds = std::max(2, *number / 2 * 2);
            } else {
                return std::fputs("usage: measure [start|frames|windows|travel|memory] [ROUNDS]\n", stderr), 2;
            }
        }
        return Measure(figure, rounds);
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "measure: %s\n", failure.what());
        return 1;
    }
}
