#pragma once

#include <optional>

#include "engine/container/injected.h"
#include "ui/localization/i_localization_manager.h"
#include "ui/localization/localization_source.h"

namespace engine {
class Device;
class Preferences;
}  // namespace engine

namespace game {

class ISimpleLogger;

class LocalizationManager final : public ILocalizationManager, public ILocalizationEditor, public engine::Tracked {
public:
    static constexpr std::string_view kLocalConfigsPath = "BinConfigs";
    static constexpr std::string_view kLocalizationTag = "Locales";

    LocalizationManager(engine::Preferences& preferences, engine::Device& device,
                        engine::Named<ISimpleLogger, "LocalizationManager"> logger);
    ~LocalizationManager() override;

    // The latest instance, for labels and adapters, which aren't created by a container. Throws when there is none.
    static LocalizationManager& Instance();

    std::string Hash;  // the name of the loaded file

    const std::string& Locale() const override { return _locale; }
    void SetLocale(std::string locale) override;
    const ILocale& Converter() const override { return *_converter; }
    void SetConverter(std::unique_ptr<ILocale> converter);
    std::vector<std::string> Keys() const override { return Source().Keys(); }
    std::vector<std::string> Locales() const override { return Source().Locales(); }

    void Load(std::string_view bytes, std::string hash) override;
    // Loads the table for the chosen language. The first call reads the shipped file.
    void Load();

private:
    const LocalizationSource& Source() const;
    void SwitchTable();

    engine::Preferences& _preferences;
    ISimpleLogger& _logger;
    std::string _locale;
    std::optional<LocalizationSource> _localizationSource;
    std::unique_ptr<ILocale> _converter = std::make_unique<EmptyLocale>();
};

}  // namespace game
