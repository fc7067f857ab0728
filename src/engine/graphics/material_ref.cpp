/*
 * Resolves names through the current Graphics and replaces a shared material by a copy on demand.
 */
#include "engine/graphics/material_ref.h"

#include <stdexcept>

#include "engine/graphics/graphics.h"
#include "engine/graphics/material_library.h"

namespace engine {

MaterialRef::MaterialRef(std::string_view name) {
    if (!name.empty()) _material = Graphics::Current().Materials().Find(name);
}

Material& MaterialRef::operator*() const {
    if (!_material) throw std::logic_error("no material is named here");
    return *_material;
}

// Without a material, the copy gets a new one with default values, so Own works on an empty
// reference too.
MaterialRef MaterialRef::Copy() const {
    MaterialRef copy;
    copy._material = _material ? std::make_shared<Material>(*_material) : std::make_shared<Material>();
    copy._isCopy = true;
    return copy;
}

Material& MaterialRef::Own() {
    if (!_isCopy) *this = Copy();
    return *_material;
}

}  // namespace engine
