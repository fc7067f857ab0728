/*
 * Derives a controller's name in routes by taking "Controller" out of its short class name.
 */
#include "framework/routes/path_builder.h"

#include "engine/strings/strings.h"
#include "framework/utils/class_name.h"

namespace game {

std::string RouteNameOf(const std::type_info& controllerClass) {
    return engine::Replaced(ShortClassName(controllerClass), "Controller", "");
}

}  // namespace game
