#include "startup/init_services/basics/save_data_loading_service.h"

#include "engine/log/log.h"
#include "save/store/i_data_saver.h"
#include "startup/application_entry.h"
#include "startup/application_entry_analytics.h"
#include "startup/i_save_file_operation_validator.h"
#include "startup/unreadable_save_error.h"

using namespace engine;

namespace game {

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
        throw UnreadableSaveError(DescribeException(std::current_exception()));
    }
    _analytics.SendLoadingStep(LoadingStep::SaveLoadingFinished);
}

}  // namespace game
