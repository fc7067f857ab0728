#include "ui/hud/loading/failure_advice.h"

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "startup/unreadable_save_error.h"
#include "ui/localization/locale_keys.h"
#include "ui/localization/localization_manager.h"

using namespace engine;

namespace game {
namespace {

std::string_view AdviceKeyFor(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const UnreadableSaveError&) {
        return "advice_save";
    } catch (const FileError& error) {
        return error.IsDiskFull() ? "advice_disk_full" : "advice_files";
    } catch (...) {
        return "advice_install";
    }
}

}  // namespace

void EnsureTextsAreLoaded() {
    Guarded("loading screen", [] {
        ILocalizationManager& texts = LocalizationManager::Instance();
        texts.SetLocale(std::string(LocaleKeyOf(texts.Locale(), Device::Current().Culture()).value_or(texts.Locale())));
    });
}

std::string AdviceFor(const std::exception_ptr& failure) {
    return LocalizationManager::Instance().Converter().GetStringOr(AdviceKeyFor(failure),
                                                                   "Please install the game again.");
}

std::string MessageOf(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const std::exception& known) {
        return known.what();
    } catch (...) {
        return DescribeException(failure);
    }
}

}  // namespace game
