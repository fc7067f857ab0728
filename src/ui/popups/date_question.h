#pragma once

#include "ui/popups/two_options_popup_view_model.h"

namespace game {

class ApplicationEntry;
class SaveBeforeLeap;
class UIService;

// The device's date has gone back. Asks the player whether it was wrong before.
class DateQuestionViewModel final : public TwoOptionsPopupViewModel {
public:
    engine::Property<std::string> Text{this};

    BOUND(Text)
    RECORD_FROM(TwoOptionsPopupViewModel, DateQuestionViewModel)
};

class DateQuestion : public engine::Tracked {
public:
    DateQuestion(ApplicationEntry& entry, SaveBeforeLeap& save, UIService& ui);
};

}  // namespace game
