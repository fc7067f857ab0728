/*
 * Looks up how a character is drawn in dialogues: first the character by id, then one of that
 * character's skins. Both steps share one search that falls back to the first entry, so wrong ids
 * still give a usable look.
 */
#include "ui/dialogues/dialogue_settings.h"

#include "engine/log/log.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::DialogueSettings::SkinData)
DEFINE_RECORD(game::DialogueSettings::CharacterData)
DEFINE_RECORD(game::DialogueSettings)

namespace game {
namespace {

template <class T>
const T& FoundOrFirst(const std::vector<T>& list, std::string T::* key, const std::string& id, const char* complaint) {
    // The complaint is logged before at(0), so an empty list leaves a log line and then throws
    // std::out_of_range.
    auto found = std::ranges::find(list, id, key);
    if (found != list.end()) return *found;
    engine::LogError(complaint + id);
    return list.at(0);
}

}  // namespace

auto DialogueSettings::GetCharacterData(const std::string& id, const std::string& skinId) const -> const SkinData& {
    const auto& character = FoundOrFirst(CharactersData, &CharacterData::Id, id, "Missed character data for: ");
    return FoundOrFirst(character.Skins, &SkinData::SkinId, skinId, "Missed character skin for: ");
}

}  // namespace game
