/*
 * Builds the text of both block objects from their current position, so moving one changes its
 * text.
 */
#include "map/grid/placeholder_object.h"

#include "engine/strings/format.h"

namespace game {

std::string MapObject::ToText() const { return engine::Format("MapObject at ({0}:{1})", X(), Y()); }

std::string PlaceholderObject::ToText() const { return engine::Format("PlaceholderObject at ({0}:{1})", X(), Y()); }

}  // namespace game
