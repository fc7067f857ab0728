#pragma once

#include <string>
#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/records/describe.h"

namespace game {

// How characters look in dialogues.
struct DialogueSettings {
    struct SkinData {
        std::string SkinId;
        engine::SpriteRef Icon;
        engine::Color NameColor;
        engine::Color NameBackgroundColor;
        engine::Color NameShadowColor;
        engine::Color TextLineColor;
        RECORD(SkinData, SkinId, Icon, NameColor, NameBackgroundColor, NameShadowColor, TextLineColor)
    };
    struct CharacterData {
        std::string Id;
        std::vector<SkinData> Skins;
        RECORD(CharacterData, Id, Skins)
    };

    std::vector<CharacterData> CharactersData;
    RECORD(DialogueSettings, CharactersData)

    // An unknown character or skin is logged, and the first one is used. Throws when there are none.
    const SkinData& GetCharacterData(const std::string& id, const std::string& skinId) const;
};

}  // namespace game
