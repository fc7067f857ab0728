#pragma once

#include <optional>
#include <string>

#include "engine/scene/template.h"
#include "engine/tasks/task.h"

namespace game {

// Loads assets and copies templates. A path with nothing behind it loads as nothing, without a log line.
class IAssetsFactory {
public:
    virtual ~IAssetsFactory() = default;

    // By its path below content/templates: "Entities/EntityView".
    virtual engine::Task<const engine::Template*> LoadTemplate(std::string path) = 0;
    // The content of a file: "BinConfigs/config" with ".bin".
    virtual engine::Task<std::optional<std::string>> LoadFile(std::string path, std::string extension) = 0;

    // A copy under the parent, with the template's own local placement; with an injector its components get their
    // services before they run.
    virtual engine::Object& Instantiate(const engine::Template& resource, engine::Object* parent,
                                        engine::Container* injector = nullptr) = 0;
    // The same by path. Where there is no template that is logged, and the task fails.
    virtual engine::Task<engine::Ref<engine::Object>> Instantiate(std::string path, engine::Ref<engine::Object> parent,
                                                                  engine::Container* injector = nullptr) = 0;

    // The same, answering with the component on the copy's root.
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
