#include "ui/windows/ui_window_manager.h"

#include "engine/container/scene_container.h"
#include "engine/scene/define_component.h"
#include "framework/loggers/i_simple_logger.h"
#include "ui/layers/window_layer_controller.h"
#include "ui/windows/window_bindings.h"

DEFINE_COMPONENT(game::UiWindowManager)

namespace game {

using namespace engine;

namespace {

// The window may be open already, below the one that asks for it.
void BringToTop(UiWindowBase& window) {
    if (auto* layer = window.Owner().Get<WindowLayerController>()) layer->OnWindowOpen();
}

}  // namespace

Task<Ref<UiWindowBase>> UiWindowManager::ShowInstanceAsync(WindowType windowType, std::string windowId) {
    const std::string name = windowType.Name();
    try {
        _logger->Info("Requiring instance of " + name);
        Ref<UiWindowBase> window = InstanceOf(windowType, windowId);
        if (window->Owner().IsActive()) {
            BringToTop(*window);
        } else {
            window->Subject = {};
        }
        window->Owner().SetActive(true);
        _logger->Info("Instance of " + name + " was shown");
        Announce(*window);
        co_return window;
    } catch (const ContainerError&) {
        _logger->Error("No registered " + name + " window in container!");
        throw;
    } catch (const std::exception& failure) {
        _logger->Error(std::string("Error while showing the window! Reason: ") + failure.what());
        throw;
    }
}

UiWindowBase& UiWindowManager::InstanceOf(WindowType windowType, std::string_view windowId) {
    if (auto* bound = SceneContainer::Find<BoundWindow>(windowType.BindingId(windowId))) return *bound->Window;
    std::string variant = windowId.empty() ? "" : " for " + std::string(windowId);
    throw std::invalid_argument("no loaded scene has the window " + windowType.Name() + variant +
                                "; is it in settings/WindowList?");
}

void UiWindowManager::Announce(UiWindowBase& window) {
    try {
        WindowOpened(window);
    } catch (...) {
        HideOnClose(window);
        throw;
    }
    HideOnClose(window);
}

void UiWindowManager::HideOnClose(UiWindowBase& window) {
    auto registration = std::make_shared<ListenerId>();
    *registration = window.OnClose.Add(*this, [this, registration](UiWindowBase& windowToHide) {
        windowToHide.OnClose.Remove(*registration);
        windowToHide.Owner().SetActive(false);
        _logger->Info("Instance of " + windowToHide.Type().Name() + " was hidden");
    });
}

}  // namespace game
