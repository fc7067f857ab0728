#pragma once

#include "framework/assets/i_assets_factory.h"

namespace game {

// The part of an asset factory that creates copies. ServiceLocator returns the newest factory.
class BaseAssetsFactory : public IAssetsFactory {
public:
    BaseAssetsFactory();
    ~BaseAssetsFactory() override;

    using IAssetsFactory::Instantiate;
    engine::Object& Instantiate(const engine::Template& resource, engine::Object* parent,
                                engine::Container* injector = nullptr) override;
    engine::Task<engine::Ref<engine::Object>> Instantiate(std::string path, engine::Ref<engine::Object> parent,
                                                          engine::Container* injector = nullptr) override;
};

// Loads the assets of the build. Every task has ended when it is returned.
class ResourcesAssetsFactory final : public BaseAssetsFactory {
public:
    ResourcesAssetsFactory();

    engine::Task<const engine::Template*> LoadTemplate(std::string path) override;
    engine::Task<std::optional<std::string>> LoadFile(std::string path, std::string extension) override;
};

}  // namespace game
