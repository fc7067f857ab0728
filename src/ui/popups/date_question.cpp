#include "ui/popups/date_question.h"

#include "engine/device/device.h"
#include "engine/scene/define_component.h"
#include "startup/application_entry.h"
#include "startup/init_services/basics/save_before_leap.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::DateQuestionViewModel)

namespace game {

DateQuestion::DateQuestion(ApplicationEntry& entry, SaveBeforeLeap& save, UIService& ui) {
    entry.InGame.Add(*this, [&save, &ui] {
        if (!save.MustAsk()) return;
        ui.ShowWindow<DateQuestionViewModel>([&save](DateQuestionViewModel& window) {
            auto goBack = [&save] {
                save.GoBackAtNextStart();
                engine::Device::Current().Restart();
            };
            window.Init(goBack, [&save] { save.Stay(); });
        });
    });
}

}  // namespace game
