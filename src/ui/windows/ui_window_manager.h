#pragma once

#include "engine/container/injected.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

class ISimpleLogger;

// Exists for the whole run. All windows are children of its object. It doesn't know which ones are open.
class UiWindowManager : public engine::Component, public IUiManager {
public:
    engine::Event<UiWindowBase&> WindowOpened;

    void Construct(engine::Named<ISimpleLogger, "UiManager"> logger) { _logger = &*logger; }

    using IUiManager::InstanceOf;
    using IUiManager::ShowInstanceAsync;
    engine::Task<engine::Ref<UiWindowBase>> ShowInstanceAsync(WindowType windowType,
                                                              std::string windowId = {}) override;
    UiWindowBase& InstanceOf(WindowType windowType, std::string_view windowId = {}) override;

    RECORD_FROM(engine::Component, UiWindowManager)

private:
    void Announce(UiWindowBase& window);
    void HideOnClose(UiWindowBase& window);

    ISimpleLogger* _logger = nullptr;
};

}  // namespace game
