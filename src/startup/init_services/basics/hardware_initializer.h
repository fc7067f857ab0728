#pragma once

#include "startup/base_init_service.h"

namespace game {

// Asks for 60 frames a second.
class HardwareInitializer final : public BaseInitService {
public:
    explicit HardwareInitializer(ApplicationEntry& entry) : BaseInitService(entry) {}

    engine::Task<> Init() override;
    ExceptionBehaviour RegularInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    ExceptionBehaviour CleanInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    engine::Task<> CleanInit() override { return engine::DoneTask(); }
};

}  // namespace game
