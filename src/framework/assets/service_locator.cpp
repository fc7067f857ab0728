/*
 * Makes a new reference to the "transparent" sprite on each call.
 */
#include "framework/assets/service_locator.h"

#include "engine/graphics/sprite_ref.h"

namespace game {

engine::SpriteRef ServiceLocator::Transparent() { return engine::SpriteRef("transparent"); }

}  // namespace game
