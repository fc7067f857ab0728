/*
 * Turns the counts into texts and takes the colour from the numbers themselves. Init leaves
 * ResourceId alone, though OnClick sends it.
 */
#include "ui/entity/widgets/resource_source_item_view_model.h"

#include "engine/binding/define_bound.h"

DEFINE_VIEW_MODEL(game::ResourceSourceItemViewModel)

using namespace engine;

namespace game {

void ResourceSourceItemViewModel::Init(std::string icon, int owned, int required) {
    Icon = std::move(icon);
    RequiredResources = std::to_string(required);
    CurrentResources = std::to_string(owned);
    TextColor = GetColorState(owned, required);
}

}  // namespace game
