/*
 * Finds materials by name, reading a file at the first request and keeping the result, so that all
 * who ask for a name share one object.
 */
#include "engine/graphics/material_library.h"

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/resources/resources.h"
#include "engine/resources/settings.h"
#include "engine/strings/format.h"

DEFINE_RECORD(engine::Material)

namespace engine {

std::shared_ptr<Material> MaterialLibrary::Find(std::string_view name) {
    if (auto known = _materials.find(name); known != _materials.end()) return known->second;
    std::string path = "materials/" + std::string(name);
    auto material = std::make_shared<Material>();
    if (Resources::Current().FileOf(path, ".xml")) {
        // If this throws, nothing has been stored yet, and the next request reads the file again.
        ReadAuthored(path, RecordOf<Material>::Get(), material.get());
    } else {
        LogError(Format("Missing material \"{0}\": add content/{1}.xml", name, path));
    }
    material->Name = name;
    _materials.emplace(name, material);
    return material;
}

}  // namespace engine
