#include "ui/localization/day_in_words.h"

#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
#include "ui/localization/localization_manager.h"

using namespace engine;

namespace game {

std::string DayInWords(DateTime date) {
    const ILocale& locale = LocalizationManager::Instance().Converter();
    const DateTime day = date.ToLocal();
    const std::vector<std::string> months =
        Split(locale.GetStringOr("month_names", "1. 2. 3. 4. 5. 6. 7. 8. 9. 10. 11. 12."), ' ');
    const FormatArgument parts[] = {day.Day(), months.at(day.Month() - 1), day.Year()};
    const bool isThisYear = day.Year() == LocalNow().Year();
    return locale.GetStringOr(isThisYear ? "day_of_month" : "day_of_year", "{0}. {1} {2}", parts);
}

}  // namespace game
