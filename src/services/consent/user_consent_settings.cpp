/*
 * Searches the consent question's own texts, which come from records.
 */
#include "services/consent/user_consent_settings.h"

#include "engine/records/data_error.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::UserConsentSettings)
DEFINE_RECORD(game::UserConsentLocalization::Texts)
DEFINE_RECORD(game::UserConsentLocalization)

namespace game {

using namespace engine;

const UserConsentLocalization::Texts& UserConsentLocalization::For(std::string_view language) const {
    // The whole list is searched for the wanted language before en-US gets its turn, so an en-US
    // entry at the front can't hide a later match.
    for (std::string_view wanted : {language, std::string_view("en-US")}) {
        for (const Texts& texts : Languages) {
            if (texts.Code == wanted || texts.Locale == wanted) return texts;
        }
    }
    throw DataError("settings/UserConsentLocalization", "there are no texts for en-US");
}

}  // namespace game
