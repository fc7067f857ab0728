#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/render/material.h"

namespace engine {

// The shared materials, each read once from content/materials/<name>.xml: <Material Tint="#C8D2E6" Grey="0.6"/>
class MaterialLibrary {
public:
    // Never null: an unknown name is logged once and gives a material without effect. Throws a TemplateError for a file
    // with an error.
    std::shared_ptr<Material> Find(std::string_view name);

private:
    std::map<std::string, std::shared_ptr<Material>, std::less<>> _materials;
};

}  // namespace engine
