#include <set>

#include "content_checks.h"
#include "engine/strings/format.h"
#include "record_fields.h"

namespace game {

using namespace engine;

namespace {

struct KeyField {
    std::string_view Class, Field;
};
constexpr KeyField kKeyFields[] = {{"BaseGameConfig", "Name"},
                                   {"EntityChainConfig", "Name"},
                                   {"MapLevelConfig", "Title"},
                                   {"DialogueReplicaConfig", "Text"},
                                   {"DialogueReplicaConfig", "SpeakerName"}};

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
        for (const auto& [className, field] : kKeyFields) {
            if (!IsOfClass(*record, className)) continue;
            for (const std::string& key : TextsIn(*record, field)) {
                if (keys.contains(key)) continue;
                faults.push_back(Format("{0}: there is no text \"{1}\"", sources.PlaceOf(*record, field), key));
            }
        }
    }
}

}  // namespace game
