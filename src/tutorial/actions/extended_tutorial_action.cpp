/*
 * Looks up what tutorial steps refer to by text: entities and level objects through data saved
 * under keys, rewards through the items they hold, windows through class names, and screen
 * elements through paths or names. SaveIndices and FindEntity work as a pair: the first stores
 * entity indices under numbered keys, the second turns such an index back into an entity of the
 * current state. NeedWindow and NeedWindowType add a log entry to a miss, but leave it to the
 * caller to end the step.
 */
#include "tutorial/actions/extended_tutorial_action.h"

#include <algorithm>
#include <ranges>

#include "board/entities/entity_lists.h"
#include "engine/container/scene_container.h"
#include "engine/log/log.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "framework/utils/colored.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/level_object_view.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "simulation/views/visual_of.h"
#include "tutorial/i_tutorial_controller.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/hud/i_hud_drawer.h"
#include "ui/windows/window_bindings.h"

namespace game {

using namespace engine;

namespace {

std::optional<WindowType> WindowTypeNamed(std::string_view name) {
    // A class that exists but isn't derived from UiWindowBase gives none as well, which sends
    // FindWindow on to its search through the view models.
    const RecordType* type = FindComponentClass(name);
    if (!type || !type->IsOrDerivesFrom(RecordOf<UiWindowBase>::Get())) return std::nullopt;
    return type->Class;
}

Object* LookUp(const Object& root, std::string_view elementPath, std::string_view elementName) {
    if (!elementPath.empty()) {
        if (Object* element = root.FindByPath(elementPath)) return element;
        // With no name given, the last part of the path serves as the name: "Panel/Buttons/Ok"
        // gives "Ok". A path without a slash is used whole, because npos + 1 wraps to 0. With a
        // name given, the failed path isn't logged.
        if (elementName.empty()) {
            elementName = elementPath.substr(elementPath.rfind('/') + 1);
            LogError(Format("Not found element with path {0}.", Colored(elementPath, "red")));
        }
    }
    return elementName.empty() ? nullptr : root.FindBelow(elementName);
}

}  // namespace

std::string NumberedKey(std::string_view key, size_t position) {
    return position == 0 ? std::string(key) : Format("{0}_{1}", key, position);
}

std::string CellText(Vector2Int cell) { return Format("({0}, {1})", cell.X, cell.Y); }

bool ShowsBubbles(const GameEntity& entity) {
    const EntityViewVisual* visual = VisualOf(entity);
    return visual && visual->ViewUI() && visual->ViewUI()->IsActive();
}

EntityPtr ExtendedTutorialAction::FindEntity(std::string_view key, bool isPersistent, bool fromIndex) const {
    const TutorialDatum datum = GetData(key, isPersistent);
    // A directly saved entity may have left the board since, so it is checked against the state.
    if (!fromIndex) {
        EntityPtr entity = datum.Entity();
        return entity && IsOnBoard(State(), entity) ? entity : nullptr;
    }
    const Entities& entities = State().Entities;
    // Number() may be empty. The projection wraps each index in an optional, so an empty number
    // equals none of them and the result is null, rather than the entity with index 0.
    auto found = std::ranges::find(entities, datum.Number(),
                                   [](const EntityPtr& entity) { return std::optional(entity->Index); });
    return found == entities.end() ? nullptr : *found;
}

EntityPtr ExtendedTutorialAction::FindEntityWithId(std::string_view configId) const {
    const Entities& entities = State().Entities;
    auto found = std::ranges::find(entities, configId, &GameEntity::Id);
    return found == entities.end() ? nullptr : *found;
}

LevelObjectView* ExtendedTutorialAction::FindLevelObject(std::string_view key) const {
    return GetData(key, false).View<LevelObjectView>();
}

RewardObjectViewBase* ExtendedTutorialAction::FindRewardObject(std::string_view itemId) const {
    // Goes from the end of the list to its start, and skips views that are gone or have no object.
    for (const Ref<RewardObjectViewBase>& view : State().SpawnedRewards | std::views::reverse) {
        if (view && view->Object && std::ranges::count(view->Object->Rewards, itemId, &RewardEntry::ResourceID) > 0)
            return view.Get();
    }
    return nullptr;
}

void ExtendedTutorialAction::SaveIndices(std::string_view key, const Entities& entities) const {
    // No count is stored here, and an empty list writes nothing; ControlAnimalsFeedAction, for
    // one, reads its count from a separate key.
    for (size_t i = 0; i < entities.size(); ++i) AddData(NumberedKey(key, i), entities[i]->Index, true);
}

ViewModelBehaviour* ExtendedTutorialAction::FindWindow(std::string_view type, std::string_view id) {
    if (std::optional<WindowType> window = WindowTypeNamed(type)) {
        // For a window class this answer is final: if nothing is bound under the id, the search
        // below isn't tried.
        auto* bound = SceneContainer::Find<BoundWindow>(window->BindingId(id));
        return bound ? bound->Window.Get() : nullptr;
    }
    const RecordType* wanted = FindComponentClass(type);
    if (!wanted) return nullptr;
    for (ViewModelBehaviour* model : Scenes::Current().AllComponents<ViewModelBehaviour>(true)) {
        // Compares the exact class, so a model of a derived class isn't taken.
        if (typeid(*model) == wanted->Class) return model;
    }
    return nullptr;
}

ViewModelBehaviour* ExtendedTutorialAction::NeedWindow(std::string_view type, std::string_view id) const {
    ViewModelBehaviour* window = FindWindow(type, id);
    if (!window) LogError("Can't find window " + Colored(type, "yellow"), Place);
    return window;
}

std::optional<WindowType> ExtendedTutorialAction::NeedWindowType(std::string_view type) const {
    std::optional<WindowType> window = WindowTypeNamed(type);
    if (!window) LogError("Can't find window " + Colored(type, "yellow"), Place);
    return window;
}

Object* ExtendedTutorialAction::FindElement(const Object& root, std::string_view elementPath,
                                            std::string_view elementName) {
    Object* element = LookUp(root, elementPath, elementName);
    if (auto* drawer = element ? root.GetBelow<IHudDrawer>(true) : nullptr) drawer->TakeOut(*element);
    return element;
}

void ExtendedTutorialAction::FinishWithoutEntity(std::string_view key) {
    FinishWithError(Format("Tutorial {0}: Can't find entity with key {1}", Name(), key));
}

const TutorialLevelGroupSettings* ElementKeyTutorialAction::GroupSettings() const {
    return Get<ITutorialController>().GroupSettings();
}

}  // namespace game
