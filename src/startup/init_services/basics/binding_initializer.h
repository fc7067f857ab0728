#pragma once

#include "startup/base_init_service.h"

namespace game {

// Does nothing: the classes that templates name register themselves before main. It stays so that the other init
// services keep their numbers in error reports.
class BindingInitializer final : public BaseInitService {
public:
    explicit BindingInitializer(ApplicationEntry& entry) : BaseInitService(entry) {}

    engine::Task<> Init() override { return engine::DoneTask(); }
    ExceptionBehaviour RegularInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    ExceptionBehaviour CleanInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    engine::Task<> CleanInit() override { return engine::DoneTask(); }
};

}  // namespace game
