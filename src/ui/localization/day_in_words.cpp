/*
 * Writes a date in local time with the month names and word order of the player's language.
 */
#include "ui/localization/day_in_words.h"

#include "engine/strings/strings.h"
#include "engine/strings/text_key.h"
#include "engine/time/world_clock.h"
#include "ui/localization/localization_manager.h"

using namespace engine;

namespace game {

std::string DayInWords(DateTime date) {
    const ILocale& locale = LocalizationManager::Instance().Converter();
    const DateTime day = date.ToLocal();
    const std::vector<std::string> names = Split(locale.GetStringOr("month_names"_text, ""), ' ');
    // Without exactly twelve names the month becomes a number, so March is "3.".
    const std::string month = names.size() == 12 ? names[day.Month() - 1] : Format("{0}.", day.Month());
    const FormatArgument parts[] = {day.Day(), month, day.Year()};
    const bool isThisYear = day.Year() == LocalNow().Year();
    // The default text shows the year even if it is the current one.
    return locale.GetStringOr(isThisYear ? "day_of_month"_text : "day_of_year"_text, "{0}. {1} {2}", parts);
}

}  // namespace game
