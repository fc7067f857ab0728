/*
 * Measures how long the game and a bare window each take from launch until they print "shown", and
 * prints both side by side. MeasureStarts runs the two shell commands in turn, and TimeStart
 * launches each one with its output on a pipe, stops the clock at the "shown" line and then waits
 * for the program to end. The times are medians over the rounds, while the memory figures come
 * from the last round.
 */
#include "starts.h"

#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <stdexcept>

#include "engine/strings/format.h"
#include "meter.h"

using namespace engine;

namespace {

struct Start {
    Cost Time;
    double PeakMemory;
};

// Both programs print "shown" and their processor time when their frame is on the screen.
Start TimeStart(const std::string& command) {
    int line[2];
    if (pipe(line) != 0) throw std::runtime_error("can't make a pipe");
    FILE* output = fdopen(line[0], "r");
    // Set inside the lambda below and needed after it, to wait for this very process.
    pid_t child = 0;
    long processor = -1;
    Cost time = CostOf([&] {
        // vfork suspends the parent and shares its memory until the child calls exec or _exit, so
        // the child may do nothing else here.
        if ((child = vfork()) == 0) {
            dup2(line[1], STDOUT_FILENO);
            execl("/bin/sh", "sh", "-c", command.c_str(), nullptr);
            _exit(1);
        }
        // Without this the pipe would stay open after the child's end, and a program that shows
        // nothing would block the reads forever.
        close(line[1]);
        for (char text[512]; std::fgets(text, sizeof text, output) && std::sscanf(text, "shown %ld", &processor) != 1;)
            continue;
    });
    while (std::fgetc(output) != EOF) continue;
    std::fclose(output);
    rusage usage{};
    // wait4 reports the usage of this one child, and ru_maxrss is in KiB: 2048 gives 2 MiB.
    wait4(child, nullptr, 0, &usage);
    if (processor < 0) throw std::runtime_error("this showed nothing: " + command);
    return {{time.Wall, static_cast<double>(processor)}, static_cast<double>(usage.ru_maxrss) / 1024};
}

}  // namespace

std::string Program(const std::string& name) {
    return Format("'{0}'", (std::filesystem::read_symlink("/proc/self/exe").parent_path() / name).string());
}

double MeasureStarts(const std::filesystem::path& data, Vector2Int screen) {
    constexpr int kStarts = 9;
    // With exec the program takes the place of the shell, so that the process waited for is the
    // program itself.
    const std::string bare = Format("exec {0} {1} {2}", Program("bare_window"), screen.X, screen.Y);
    const std::string real = Format("exec {0} --until-playable --size {1}x{2} --data '{3}' 2>/dev/null",
                                    Program("merge_islands"), screen.X, screen.Y, data.string());
    std::vector<Cost> floors, starts;
    Start floor{}, start{};
    for (int i = 0; i < kStarts; ++i) {
        floors.push_back((floor = TimeStart(bare)).Time);
        starts.push_back((start = TimeStart(real)).Time);
    }
    const Cost low = Median(floors), ours = Median(starts);
    std::printf("  start to the first frame that takes a touch (goal: at most twice the bare window), median of %d\n",
                kStarts);
    std::printf("    bare window %4.0f ms (processor, all threads %4.0f), %3.0f MiB\n", low.Wall, low.Processor,
                floor.PeakMemory);
    std::printf("    the game    %4.0f ms (processor, all threads %4.0f), %3.0f MiB: %.2f times (%.2f)\n", ours.Wall,
                ours.Processor, start.PeakMemory, ours.Wall / low.Wall, ours.Processor / low.Processor);
    return floor.PeakMemory;
}
