#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "simulation/entities/entity_ptr.h"
#include "tutorial/actions/tutorial_action.h"
#include "tutorial/assets/tutorial_level_group_settings.h"
#include "ui/windows/window_type.h"

namespace engine {
class Object;
}

namespace game {

class GameState;
class LevelObjectView;
class RewardObjectViewBase;
class ViewModelBehaviour;

// The keys under which a search saves its results: "bush", "bush_1", "bush_2", …
std::string NumberedKey(std::string_view key, size_t position);
// "(4, 5)"
std::string CellText(engine::Vector2Int cell);
bool ShowsBubbles(const GameEntity& entity);

// The base of the kinds that look things up. The result is null if there is no such thing any more.
class ExtendedTutorialAction : public TutorialAction {
protected:
    GameState& State() const { return Get<GameState>(); }
    // With fromIndex the key holds the entity's index, which is still valid after a restart.
    EntityPtr FindEntity(std::string_view key, bool isPersistent, bool fromIndex) const;
    // The first entity with that id on the board.
    EntityPtr FindEntityWithId(std::string_view configId) const;
    LevelObjectView* FindLevelObject(std::string_view key) const;
    // The newest present that holds the item.
    RewardObjectViewBase* FindRewardObject(std::string_view itemId) const;
    // Saves the entities' indices under the numbered keys, so that they can be found after a restart.
    void SaveIndices(std::string_view key, const Entities& entities) const;

    // Finds a window by the name of its class, even a hidden one, or any other view model that exists now.
    static ViewModelBehaviour* FindWindow(std::string_view type, std::string_view id = {});
    // The same, but a missing one is logged.
    ViewModelBehaviour* NeedWindow(std::string_view type, std::string_view id = {}) const;
    // None if no window has a class of that name, which is logged.
    std::optional<WindowType> NeedWindowType(std::string_view type) const;
    // Looks for the path below the root, or else for the name at any depth. If the HUD has hidden the element, it is
    // shown again.
    static engine::Object* FindElement(const engine::Object& root, std::string_view elementPath,
                                       std::string_view elementName);

    // Logs that the key leads to no entity, and finishes.
    void FinishWithoutEntity(std::string_view key);
};

// The base of the kinds that take their values from the event island that is played.
class ElementKeyTutorialAction : public ExtendedTutorialAction {
protected:
    template <class T>
    const T* GetElement(std::string_view key) const {
        const TutorialLevelGroupSettings* settings = GroupSettings();
        return settings ? settings->GetElement<T>(key) : nullptr;
    }

private:
    const TutorialLevelGroupSettings* GroupSettings() const;
};

}  // namespace game
