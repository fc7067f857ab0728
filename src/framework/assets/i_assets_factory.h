#pragma once

#include <optional>
#include <string>

#include "engine/scene/template.h"
#include "engine/tasks/task.h"

namespace game {

// Loads assets and copies templates. For an unknown path it returns an empty result without logging that.
class IAssetsFactory {
public:
    virtual ~IAssetsFactory() = default;

    // By its path below content/templates: "Entities/EntityView".
    virtual engine::Task<const engine::Template*> LoadTemplate(std::string path) = 0;
    // The content of a file, such as "BinConfigs/config" with the extension ".bin".
    virtual engine::Task<std::optional<std::string>> LoadFile(std::string path, std::string extension) = 0;

    // Creates a copy under the parent, with the template's own local position. With an injector, the components get
    // their services before they run.
    virtual engine::Object& Instantiate(const engine::Template& resource, engine::Object* parent,
                                        engine::Container* injector = nullptr) = 0;
    // The same by path. Without such a template, this logs an error and the task fails.
    virtual engine::Task<engine::Ref<engine::Object>> Instantiate(std::string path, engine::Ref<engine::Object> parent,
                                                                  engine::Container* injector = nullptr) = 0;

    // The same, but returns the component on the copy's root.
    template <class T>
    engine::Task<engine::Ref<T>> Instantiate(std::string path, engine::Ref<engine::Object> parent,
                                             engine::Container* injector = nullptr) {
        engine::Ref<engine::Object> copy = co_await Instantiate(path, parent, injector);
        if (T* component = copy->Get<T>()) co_return component;
        copy->Destroy();
        throw engine::TemplateError(path + ": the root has no component of the class that was asked for");
    }
};

}  // namespace game
