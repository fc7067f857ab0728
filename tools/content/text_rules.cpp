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

}  // namespace

void CheckTexts(const ContentSources& sources, Faults& faults) {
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
