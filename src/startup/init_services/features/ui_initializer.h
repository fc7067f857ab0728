#pragma once

#include "startup/base_init_service.h"

namespace game {

class GameUIViewModel;

// Sets up the HUD. It runs last, when every feature has its data.
class UIInitializer final : public BaseInitService {
public:
    UIInitializer(ApplicationEntry& entry, GameUIViewModel& hud) : BaseInitService(entry), _hud(hud) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    GameUIViewModel& _hud;
};

}  // namespace game
