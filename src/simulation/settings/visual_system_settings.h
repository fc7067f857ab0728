/*
 * Holds the tunable numbers, colors, curves and asset references for the look of entities and
 * popups, grouped into one nested struct per topic. The outer struct has one member for each
 * group, or a list where the values depend on a key such as a rarity or a tag. Readers take single
 * groups directly and use the three methods for keyed lists. A new group needs its own RECORD, a
 * DEFINE_RECORD in the .cpp, a member, and a place in the outer RECORD.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/graphics/material_ref.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/curve.h"
#include "engine/scene/template.h"

namespace game {

// An enum class declared without a type is based on int, so its size is known and the structs
// below can hold it by value. Its enumerators aren't known here; code that names one must include
// the config header that defines it.
enum class AnimalRarity;
enum class DecorationTag;
enum class LiveOpsType;

// How entities and some popups look and move. Times are in seconds, lengths in world units.
struct VisualSystemSettings {
    // The spawn method of this name in view_spawn_methods.h carries just the starting position of
    // one flight. Timing and arc are common to such flights and are set here.
    struct FlyToPositionSpawnMethodSettings {
        float Time = 0;
        engine::Curve Curve;  // how far a flight has come, over time
        float MinExtraHeight = 0;
        float MaxExtraHeight = 0;
        // With 10, for example, a flight over 14 units gets no higher an arc than one over 10.
        float MaxDistance = 0;  // for greater distances, the arc doesn't get higher
        engine::Curve ExtraHeightCurve;
        float StartDelay = 0;
        RECORD(FlyToPositionSpawnMethodSettings, Time, Curve, MinExtraHeight, MaxExtraHeight, MaxDistance,
               ExtraHeightCurve, StartDelay)
    };
    struct EntityMaterialSettings {
        // Each look has a named field, so it is picked by name and not by an index.
        engine::MaterialRef Default, Blocked, Disabled, Inaccessible, Lighter, Grey, Incorrect, NonBuilt;
        RECORD(EntityMaterialSettings, Default, Blocked, Disabled, Inaccessible, Lighter, Grey, Incorrect, NonBuilt)
    };
    struct AreaUnlockedSettings {
        float ScaleDelay = 0;  // until the entities of an unlocked area appear
        RECORD(AreaUnlockedSettings, ScaleDelay)
    };
    struct EnergyPanelSettings {
        // Three cases, as the amount can also go over its limit; the bubble colors in
        // EnergyEntityBubbleSettings have no such case.
        engine::Color NotEnoughColor, EnoughColor, OverflowColor;
        RECORD(EnergyPanelSettings, NotEnoughColor, EnoughColor, OverflowColor)
    };
    struct EnergyGeneratorSettings {
        engine::Color EnoughTimeColor, NoTimeColor;
        float ShowOfferDelay = 0;
        RECORD(EnergyGeneratorSettings, EnoughTimeColor, NoTimeColor, ShowOfferDelay)
    };
    struct EnergyEntityBubbleSettings {
        engine::Color NotEnoughColor, EnoughColor;
        RECORD(EnergyEntityBubbleSettings, NotEnoughColor, EnoughColor)
    };
    struct AviaryAnimalRaritySettings {
        // The key that GetAviaryAnimalRaritySettings compares. Without a value it is the
        // enumerator with the number 0.
        AnimalRarity Rarity{};
        engine::Color ItemColor, IconColor, AmountColor, TextColor;
        RECORD(AviaryAnimalRaritySettings, Rarity, ItemColor, IconColor, AmountColor, TextColor)
    };
    struct AnimalSettings {
        // The delay applies once and the cooldown again and again. In both pairs, Min must not be
        // greater than Max.
        float MinAnimationDelay = 0, MaxAnimationDelay = 0;        // until the first animation
        float MinAnimationCooldown = 0, MaxAnimationCooldown = 0;  // after each animation
        RECORD(AnimalSettings, MinAnimationDelay, MaxAnimationDelay, MinAnimationCooldown, MaxAnimationCooldown)
    };
    struct HighlightSettings {
        // Counted in cells, unlike the lengths in the rest of these settings. The two directions
        // have separate ranges.
        int SearchRangeX = 0, SearchRangeY = 0;  // the number of cells around the camera
        float MinParticlesDuration = 0, MaxParticlesDuration = 0;
        float PlayNextParticleDelay = 0;
        RECORD(HighlightSettings, SearchRangeX, SearchRangeY, MinParticlesDuration, MaxParticlesDuration,
               PlayNextParticleDelay)
    };
    struct EffectTemplates {
        engine::TemplateRef ProductSourceBoosterEffectTemplate;
        RECORD(EffectTemplates, ProductSourceBoosterEffectTemplate)
    };
    struct ContentItemIconData {
        // There is no id, unlike in CurrencyStackData, so an entry can be told apart only by its
        // contents or its place in the list.
        std::string Icon;
        engine::Color Color;
        RECORD(ContentItemIconData, Icon, Color)
    };
    struct CurrencyStackData {
        // Compared exactly, including upper and lower case.
        std::string Id;
        // May be empty; TryGetStackIconPath then answers as if the entry didn't exist.
        std::string Icon;
        RECORD(CurrencyStackData, Id, Icon)
    };
    struct LiveOpsWindowColorsSettings {
        LiveOpsType VisualType{};
        engine::Color DecorColor1, DecorColor2;
        engine::SpriteRef LiveOpsImage;
        RECORD(LiveOpsWindowColorsSettings, VisualType, DecorColor1, DecorColor2, LiveOpsImage)
    };
    struct DecorationUISettings {
        // The key for GetDecorationUISettings. Each tag needs just one entry, as a second one is
        // never reached.
        DecorationTag Tag{};
        engine::Color BackgroundSelected, BackgroundDeselected, InnerBackgroundSelected, InnerBackgroundDeselected;
        RECORD(DecorationUISettings, Tag, BackgroundSelected, BackgroundDeselected, InnerBackgroundSelected,
               InnerBackgroundDeselected)
    };

    // Inside this struct the member hides the spawn method struct of the same name, which must be
    // written as game::FlyToPositionSpawnMethod here.
    FlyToPositionSpawnMethodSettings FlyToPositionSpawnMethod;
    EntityMaterialSettings EntityMaterial;
    AreaUnlockedSettings AreaUnlocked;
    EnergyPanelSettings EnergyPanel;
    EnergyGeneratorSettings EnergyGenerator;
    EnergyEntityBubbleSettings EnergyEntityBubble;
    // A rarity may be left out, so callers of the lookup must be ready for null.
    std::vector<AviaryAnimalRaritySettings> AviaryAnimalRarities;
    AnimalSettings Animal;
    HighlightSettings HighlightingSettings;
    EffectTemplates Effects;
    std::vector<ContentItemIconData> ContentItemIcons;
    std::vector<CurrencyStackData> CurrencyStacks;
    std::vector<LiveOpsWindowColorsSettings> LiveOpsWindowColors;
    // The order matters: the first entry also serves the tags that have none. With entries for
    // tags A and B, a lookup of C gives the colors of A. At least one entry is required.
    std::vector<DecorationUISettings> DecorationUI;
    RECORD(VisualSystemSettings, FlyToPositionSpawnMethod, EntityMaterial, AreaUnlocked, EnergyPanel, EnergyGenerator,
           EnergyEntityBubble, AviaryAnimalRarities, Animal, HighlightingSettings, Effects, ContentItemIcons,
           CurrencyStacks, LiveOpsWindowColors, DecorationUI)

    const AviaryAnimalRaritySettings* GetAviaryAnimalRaritySettings(AnimalRarity rarity) const;
    // For a tag without an entry it returns the first one. Throws when there are no entries.
    const DecorationUISettings& GetDecorationUISettings(DecorationTag tag) const;
    // Empty when there is no path.
    std::optional<std::string> TryGetStackIconPath(std::string_view id) const;
};

}  // namespace game
