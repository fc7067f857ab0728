#pragma once

#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "engine/records/describe.h"

namespace game {

struct MiniLiveOpsDecorData {
    engine::SpriteRef EventIcon;
    engine::SpriteRef CurrencyIcon;
    engine::SpriteRef BackgroundIcon;
    engine::SpriteRef OfferCurrencyIcon;
    engine::Color RibbonsColor;
    engine::Color TitleColor;
    engine::Color BackgroundColor;
    engine::Color DescriptionColor;
    RECORD(MiniLiveOpsDecorData, EventIcon, CurrencyIcon, BackgroundIcon, OfferCurrencyIcon, RibbonsColor, TitleColor,
           BackgroundColor, DescriptionColor)
};

struct MiniLiveOpsSettings {
    float DelayBeforeShowingReward = 1;  // seconds
    engine::SpriteRef X2Icon;
    float X2ParticleChance = 0;
    engine::OrderedMap<std::string, MiniLiveOpsDecorData> DecorData;
    RECORD(MiniLiveOpsSettings, DelayBeforeShowingReward, X2Icon, X2ParticleChance, DecorData)
};

}  // namespace game
