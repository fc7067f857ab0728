#pragma once

#include "engine/container/injected.h"
#include "engine/container/lifecycle.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntryAnalytics;
class IDataSaver;
class ISaveFileOperationValidator;

// Reads the save and hands out its sections. As the start-up callback of its scene it also starts all init services.
class SaveDataLoadingService final : public BaseInitService, public engine::IInitializable {
public:
    SaveDataLoadingService(ApplicationEntry& entry, IDataSaver& dataSaver, ApplicationEntryAnalytics& analytics,
                           engine::All<ISaveFileOperationValidator> validators)
        : BaseInitService(entry), _dataSaver(dataSaver), _analytics(analytics), _validators(validators) {}

    engine::Task<> Init() override;
    void Initialize() override;

private:
    IDataSaver& _dataSaver;
    ApplicationEntryAnalytics& _analytics;
    engine::All<ISaveFileOperationValidator> _validators;
};

}  // namespace game
