#pragma once

#include "save/sections/harbor_data.h"
#include "startup/base_init_service.h"

namespace game {

class HarborInitializer final : public BaseInitService {
public:
    HarborInitializer(ApplicationEntry& entry, HarborDataProvider& harbor) : BaseInitService(entry), _harbor(harbor) {}

    engine::Task<> Init() override {
        _harbor.Data.GetOrCreate();
        return engine::DoneTask();
    }

private:
    HarborDataProvider& _harbor;
};

}  // namespace game
