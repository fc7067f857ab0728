#pragma once

#include <optional>
#include <string>

#include "features/buildings/decorating/i_character_looks.h"
#include "features/buildings/decorating/i_decorating_lessons.h"
#include "save/config/world/player_configs.h"

namespace game {

class IDecoratingService;
class IUiManager;
class UIService;

// Opens the decorating window, and answers the questions of tutorials about it.
class DecoratingWindows final : public IDecoratingLessons, public ICharacterLooks {
public:
    DecoratingWindows(IDecoratingService& decorating, UIService& ui, IUiManager& windows)
        : _decorating(decorating), _ui(ui), _windows(windows) {}

    // Without an id, it shows all groups on the player's map.
    void ShowGroup(std::string groupId);
    // Chooses a look that the player has just bought, so that he sees it at once.
    void PutOn(const DecorationConfig& look);

    std::string IconOf(const BaseGameConfig& character) const override;
    bool IsDecoratingEnable() const override;
    bool HasNewDecoration(std::string_view characterId) const override;
    void OpenDecorationWindow(const std::string& characterId) override;

    bool HasNewDecoration() const override;
    std::optional<DecorationTag> CurrentTab() const override;

private:
    IDecoratingService& _decorating;
    UIService& _ui;
    IUiManager& _windows;
};

}  // namespace game
