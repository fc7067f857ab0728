/*
 * Turns a skeleton's XML into a SkeletonData in one pass over the root's children, followed by a
 * check of names. Slots, skins and animations each have a reader, whose result is appended to the
 * data. The readers of slots and animations also get the data read so far, so a slot name resolves
 * only if that slot stands earlier in the document. Attachments are checked after the pass,
 * because a slot may name a picture of a skin that comes later. SlotNamed and Picture then answer
 * lookups in the lists.
 */
#include "engine/skeleton/skeleton_data.h"

#include "engine/math/vector_text.h"
#include "engine/scene/authored_element.h"

namespace engine {
namespace {

// The result is an index into Slots, so that list may only grow while loading. Sorting or erasing
// would break parents, clips and movements.
int ReadSlotName(const AuthoredElement& element, const char* attribute, const SkeletonData& data) {
    int slot = data.SlotNamed(element.Need(attribute));
    if (slot < 0) element.Fail(Format("no slot {0} stands before this", element.Need(attribute)));
    return slot;
}

Rect ReadClip(const AuthoredElement& element) {
    Rect clip;
    if (!ReadNumbers(element.Need("clip"), &clip.X, 4)) element.Fail("a clip needs its left, bottom, width and height");
    return clip;
}

SkeletonSlot ReadSlot(const AuthoredElement& element, const SkeletonData& data) {
    element.Allow({"name", "parent", "position", "rotation", "scale", "attachment", "clip"});
    SkeletonSlot slot{element.Need("name"),
                      element.Has("parent") ? ReadSlotName(element, "parent", data) : -1,
                      element.Get<Vector2>("position"),
                      element.Get<float>("rotation"),
                      element.Get("scale", Vector2{1, 1}),
                      element.Get<std::string>("attachment")};
    // The parent is complete by now, so copying its value carries the nearest clip down through
    // any depth of slots.
    if (slot.Parent >= 0) slot.ClippedBy = data.Slots[slot.Parent].ClippedBy;
    if (element.Has("clip")) {
        slot.Clip = ReadClip(element);
        // Load appends the slot after this returns, so the present size is its index. With two
        // slots read, a third one with a clip gets 2, in place of the value from its parent.
        slot.ClippedBy = static_cast<int>(data.Slots.size());
    }
    return slot;
}

SkeletonSkin ReadSkin(const AuthoredElement& element) {
    element.Allow({"name"});
    SkeletonSkin skin{element.Need("name"), {}};
    for (const AuthoredElement& child : element.Children()) {
        if (child.Tag() != "Attachment") child.Fail(Format("a Skin has no element {0}", child.Tag()));
        child.Allow({"name", "sprite"});
        // A repeated name replaces the earlier sprite.
        skin.Attachments[child.Need("name")] = child.Need<SpriteRef>("sprite");
    }
    return skin;
}

SkeletonAnimation ReadAnimation(const AuthoredElement& element, const SkeletonData& data) {
    element.Allow({"name", "length"});
    SkeletonAnimation animation{element.Need("name"), element.Need<float>("length")};
    // Written as a negation so that NaN fails too.
    if (!(animation.Length > 0)) element.Fail("the length must be greater than 0");
    for (const AuthoredElement& child : element.Children()) {
        if (child.Tag() == "Event") {
            child.Allow({"name", "at"});
            // An event without a time comes at the end of the animation.
            animation.Events.push_back({child.Need("name"), child.Get("at", animation.Length)});
        } else if (child.Tag() == "Slot") {
            child.Allow({"name", "x", "y", "rotation", "scaleX", "scaleY", "alpha", "frames"});
            animation.Movements.push_back({ReadSlotName(child, "name", data), child.Get<Curve>("x"),
                                           child.Get<Curve>("y"), child.Get<Curve>("rotation"),
                                           child.Get<Curve>("scaleX"), child.Get<Curve>("scaleY"),
                                           child.Get<Curve>("alpha"), child.Get<std::vector<std::string>>("frames")});
        } else {
            child.Fail(Format("an Animation has no element {0}", child.Tag()));
        }
    }
    // Stable, so events of the same time stay in the order of the document.
    std::ranges::stable_sort(animation.Events, {}, &SkeletonAnimation::Event::Time);
    return animation;
}

}  // namespace

SkeletonData SkeletonData::Load(std::string_view name) {
    SkeletonData data;
    data.Name = name;
    pugi::xml_document document;
    AuthoredElement root = AuthoredElement::Open(document, "skeletons/" + data.Name, "Skeleton");
    root.Allow({"material", "mix"});
    data.Mix = root.Get<float>("mix");
    data.Material = root.Get("material", MaterialRef("Default"));
    for (const AuthoredElement& element : root.Children()) {
        if (element.Tag() == "Slot") {
            data.Slots.push_back(ReadSlot(element, data));
        } else if (element.Tag() == "Skin") {
            data.Skins.push_back(ReadSkin(element));
        } else if (element.Tag() == "Animation") {
            data.Animations.push_back(ReadAnimation(element, data));
        } else {
            element.Fail(Format("a Skeleton has no element {0}", element.Tag()));
        }
    }
    if (data.Skins.empty()) root.Fail("a Skeleton needs a Skin");
    // One skin with the attachment is enough, so Picture can still come back empty for another
    // skin. An empty name passes, as for a bare joint.
    auto require = [&](const std::string& attachment) {
        auto has = [&](const SkeletonSkin& skin) { return skin.Attachments.contains(attachment); };
        if (!attachment.empty() && std::ranges::none_of(data.Skins, has))
            root.Fail(Format("no Skin has the attachment {0}", attachment));
    };
    for (const SkeletonSlot& slot : data.Slots) require(slot.Attachment);
    for (const SkeletonAnimation& animation : data.Animations) {
        for (const auto& movement : animation.Movements) std::ranges::for_each(movement.Frames, require);
    }
    return data;
}

int SkeletonData::SlotNamed(std::string_view name) const {
    auto found = std::ranges::find(Slots, name, &SkeletonSlot::Name);
    return found == Slots.end() ? -1 : static_cast<int>(found - Slots.begin());
}

SpriteRef SkeletonData::Picture(std::string_view skin, std::string_view attachment) const {
    // An unknown skin gives end() and is skipped, so the first skin answers alone.
    for (auto searched : {std::ranges::find(Skins, skin, &SkeletonSkin::Name), Skins.begin()}) {
        if (searched == Skins.end()) continue;
        auto found = searched->Attachments.find(attachment);
        if (found != searched->Attachments.end()) return found->second;
    }
    return {};
}

}  // namespace engine
