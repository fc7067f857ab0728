/*
 * Asks the player about a doubtful date once the game is entered. If SaveBeforeLeap holds no
 * doubt, no window opens. Otherwise confirming goes to the other save through a restart, and
 * cancelling stays with the present one.
 */
#include "ui/popups/date_question.h"

#include "engine/device/device.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "startup/application_entry.h"
#include "startup/init_services/basics/save_before_leap.h"
#include "ui/localization/day_in_words.h"
#include "ui/localization/localization_manager.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::DateQuestionViewModel)

namespace game {

using namespace engine;

namespace {

// Joins two sentences: the first depends on HasLeftIt and names both days, the second depends on
// IsAskedAgain.
std::string TextOf(const DateDoubt& doubt) {
    const ILocale& locale = LocalizationManager::Instance().Converter();
    const std::string question = locale.GetString(doubt.HasLeftIt ? "date_back_left"_text : "date_back_text"_text,
                                                  DayInWords(doubt.Later), DayInWords(doubt.Now));
    return question + " " + locale.GetString(doubt.IsAskedAgain ? "date_back_again"_text : "date_back_first"_text);
}

}  // namespace

DateQuestion::DateQuestion(ApplicationEntry& entry, SaveBeforeLeap& save, UIService& ui) {
    // The callbacks keep references to save and ui, so both must outlive them.
    entry.InGame.Add(*this, [&save, &ui] {
        if (!save.Doubt()) return;
        ui.ShowWindow<DateQuestionViewModel>([&save](DateQuestionViewModel& window) {
            auto goBack = [&save] {
                // The choice has to be made before the restart, since it takes effect at the next
                // start.
                save.GoToOtherAtNextStart();
                engine::Device::Current().Restart();
            };
            window.Text = TextOf(*save.Doubt());
            window.Init(goBack, [&save] { save.Stay(); });
        });
    });
}

}  // namespace game
