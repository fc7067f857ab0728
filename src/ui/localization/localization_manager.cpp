/*
 * Holds the texts of all languages and a converter for the chosen one. The constructor takes the
 * language from the preferences, or from the device when none can be read there, but loads no
 * texts: until Load() runs, Converter() is an EmptyLocale that hands back default texts. A change
 * of language and new bytes both end in SetConverter, which swaps the table and calls
 * OnLocaleChanged.
 */
#include "ui/localization/localization_manager.h"

#include "engine/device/device.h"
#include "engine/files/preferences.h"
#include "engine/json/record_json.h"
#include "engine/records/data_error.h"
#include "engine/records/define.h"
#include "engine/resources/resources.h"
#include "framework/loggers/i_simple_logger.h"
#include "ui/localization/localization_serializer.h"

namespace game {

struct SavedLanguage {
    std::string Locale;
    RECORD(SavedLanguage, Locale)
};

}  // namespace game

DEFINE_RECORD(game::SavedLanguage)

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kSavedLanguageKey = "SavedLanguage";
LocalizationManager* newestManager = nullptr;

}  // namespace

LocalizationManager::LocalizationManager(Preferences& preferences, Device& device,
                                         Named<ISimpleLogger, "LocalizationManager"> logger)
    : _preferences(preferences), _logger(logger) {
    _logger.Info("manager created");
    try {
        _locale = FromJson<SavedLanguage>(_preferences.GetText(kSavedLanguageKey, "{}")).Locale;
    } catch (const DataError& fault) {
        _logger.Warning(Format("The saved language is unreadable, so the device's is taken: {0}", fault.what()));
    }
    if (_locale.empty()) _locale = device.Language();
    newestManager = this;
}

LocalizationManager::~LocalizationManager() {
    // An older manager may die after a newer one has registered, and mustn't unregister it.
    if (newestManager == this) newestManager = nullptr;
}

LocalizationManager& LocalizationManager::Instance() {
    if (!newestManager) throw std::logic_error("there is no LocalizationManager");
    return *newestManager;
}

void LocalizationManager::SetLocale(std::string locale) {
    _logger.Info("Switching to locale " + locale);
    _locale = std::move(locale);
    Load();
    // Saved last: when Load() throws, the preferences keep the former language.
    _preferences.SetText(kSavedLanguageKey, ToJson(SavedLanguage{_locale}));
}

// Destroys the former converter, so a reference taken from Converter() must not be kept across
// this call.
void LocalizationManager::SetConverter(std::unique_ptr<ILocale> converter) {
    _converter = std::move(converter);
    OnLocaleChanged();
}

void LocalizationManager::Load(std::string_view bytes, std::string hash) {
    _logger.Info("Updating localization from source");
    // Bytes that can't be read throw before the assignment, so the former texts stay.
    _localizationSource = LocalizationSerializer::Deserialize(bytes);
    SwitchTable();
    Hash = std::move(hash);
}

void LocalizationManager::Load() {
    // Texts once read are kept, so a later change of language only picks another table.
    if (_localizationSource) {
        SwitchTable();
    } else {
        _logger.Info("Load localization");
        std::string path = Format("{0}/{1}", kLocalConfigsPath, kLocalizationTag);
        std::optional<std::string> bytes = Resources::Current().Read(path, ".bin");
        if (!bytes) throw DataError(path, "the texts file is missing; build the content");
        Load(*bytes, std::string(kLocalizationTag));
    }
    OnLocaleChanged();
}

const LocalizationSource& LocalizationManager::Source() const {
    if (!_localizationSource) throw std::logic_error("the texts are not loaded yet");
    return *_localizationSource;
}

void LocalizationManager::SwitchTable() {
    _logger.Info("Switch locale to " + _locale);
    // For an unknown language GetLocale gives English or an empty table, not null.
    SetConverter(Source().GetLocale(_locale));
}

}  // namespace game
