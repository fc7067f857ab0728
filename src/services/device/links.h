#pragma once

#include <string>

#include "engine/records/describe.h"

namespace engine {
class IShell;
}

namespace game {

enum class StorePlatform { Android, Ios, Other };
ENUM_NAMES(StorePlatform, Android, Ios, Other)

struct LinkSettings {
    StorePlatform Platform{};
    std::string AndroidStore;  // the application's identifier is added
    std::string AppStore;
    std::string TermsOfService;

    RECORD(LinkSettings, Platform, AndroidStore, AppStore, TermsOfService)
};

// Pages outside the game. If a link is empty, the game doesn't offer that page.
class Links {
public:
    Links(const LinkSettings& settings, engine::IShell& shell) : _settings(settings), _shell(shell) {}

    StorePlatform Platform() const { return _settings.Platform; }
    std::string Store() const;
    const std::string& TermsOfService() const { return _settings.TermsOfService; }
    // False when no program on the device can open it.
    bool Open(const std::string& link) const;

private:
    const LinkSettings& _settings;
    engine::IShell& _shell;
};

}  // namespace game
