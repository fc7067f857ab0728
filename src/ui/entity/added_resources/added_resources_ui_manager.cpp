/*
 * Shows bubbles with an icon and an amount over entities on the map. The two public calls differ
 * in template and in how they find the position, and both pass through Show, which creates the
 * bubble and counts it. The count drops when the bubble hides, and meanwhile it lifts new default
 * bubbles above those already shown.
 */
#include "ui/entity/added_resources/added_resources_ui_manager.h"

#include "engine/log/log.h"
#include "map/i_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/added_resources/added_resource_view_models.h"
#include "ui/view_models/icon_path.h"

namespace game {

using namespace engine;

namespace {

// The distance between bubbles that are shown at the same time, in world units.
constexpr float kStackingStep = 0.5f;

bool HasSomethingToShow(int amount, const EntityPtr& entity) {
    // Only a null entity is an error. A zero amount is skipped silently, and a negative one is
    // shown.
    if (!entity) LogError("Cannot show added resource bubble because source entity is null.");
    return entity && amount != 0;
}

}  // namespace

void AddedResourcesUIManager::ShowAddedResourceBubbleDefault(std::string_view resourceId, int resourceAmount,
                                                             const EntityPtr& sourceEntity, std::string_view iconPath) {
    if (!HasSomethingToShow(resourceAmount, sourceEntity)) return;
    // A cell without a world position falls back to the origin.
    Vector3 position = _map.GetWorldPositionByCellIndex(sourceEntity->Position()).value_or(Vector3{});
    Vector2Int size = sourceEntity->Size();
    if (size.X >= 2) position.X += static_cast<float>(size.X);
    if (size.Y >= 2) position.Y += static_cast<float>(size.Y);
    // One counter serves the whole map, house bubbles included. With three bubbles showing, the
    // next default one stands 1.5 units higher.
    position.Y += kStackingStep * static_cast<float>(_resourceAddedBubblesCount);
    // The resource id takes precedence, and iconPath is used only when the id is empty.
    Show(_settings.AddedResourceBubbleTemplateDefault,
         resourceId.empty() ? std::string(iconPath) : IconPathOf(_configs, resourceId), resourceAmount, position);
}

void AddedResourcesUIManager::ShowAddedResourceBubbleHouse(std::string_view iconPath, int resourceAmount,
                                                           const EntityPtr& sourceEntity) {
    if (!HasSomethingToShow(resourceAmount, sourceEntity)) return;
    const Object& view = sourceEntity->View->Owner();
    const auto* anchor = view.GetBelow<IAddedResourcesAnchor>(true);
    // The offset comes from the house's own view, so a view without an anchor is treated as a
    // setup error.
    if (!anchor) throw std::invalid_argument(sourceEntity->Id() + " has no view UI with an IAddedResourcesAnchor");
    Show(_settings.AddedResourceBubbleTemplateHouse, std::string(iconPath), resourceAmount,
         view.Position() + anchor->AddedResourcesOffset());
}

void AddedResourcesUIManager::Show(const TemplateRef& source, std::string iconPath, int amount, Vector3 position) {
    auto& bubble = source->CopyAs<AddedResourceBubbleViewModel>({.Position = position});
    bubble.ResourceIcon = std::move(iconPath);
    bubble.ResourceAmount = amount;
    // The bubble may outlive this manager, so it holds a Ref that is checked before the count is
    // touched.
    bubble.Init([self = Ref(*this)] {
        if (self && self->_resourceAddedBubblesCount > 0) --self->_resourceAddedBubblesCount;
    });
    // Counted after the position was computed, so a lone bubble isn't raised.
    ++_resourceAddedBubblesCount;
}

}  // namespace game
