// scenario FILE|- [--data FOLDER] [--out FOLDER] [--now 2026-01-01T12:00:00Z] [--seed N] [--size 540x960] [--log]
//               [--looks FOLDER]
#include <cstdio>
#include <iostream>
#include <span>

#include "engine/math/vector_text.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
#include "runner/first_lines.h"
#include "runner/scenario.h"
#include "support/temporary_folder.h"

using namespace engine;

namespace {

// What the command line asks for. The first lines of the scenario are then read into Run too,
// before the game is made from it.
struct Call {
    std::filesystem::path File;
    std::filesystem::path Output = "build/shots";
    GameRunOptions Run{
        .HasTutorials = true, .HasQuests = true, .ChecksPositions = true, .ChecksSaves = true, .ChecksPrices = true};
    bool PrintsLog = false;
    std::filesystem::path Looks = {};
};

Call ReadCall(std::span<char*> words) {
    Call call;
    for (size_t i = 0; i < words.size(); ++i) {
        std::string_view word = words[i];
        // Moves on to the next word, so an option eats its value. At the end of the line it gives
        // an empty text, and word still names the option for the message.
        auto value = [&]() -> std::string_view { return ++i < words.size() ? words[i] : ""; };
        bool fits = true;
        if (word == "--data") {
            call.Run.DataFolder = value();
        } else if (word == "--out") {
            call.Output = value();
        } else if (word == "--now") {
            fits = TextForm<DateTime>::Read(call.Run.Now, value());
            if (call.Run.Now.Kind() == DateTimeKind::Local) call.Run.Now = call.Run.Now.ToUtc();
        } else if (word == "--seed") {
            std::optional<uint64_t> seed = ParseNumber<uint64_t>(value());
            fits = seed.has_value();
            call.Run.Seed = seed.value_or(0);
        } else if (word == "--size") {
            // The reader of vectors gets a space between the numbers: "540x960" becomes "540 960".
            fits = TextForm<Vector2Int>::Read(call.Run.ScreenSize, Replaced(value(), "x", " "));
        } else if (word == "--server") {
            call.Run.Server.Address = value();
        } else if (word == "--server-keys") {
            call.Run.Server.Keys = value();
        } else if (word == "--looks") {
            call.Looks = value();
        } else if (word == "--log") {
            call.PrintsLog = true;
        } else {
            // Only one file may be named, so a second one is refused, as is an unknown option. A
            // single "-" passes, as it doesn't begin with two dashes.
            fits = call.File.empty() && !word.starts_with("--");
            call.File = word;
        }
        if (!fits) throw std::runtime_error(Format("can't use {0}; tests/scenarios/README.md lists the options", word));
    }
    if (call.File.empty()) throw std::runtime_error("name a scenario: tools/scenario FILE");
    return call;
}

/** Plays each step when it is typed; the game stands still meanwhile. One that fails is told, and ends nothing. */
int PlayTyped(Call call) {
    std::string line;
    // The loop ends with the first line that isn't an option; it is already in line, so the loop
    // below plays before it reads.
    while (std::getline(std::cin, line) && ReadFirstLine(line, call.Run)) {
    }
    GameRun run(call.Run);
    SetLogToConsole(call.PrintsLog);
    run.Load();
    Scenario scenario(run, call.Output);
    do {
        std::string fault;
        try {
            scenario.Play(line);
        } catch (const std::exception& failure) {
            fault = failure.what();
        }
        std::printf("%s %s: %s\n", Format("{0}", UtcNow()).c_str(), line.c_str(),
                    fault.empty() ? "done" : fault.c_str());
        // Whoever types through a pipe waits for this answer, which could otherwise stay in the
        // buffer.
        std::fflush(stdout);
    } while (std::getline(std::cin, line));
    return 0;
}

int Play(Call call) {
    // Must outlive the run, whose files lie in it when no data folder is given; that also holds
    // for PlayTyped, which is called from here.
    TemporaryFolder newGame;
    if (call.Run.DataFolder.empty()) call.Run.DataFolder = newGame.Path();
    // Nothing is drawn until a picture is asked for.
    call.Run.Output = Display::Hidden;
    if (call.File == "-") return PlayTyped(std::move(call));
    std::optional<std::string> text = ReadFile(call.File);
    if (!text) throw std::runtime_error("there is no file " + call.File.string());
    std::vector<std::string> lines = Split(*text, '\n');
    // Only the leading lines are read as options, as the run is made from them; the steps begin
    // after them.
    size_t firstStep = 0;
    while (firstStep < lines.size() && ReadFirstLine(lines[firstStep], call.Run)) ++firstStep;

    GameRun run(call.Run);
    SetLogToConsole(call.PrintsLog);
    run.Load();
    Scenario scenario(run, call.Output);
    if (!call.Looks.empty()) scenario.AllLooks = std::make_unique<Looks>(call.Looks);
    for (size_t i = firstStep; i < lines.size(); ++i) {
        try {
            scenario.Play(lines[i]);
        } catch (const std::exception& failure) {
            // i counts from the start of the file, so i + 1 is the line an editor shows. The first
            // failure ends the run.
            std::fprintf(stderr, "%s:%zu: %s: %s\n", call.File.c_str(), i + 1, lines[i].c_str(), failure.what());
            return 1;
        }
    }
    std::printf("%s: every step held\n", call.File.c_str());
    return 0;
}

}  // namespace

int main(int argc, char** argv) {
    // Returns 0 when every step held or the typed input ended, 1 for a failed step of a file, and
    // 2 for a failure outside the steps.
    try {
        return Play(ReadCall({argv + 1, argv + argc}));
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "scenario: %s\n", failure.what());
        return 2;
    }
}
