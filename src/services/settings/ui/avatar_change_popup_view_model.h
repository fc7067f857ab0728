#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "services/settings/ui/choice_window.h"

namespace game {

class AvatarsService;
class GameUIViewModel;
class ICommandsProcessor;
class IToasts;

class AvatarItemViewModel final : public ChoiceItemViewModel {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<bool> IsLocked{this};

    BOUND(Icon, IsLocked)
    RECORD_FROM(ChoiceItemViewModel, AvatarItemViewModel)
};

// The window with the portraits. When it opens, the mark for a new portrait is removed from the HUD.
class AvatarChangePopupViewModel final : public ChoiceWindow {
public:
    void Construct(GameUIViewModel& gameUI, IToasts& toasts, AvatarsService& avatars, ICommandsProcessor& commands);
    void Init();

    RECORD_FROM(ChoiceWindow, AvatarChangePopupViewModel)

private:
    bool TryChoose(const std::string& id) override;

    engine::Ref<GameUIViewModel> _gameUI;
    IToasts* _toasts = nullptr;
    AvatarsService* _avatars = nullptr;
    ICommandsProcessor* _commands = nullptr;
};

}  // namespace game
