#include "ui/hud/loading/failure_advice.h"

#include <algorithm>

#include "engine/device/device.h"
#include "engine/files/data_folder.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "save/store/file_data_storage.h"
#include "save/store/save_keys.h"
#include "startup/unreadable_save_error.h"
#include "ui/localization/locale_keys.h"
#include "ui/localization/localization_manager.h"

using namespace engine;

namespace game {
namespace {

// Its text names the file as {0} and the folder as {1}.
std::string Advice(std::string_view key, const std::filesystem::path& file = {}, std::string_view otherFile = {}) {
    return Format(LocalizationManager::Instance().Converter().GetStringOr(key, "Please install the game again."),
                  file.filename().string(), file.parent_path().string(), otherFile);
}

// Of those with a number behind the key.
std::string NewestOf(std::string_view key, const DataFolder& folder) {
    std::vector<std::string> files = folder.Search(FileDataStorage::FileNameOf(std::string(key) + "*"));
    auto newest =
        std::ranges::max_element(files, {}, [](const std::string& file) { return std::pair(file.size(), file); });
    return newest != files.end() ? *newest : "";
}

std::string AdviceOnSave(std::string_view adviceKey, std::string_view failedKey, const DataFolder& folder) {
    std::filesystem::path file = folder.Path() / FileDataStorage::FileNameOf(failedKey);
    if (failedKey == kBackupDataKey) return Advice("advice_backup", file);
    if (failedKey == kProfileVersionDataKey) return Advice("advice_version", file);
    if (std::string kept = NewestOf(kKeptSaveDataKey, folder); !kept.empty())
        return Advice("advice_kept_save", file, kept);
    if (std::string replaced = NewestOf(kReplacedSaveDataKey, folder); !replaced.empty())
        return Advice("advice_replaced_save", file, replaced);
    return Advice(adviceKey, file);
}

}  // namespace

void EnsureTextsAreLoaded() {
    Guarded("loading screen", [] {
        ILocalizationManager& texts = LocalizationManager::Instance();
        texts.SetLocale(std::string(LocaleKeyOf(texts.Locale(), Device::Current().Culture()).value_or(texts.Locale())));
    });
}

std::string AdviceFor(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const FileError& error) {
        return Advice(error.IsDiskFull() ? "advice_disk_full" : "advice_files", error.File);
    } catch (...) {
        return Advice("advice_install");
    }
}

std::string AdviceForStart(const std::exception_ptr& failure, const DataFolder& folder, bool hasReadSave) {
    try {
        std::rethrow_exception(failure);
    } catch (const UnreadableSaveError& error) {
        return AdviceOnSave("advice_save", error.Key, folder);
    } catch (const FileError&) {
        return AdviceFor(failure);
    } catch (...) {
        return hasReadSave ? AdviceOnSave("advice_unfit_save", kLocalSaveDataKey, folder) : AdviceFor(failure);
    }
}

std::string AdviceOnServersSave() { return Advice("advice_servers_save"); }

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
