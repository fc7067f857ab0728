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

// The ways into the decorating window, and what tutorials ask of it.
class DecoratingWindows final : public IDecoratingLessons, public ICharacterLooks {
public:
    DecoratingWindows(IDecoratingService& decorating, UIService& ui, IUiManager& windows)
        : _decorating(decorating), _ui(ui), _windows(windows) {}

    // Without an id: all groups of the map that the player is on.
    void ShowGroup(std::string groupId);
    // For one that the player has just bought: he sees at once what he has.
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
