// measure [ROUNDS]: all figures. It runs its parts as processes of their own, which can be started by hand for a
// profile:
//     measure save DATA        measure frames DATA        measure session DATA WIDTH HEIGHT ROUNDS BARE_MIB
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <thread>

#include "engine/strings/format.h"
#include "full_island.h"
#include "session.h"
#include "starts.h"

using namespace engine;

namespace {

int MeasureAll(int rounds) {
    const std::filesystem::path data = std::filesystem::temp_directory_path() / Format("measure-{0}", getpid());
    int failures = 0;
    auto run = [&](const char* part, const std::string& more = {}) {
        failures +=
            std::system(Format("{0} {1} '{2}' {3}", Program("measure"), part, data.string(), more).c_str()) != 0;
    };
    run("save");
    run("frames");
    for (Vector2Int screen : {Vector2Int{540, 960}, {1080, 1920}}) {
        std::printf("At %dx%d\n", screen.X, screen.Y);
        const auto bareMemory = static_cast<int>(MeasureStarts(data, screen));
        run("session", Format("{0} {1} {2} {3}", screen.X, screen.Y, rounds, bareMemory));
        // A growing use of memory shows on the small screen just as well, and there a software driver takes a quarter
        // of the time.
        rounds = std::min(rounds, 4);
    }
    if (double load = 0; getloadavg(&load, 1) == 1)
        std::printf("The machine's load was %.1f on %u cores\n", load, std::thread::hardware_concurrency());
    std::filesystem::remove_all(data);
    return failures;
}

}  // namespace

int main(int argc, char** argv) {
    std::setvbuf(stdout, nullptr, _IOLBF, 0);
    const std::string_view part = argc > 2 ? argv[1] : "";
    auto number = [argv](int index) { return std::atoi(argv[index]); };
    // An even number, so that the player ends at home.
    auto rounds = [&](int index) { return std::max(2, number(index) / 2 * 2); };
    try {
        if (argc <= 2) return MeasureAll(argc == 2 ? rounds(1) : 100);
        if (part == "save") return SaveFullIsland(argv[2]), 0;
        if (part == "frames") return MeasureFrames(argv[2]), 0;
        if (part == "session" && argc == 7)
            return MeasureSession(argv[2], {number(3), number(4)}, rounds(5), number(6)), 0;
        return std::fputs("Usage: measure [ROUNDS]\n", stderr), 2;
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "measure: %s\n", failure.what());
        return 1;
    }
}
