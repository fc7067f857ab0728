#pragma once

#include <map>
#include <string>

#include "ui/legacy/ui_window.h"

namespace game {

// Extends what a UIRoot does.
class RootExtension : public engine::Component {
public:
    engine::Ref<UIRoot> Root;

    void Init(UIRoot& root);

    RECORD_FROM(engine::Component, RootExtension)

protected:
    virtual void OnInit() {}
};

// The older window system of the framework: a fixed list of windows, and a stack of the open ones.
class UIRoot : public engine::Component {
public:
    engine::Event<UIWindow&> WindowOpened, WindowClosed;

    const std::string& ID() const { return id; }
    void Init(bool openDefaultWindows);
    void OpenDefaultWindows();
    // Finds a window by the name of its object. Throws for an unknown name.
    UIWindow& GetWindow(const std::string& windowName) const;

    engine::Task<> OpenWindow(UIWindow* window, WindowOpenMethod openMethod);
    engine::Task<> OpenWindow(const std::string& windowName, WindowOpenMethod openMethod);
    engine::Task<> CloseWindow(UIWindow& window);
    engine::Task<> CloseWindow(const std::string& windowName) { return CloseWindow(GetWindow(windowName)); }
    void CloseAll();

    void NotifyWindowOpened(UIWindow& window) { WindowOpened(window); }
    void NotifyWindowClosed(UIWindow& window) { WindowClosed(window); }

    // Searches the extensions of all windows.
    template <class T>
    T* GetExtension() const {
        return FirstOfClass<T>(_windowExtensions);
    }
    template <class T>
    std::vector<T*> GetExtensions() const {
        return AllOfClass<T>(_windowExtensions);
    }
    template <class T>
    T* GetRootExtension() const {
        return FirstOfClass<T>(rootExtensions);
    }

    RECORD_FROM(engine::Component, UIRoot, id, windows, rootExtensions, disableWindowsOnAwake, autoInit)

private:
    void OnCreated() override;
    void OnStarted() override;
    void InitWindows();
    void CloseTop();

    std::string id;
    std::vector<engine::Ref<UIWindow>> windows;
    std::vector<engine::Ref<RootExtension>> rootExtensions;
    bool disableWindowsOnAwake = true;
    bool autoInit = false;

    std::map<std::string, engine::Ref<UIWindow>> _windowMap;
    std::vector<engine::Ref<UIWindow>> _currentOpenedWindows;  // the last one is on top
    std::vector<engine::Ref<WindowExtension>> _windowExtensions;
    bool _isInitialized = false;
};

}  // namespace game
