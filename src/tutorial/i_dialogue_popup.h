#pragma once

#include <optional>
#include <string>
#include <vector>

#include "ui/windows/window_type.h"

namespace game {

class UiWindowBase;
struct DialogueReplicaConfig;

// The window in which characters talk.
class IDialoguePopup {
public:
    virtual ~IDialoguePopup() = default;

    virtual std::optional<WindowType> Type() const = 0;
    // Starts the shown window on the first replica.
    virtual void Init(UiWindowBase& window, const std::string& dialogueId,
                      const std::vector<const DialogueReplicaConfig*>& replicas) = 0;
};

class NoDialoguePopup : public IDialoguePopup {
public:
    std::optional<WindowType> Type() const override { return std::nullopt; }
    void Init(UiWindowBase&, const std::string&, const std::vector<const DialogueReplicaConfig*>&) override {}
};

}  // namespace game
