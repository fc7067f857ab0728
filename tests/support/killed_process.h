#pragma once

#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <functional>

// Runs the work in a separate process, and kills that after this many microseconds. The work must not end by itself.
inline void RunUntilKilled(int microseconds, const std::function<void()>& work) {
    int started[2];
    if (pipe(started) != 0) throw std::runtime_error("can't make a pipe");
    char sign = 0;
    pid_t child = fork();
    if (child < 0) throw std::runtime_error("can't start a process");
    if (child == 0) {
        try {
            if (write(started[1], &sign, 1) == 1) work();
        } catch (...) {
        }
        _exit(1);
    }
    if (read(started[0], &sign, 1) == 1) usleep(microseconds);
    kill(child, SIGKILL);
    int status = 0;
    waitpid(child, &status, 0);
    close(started[0]);
    close(started[1]);
    if (!WIFSIGNALED(status) || WTERMSIG(status) != SIGKILL) throw std::runtime_error("the work ended by itself");
}
