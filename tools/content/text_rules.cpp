#include <set>

#include "content_checks.h"
#include "engine/strings/format.h"
#include "record_fields.h"
#include "save/config/config_class.h"

namespace game {

using namespace engine;

namespace {

// In every record class.
constexpr std::string_view kKeyFields[] = {
    "Name", "Title",       "Description",    "OverrideDescription",  "BubbleDescription",
    "Text", "SpeakerName", "TitleLocaleKey", "TitleLocalizationKey", "DescriptionLocalizationKey",
};

void CheckLanguages(const LocalizationSource& texts, Faults& faults) {
    for (const std::string& locale : texts.Locales()) {
        const LocalizationSource::Table& table = *texts.Map.Find(locale);
        for (const std::string& key : texts.Keys()) {
            const std::string* text = table.Find(key);
            if (!text || text->empty()) faults.push_back(Format("texts: {0} has no text in {1}", key, locale));
        }
    }
}

}  // namespace

void CheckTexts(const ContentSources& sources, Faults& faults) {
    CheckLanguages(sources.Texts, faults);
    const std::vector<std::string> known = sources.Texts.Keys();
    const std::set<std::string> keys(known.begin(), known.end());
    for (const auto& record : sources.Records) {
        for (std::string_view field : kKeyFields) {
            if (!ClassOf(*record).Find(field)) continue;
            for (const std::string& key : TextsIn(*record, field)) {
                if (keys.contains(key)) continue;
                faults.push_back(Format("{0}: there is no text \"{1}\"", sources.PlaceOf(*record, field), key));
            }
        }
    }
}

}  // namespace game
