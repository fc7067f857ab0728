#include "engine/device/shell.h"

#include <SDL.h>

#include <memory>

#include "engine/log/log.h"

namespace engine {

bool DesktopShell::OpenLink(const std::string& url) {
    bool isOpened = SDL_OpenURL(url.c_str()) == 0;
    if (!isOpened) LogWarning("Can't open " + url + ": " + SDL_GetError());
    return isOpened;
}

std::string DesktopShell::Clipboard() const {
    std::unique_ptr<char, void (*)(void*)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

void DesktopShell::SetClipboard(const std::string& text) {
    if (SDL_SetClipboardText(text.c_str()) != 0) LogWarning(std::string("Can't use the clipboard: ") + SDL_GetError());
}

}  // namespace engine
