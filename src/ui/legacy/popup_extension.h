#pragma once

#include <map>
#include <string>

#include "ui/legacy/ui_root.h"
#include "ui/legacy/window_extension.h"

namespace game {

class PopupRootExtension;

// Of each group of windows, only one can be open. The others wait in a queue.
class PopupExtension : public WindowExtension, public IWindowBlocker {
public:
    PopupExtension()
        : WindowExtension({game::ExtensionUsageMethod::AfterInit, game::ExtensionUsageMethod::BeforeOpen}) {}

    const std::string& GroupID() const { return groupID; }
    void OnAfterInit() override;
    void OnBeforeWindowOpened() override;
    // Called when it is this window's turn.
    void Proceed() { std::erase(ParentWindow->OpenBlockers, this); }

    RECORD_FROM(WindowExtension, PopupExtension, groupID)

private:
    std::string groupID;
    engine::Ref<PopupRootExtension> _popupRoot;
    std::vector<engine::Ref<PopupExtension>> _groupPopups;
};

// Keeps the queue of each group.
class PopupRootExtension : public RootExtension {
public:
    bool IsNext(const PopupExtension& popup) const;
    void Enqueue(PopupExtension& popup);

    RECORD_FROM(RootExtension, PopupRootExtension)

private:
    void OnInit() override;
    void OnWindowClosed(const UIWindow& window);

    std::map<std::string, std::vector<engine::Ref<PopupExtension>>> _windowQueues;
};

}  // namespace game
