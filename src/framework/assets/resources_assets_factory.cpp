/*
 * Creates copies of templates and loads assets from the build's resources. The base class
 * registers itself with ServiceLocator and does the copying, while the derived class supplies the
 * loading that the copying by path relies on.
 */
#include "framework/assets/resources_assets_factory.h"

#include "engine/log/log.h"
#include "engine/resources/resources.h"
#include "framework/assets/service_locator.h"

namespace game {

using namespace engine;

BaseAssetsFactory::BaseAssetsFactory() { ServiceLocator::ResourceFactory = this; }

BaseAssetsFactory::~BaseAssetsFactory() {
    // A newer factory may have taken the place, and must keep it. When the newest one goes, the
    // place becomes empty and doesn't return to an older factory.
    if (ServiceLocator::ResourceFactory == this) ServiceLocator::ResourceFactory = nullptr;
}

Object& BaseAssetsFactory::Instantiate(const Template& resource, Object* parent, Container* injector) {
    return resource.Copy({.Parent = parent, .Injector = injector});
}

Task<Ref<Object>> BaseAssetsFactory::Instantiate(std::string path, Ref<Object> parent, Container* injector) {
    const Template* resource = co_await LoadTemplate(path);
    if (!resource) {
        LogError("Couldn't load " + path);
        throw TemplateError(path + ": there is no such template");
    }
    // The parent is looked up only after the template has loaded. A reference that was never set
    // means a copy without a parent.
    Object* under = parent.WasSet() ? &*parent : nullptr;
    co_return Instantiate(*resource, under, injector);
}

ResourcesAssetsFactory::ResourcesAssetsFactory() { LogInfo("[Resources]: factory created"); }

Task<const Template*> ResourcesAssetsFactory::LoadTemplate(std::string path) {
    co_return Resources::Current().FindTemplate(path);
}

Task<std::optional<std::string>> ResourcesAssetsFactory::LoadFile(std::string path, std::string extension) {
    co_return Resources::Current().Read(path, extension);
}

}  // namespace game
