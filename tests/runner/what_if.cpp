/*
 * Plays on from the present state of the game in a forked process and gets the result back through
 * a pipe, as JSON. The constructor doesn't wait for the child, so several can run at once; Answer
 * blocks until the child is done.
 */
#include "runner/what_if.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <stdexcept>

#include "engine/files/data_folder.h"
#include "support/game/game_run.h"
#include "support/temporary_folder.h"

using namespace engine;

namespace {

constexpr unsigned kPatience = 3600;  // seconds until a child is killed that hangs

std::string Play(GameRun& run, const std::function<Json()>& played) {
    // Keeps the child's saves apart from the parent's. The folder is cleared up when this function
    // returns, since _exit later runs no destructors.
    const TemporaryFolder saves;
    run.Get<DataFolder>() = DataFolder(saves.Path());
    try {
        return Json(Json::Object{{"found", played()}}).ToText();
    } catch (const std::exception& failure) {
        return Json(Json::Object{{"failure", failure.what()}}).ToText();
    }
}

void Send(int handle, std::string_view text) {
    while (!text.empty()) {
        const ssize_t sent = write(handle, text.data(), text.size());
        if (sent <= 0) return;
        text.remove_prefix(static_cast<size_t>(sent));
    }
}

}  // namespace

WhatIf::WhatIf(GameRun& run, const std::function<Json()>& played) {
    int ends[2];
    if (pipe(ends) != 0) throw std::runtime_error("can't make a pipe");
    std::fflush(nullptr);
    _process = fork();
    if (_process < 0) throw std::runtime_error("can't start a process");
    if (_process == 0) {
        alarm(kPatience);
        Send(ends[1], Play(run, played));
        _exit(0);
    }
    // While the parent held this end open, its read would never come to an end.
    close(ends[1]);
    _answer = ends[0];
}

WhatIf::~WhatIf() {
    // Closed before the wait, so that a child still writing a long answer fails and ends instead
    // of blocking both.
    close(_answer);
    waitpid(_process, nullptr, 0);
}

// Can be called once: it empties the pipe, and a second call would find no text and throw.
Json WhatIf::Answer() {
    std::string text;
    char piece[4096];
    for (ssize_t size; (size = read(_answer, piece, sizeof piece)) > 0;) text.append(piece, static_cast<size_t>(size));
    if (text.empty()) throw std::runtime_error("a game that was played on aside has crashed, or hangs");
    const Json answer = Json::Parse(text);
    if (const Json* failure = answer.Find("failure")) throw std::runtime_error(failure->AsText());
    return answer.At("found");
}
