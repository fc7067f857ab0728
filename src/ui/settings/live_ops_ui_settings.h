#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "save/config/liveops/live_ops_type.h"

// How live ops dress their windows and bubbles.
namespace game {

struct BattlePassDecorData {
    std::string TitleLocalizationKey;
    std::string DescriptionLocalizationKey;
    engine::SpriteRef Icon;
    engine::SpriteRef Decor;
    RECORD(BattlePassDecorData, TitleLocalizationKey, DescriptionLocalizationKey, Icon, Decor)
};

struct BattlePassSettings {
    engine::OrderedMap<std::string, BattlePassDecorData> DecorData;
    RECORD(BattlePassSettings, DecorData)
};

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

struct LiveOpsIconSettings {
    struct LiveOpsIconData {
        game::LiveOpsType LiveOpsType{};
        game::LiveOpsType VisualType{};
        engine::SpriteRef EntityBubbleIcon;
        RECORD(LiveOpsIconData, LiveOpsType, VisualType, EntityBubbleIcon)
    };

    std::vector<LiveOpsIconData> Icons;
    RECORD(LiveOpsIconSettings, Icons)

    // Each kind of event has its own file in settings/LiveOpsIconSettings/.
    static std::unique_ptr<LiveOpsIconSettings> LoadAll();

    // The icon of the first entry for both types; no picture when there is none.
    engine::SpriteRef TryGetValue(LiveOpsType type, LiveOpsType visualType) const;
};

}  // namespace game
