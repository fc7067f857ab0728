#pragma once

#include "features/floating/floating_service.h"
#include "features/floating/views/floating_views.h"
#include "startup/base_init_service.h"

namespace game {

class FloatingInitializer final : public BaseInitService {
public:
    FloatingInitializer(ApplicationEntry& entry, FloatingService& waves, FloatingViews& views)
        : BaseInitService(entry), _waves(waves), _views(views) {}

    engine::Task<> Init() override {
        _waves.InitializeLevel();
        co_return;
    }
    engine::Task<> Release() override {
        _waves.Cleanup();
        _views.Clear();
        co_return;
    }

private:
    FloatingService& _waves;
    FloatingViews& _views;
};

}  // namespace game
