/*
 * Stores an icon path and two numbers, and tells the bindings which names to read again.
 * SetResource does both in turn, so it notifies twice.
 */
#include "ui/counters/resource_availability_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

DEFINE_COMPONENT(game::ResourceAvailabilityViewModel)

namespace game {

std::string ResourceAvailabilityViewModel::CountText() const { return engine::Format("{0}/{1}", Count, Target); }

void ResourceAvailabilityViewModel::SetResource(std::string iconPath, int current, int required) {
    SetIcon(std::move(iconPath));
    SetCount(current, required);
}

void ResourceAvailabilityViewModel::SetIcon(std::string iconPath) {
    IconPath = std::move(iconPath);
    OnPropertyChanged("IconPath");
}

void ResourceAvailabilityViewModel::SetCount(int current, int required) {
    Count = current;
    Target = required;
    // The texts, flags and colour are computed when read, so a change of either number must
    // announce all of them.
    OnPropertyChanged("Count", "Target", "CountText", "CountGreater", "CountEqual", "CountLess", "CountColor");
}

}  // namespace game
