#pragma once

#include "features/harbor/harbor_service.h"
#include "startup/base_init_service.h"

namespace game {

class HarborInitializer final : public BaseInitService {
public:
    HarborInitializer(ApplicationEntry& entry, HarborService& harbor) : BaseInitService(entry), _harbor(harbor) {}

    engine::Task<> Init() override {
        _harbor.ForgetWithdrawn();
        return engine::DoneTask();
    }

private:
    HarborService& _harbor;
};

}  // namespace game
