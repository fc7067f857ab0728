#pragma once

#include "startup/base_init_service.h"

namespace game {

// The classes that templates name register themselves before main, so nothing is left to build. It keeps its place:
// reports of failed init services count them.
class BindingInitializer final : public BaseInitService {
public:
    explicit BindingInitializer(ApplicationEntry& entry) : BaseInitService(entry) {}

    engine::Task<> Init() override { return engine::DoneTask(); }
    ExceptionBehaviour RegularInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    ExceptionBehaviour CleanInitBehaviour() const override { return ExceptionBehaviour::Continue; }
    engine::Task<> CleanInit() override { return engine::DoneTask(); }
};

}  // namespace game
