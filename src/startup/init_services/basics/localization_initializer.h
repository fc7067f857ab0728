#pragma once

#include "startup/base_init_service.h"

namespace engine {
class Device;
}

namespace game {

class IAssetsFactory;
class ILocalizationEditor;
class ILocalizationManager;

// Turns the device's language into the key of its texts, and loads the texts.
class LocalizationInitializer final : public BaseInitService {
public:
    LocalizationInitializer(ApplicationEntry& entry, ILocalizationManager& localization, ILocalizationEditor& editor,
                            IAssetsFactory& assets, engine::Device& device)
        : BaseInitService(entry), _localization(localization), _editor(editor), _assets(assets), _device(device) {}

    engine::Task<> Init() override;

private:
    ILocalizationManager& _localization;
    ILocalizationEditor& _editor;
    IAssetsFactory& _assets;
    engine::Device& _device;
};

}  // namespace game
