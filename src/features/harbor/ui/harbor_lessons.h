/*
 * Turns to the window manager, held lazily, only when ship rows are asked for; the buoy masks go
 * through the entity's own view and need no window.
 */
#pragma once

#include "engine/container/injected.h"
#include "features/harbor/i_harbor_lessons.h"

namespace game {

class HarborOrderPanelViewModel;
class IUiManager;

class HarborLessons final : public IHarborLessons {
public:
    explicit HarborLessons(engine::Lazy<IUiManager> windows) : _windows(windows) {}

    void ShowBuoyMasks(GameEntity& harbor, bool areShown) override;
    int ShipViewCount() const override;
    bool UpdateShipView(int shipIndex) override;

private:
    HarborOrderPanelViewModel& OrderPanel() const;

    engine::Lazy<IUiManager> _windows;
};

}  // namespace game
