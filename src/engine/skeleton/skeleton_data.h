#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/graphics/material_ref.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/curve.h"

// A file of content/skeletons. Slots stand back to front; each is a joint that shows one attachment, a picture of the
// skin. The first skin is the usual one, and fills what the others lack. Animations move slots from where they stand,
// and show their frames evenly over the length; one that follows another on a track blends in over `mix` seconds.
// Lengths are world units, 100 units of a drawing, and a picture's data-pivot lies on its joint. A slot without an
// attachment is a bare joint: parts behind their body hang on one. What hangs on a slot with a `clip`, and its own
// picture, is seen only within that upright rectangle (left, bottom, width, height) around its joint, like a coin that
// sinks into its slot. content/skeletons/crumb.xml is the model.
//
//     <Skeleton material="Default" mix="0.15">
//         <Slot name="body" attachment="body"/>
//         <Slot name="arm" parent="body" position="0.3 0.8" attachment="open"/>      also rotation, scale, clip
//         <Skin name="default">
//             <Attachment name="body" sprite="worker/body"/> <Attachment name="open" sprite="worker/arm"/> …
//         </Skin>
//         <Animation name="wave" length="1">
//             <Slot name="arm" rotation="0:0 0.5:40 1:0" frames="open; fist"/>      also x, y, scaleX, scaleY, alpha
//             <Event name="hello" at="0.5"/>
//         </Animation>
//     </Skeleton>
namespace engine {

struct SkeletonSlot {
    std::string Name;
    int Parent = -1;  // comes before it in the list
    Vector2 Position;
    float Rotation = 0;
    Vector2 Scale{1, 1};
    std::string Attachment;
    Rect Clip = {};
    int ClippedBy = -1;  // the slot whose Clip applies: this one or its nearest parent with one
};

struct SkeletonSkin {
    std::string Name;
    std::map<std::string, SpriteRef, std::less<>> Attachments;
};

struct SkeletonAnimation {
    struct Movement {
        int Slot = 0;
        Curve X, Y, Rotation, ScaleX, ScaleY, Alpha;
        std::vector<std::string> Frames;
    };
    struct Event {
        std::string Name;
        float Time = 0;
    };
    std::string Name;
    float Length = 0;
    std::vector<Movement> Movements = {};
    std::vector<Event> Events = {};
};

struct SkeletonData {
    std::string Name;
    MaterialRef Material;
    float Mix = 0;
    std::vector<SkeletonSlot> Slots;
    std::vector<SkeletonSkin> Skins;
    std::vector<SkeletonAnimation> Animations;

    // Throws a TemplateError with file and line.
    static SkeletonData Load(std::string_view name);

    // -1 when there is none.
    int SlotNamed(std::string_view name) const;
    // Empty when neither that skin nor the first has it.
    SpriteRef Picture(std::string_view skin, std::string_view attachment) const;
};

}  // namespace engine
