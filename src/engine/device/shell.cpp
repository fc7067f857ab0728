/*
 * Connects the game to the desktop: links go to xdg-open in a child process, the clipboard goes
 * through SDL.
 */
#include "engine/device/shell.h"

#include <SDL.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstring>
#include <memory>

#include "engine/log/log.h"

namespace engine {

// SDL_OpenURL can't tell whether anything has opened it.
bool DesktopShell::OpenLink(const std::string& url) {
    constexpr int kPatienceMs = 500, kStepMs = 10;
    std::string program = "xdg-open", argument = url;
    // The link is one argument and passes through no shell, so "&" or a space in it has no special
    // meaning.
    char* const arguments[] = {program.data(), argument.data(), nullptr};
    pid_t child = 0;
    if (int error = posix_spawnp(&child, program.c_str(), nullptr, nullptr, arguments, environ)) {
        LogWarning("Can't open " + url + ": " + program + ": " + std::strerror(error));
        return false;
    }
    // If the program is still running then, it has opened the link.
    int status = 0;
    // waitpid returns 0 while the child runs. The calling thread is blocked for at most 50 steps
    // of 10 milliseconds, and status stays 0 if the time runs out.
    for (int waited = 0; waitpid(child, &status, WNOHANG) == 0 && waited < kPatienceMs; waited += kStepMs)
        SDL_Delay(kStepMs);
    if (status != 0) LogWarning("Can't open " + url + ": no program does");
    return status == 0;
}

std::string DesktopShell::Clipboard() const {
    std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
    // The text is copied into the result before SDL_free releases it.
    return text ? text.get() : "";
}

void DesktopShell::SetClipboard(const std::string& text) {
    if (SDL_SetClipboardText(text.c_str()) != 0) LogWarning(std::string("Can't use the clipboard: ") + SDL_GetError());
}

}  // namespace engine
