#include "startup/init_services/basics/localization_initializer.h"

#include "engine/device/device.h"
#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "framework/assets/i_assets_factory.h"
#include "ui/localization/i_localization_manager.h"
#include "ui/localization/locale_keys.h"

using namespace engine;

namespace game {

Task<> LocalizationInitializer::Init() {
    if (std::optional<std::string_view> key = LocaleKeyOf(_localization.Locale(), _device.Culture())) {
        _localization.SetLocale(std::string(*key));
        LogInfo(Format("Set locales key {0}", *key));
    } else {
        LogInfo(Format("Current locale key: {0}. If locale key has wrong format - {1} sets automatically",
                       _localization.Locale(), "English"));
    }
    std::optional<std::string> texts = co_await _assets.LoadFile("BinConfigs/Locales", ".bin");
    if (!texts) throw DataError("BinConfigs/Locales", "the game's texts are missing");
    _editor.Load(*texts, "Locales");
}

}  // namespace game
