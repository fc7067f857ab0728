#pragma once

namespace engine {
class Image;
}

namespace game {

class IConfigManager;
class VisualSystemSettings;
struct BaseGameConfig;

// The record whose picture this is, if the record has a name; null for any other picture.
const BaseGameConfig* ThingShown(const engine::Image& picture, const IConfigManager& configs,
                                 const VisualSystemSettings& visuals);

}  // namespace game
