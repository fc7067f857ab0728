#include "startup/init_services/basics/save_data_loading_service.h"

#include "engine/files/files.h"
#include "engine/log/log.h"
#include "save/store/damaged_text_error.h"
#include "save/store/i_data_saver.h"
#include "save/store/newer_save_error.h"
#include "save/store/save_keys.h"
#include "startup/application_entry.h"
#include "startup/application_entry_analytics.h"
#include "startup/i_save_file_operation_validator.h"
#include "startup/unreadable_save_error.h"

using namespace engine;

namespace game {
namespace {

[[noreturn]] void ThrowWithCulprit(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const FileError&) {
        throw;
    } catch (const NewerSaveError&) {
        throw;
    } catch (const DamagedTextError& error) {
        throw UnreadableSaveError(error.Key, DescribeException(failure));
    } catch (...) {
        throw UnreadableSaveError(kLocalSaveDataKey, DescribeException(failure));
    }
}

}  // namespace

void SaveDataLoadingService::Initialize() { Entry().Init().Forget(); }

Task<> SaveDataLoadingService::Init() {
    if (IsInitialized()) co_return;
    MarkInitialized();
    _analytics.SendLoadingStep(LoadingStep::SaveLoadingStarted);
    try {
        for (ISaveFileOperationValidator& validator : _validators) validator.BeforeSaveLoaded();
        co_await _dataSaver.LoadAsync();
    } catch (const SaveNotExistException&) {
        // A new player: the later services make the starting records.
    } catch (...) {
        _analytics.LogError("loading_save_error", "loading_screen", DescribeException(std::current_exception()));
        ThrowWithCulprit(std::current_exception());
    }
    _analytics.SendLoadingStep(LoadingStep::SaveLoadingFinished);
}

}  // namespace game
