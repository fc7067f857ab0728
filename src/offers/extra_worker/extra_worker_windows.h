/*
 * Opens the extra worker's window through a UI service that must outlive this object.
 */
#pragma once

#include "engine/tasks/task.h"

namespace game {

class UIService;

class ExtraWorkerWindows final {
public:
    explicit ExtraWorkerWindows(UIService& ui) : _ui(ui) {}

    engine::Task<> OpenExtraWorkerWindow();

private:
    UIService& _ui;
};

}  // namespace game
