/*
 * Shows tints through the skeleton's MaterialOverrides, keyed by material name, so the source
 * materials keep their own tint. The copies live in a component on the skeleton's object, and the
 * fades are bound to that component, so killing its tweens stops the fades of this one skeleton.
 * Updating puts copies into the overrides, resetting takes them out, and clearing the cache drops
 * just the component's references, while the overrides hold theirs.
 */
#include "framework/effects/skeleton_tint.h"

#include <map>
#include <string>

#include "engine/motion/tween.h"
#include "engine/scene/define_component.h"
#include "engine/scene/scenes.h"
#include "engine/skeleton/skeleton.h"

namespace game {

using namespace engine;

// Added to the object of a skeleton that was tinted. Holds copies of its materials; their fades end with this
// component.
class SkeletonTintCopies final : public Component {
public:
    RECORD_FROM(Component, SkeletonTintCopies)

    static SkeletonTintCopies& Of(Skeleton& skeleton) {
        auto* copies = skeleton.Owner().Get<SkeletonTintCopies>();
        return copies ? *copies : skeleton.Owner().Add<SkeletonTintCopies>();
    }

    const MaterialRef& CopyOf(const MaterialRef& source) {
        // The name is the key, so materials of the same name share one copy, made from the first
        // of them.
        MaterialRef& copy = _copies[std::string(source.Name())];
        if (!copy) copy = source.Copy();
        return copy;
    }

    Tween Fade(MaterialRef material, Color color, float duration) {
        return Animate(material->Tint, color, duration, [material](Color now) { material->Tint = now; }).BoundTo(*this);
    }

    void Clear() { _copies.clear(); }

private:
    std::map<std::string, MaterialRef> _copies;
};

}  // namespace game

DEFINE_COMPONENT(game::SkeletonTintCopies)

namespace game {

void UpdateSkeletonMaterial(Skeleton& skeleton, Color color, float duration) {
    auto& copies = SkeletonTintCopies::Of(skeleton);
    // Must come first: the completion step of an earlier reset would otherwise erase an override
    // that is set below.
    KillTweensOf(copies);
    for (const MaterialRef& source : skeleton.Materials()) {
        MaterialRef& shown = skeleton.MaterialOverrides[std::string(source.Name())];
        // Read before the override is replaced. After a cache clear, CopyOf makes a new copy with
        // the source's tint, yet the fade must go on from the tint now shown.
        Color from = shown ? shown->Tint : source->Tint;
        shown = copies.CopyOf(source);
        shown->Tint = duration > 0 ? from : color;
        if (duration > 0) copies.Fade(shown, color, duration);
    }
}

void ResetSkeletonMaterial(Skeleton& skeleton, float duration) {
    if (skeleton.MaterialOverrides.empty()) return;
    auto& copies = SkeletonTintCopies::Of(skeleton);
    KillTweensOf(copies);
    if (duration <= 0) return skeleton.MaterialOverrides.clear();
    for (const MaterialRef& source : skeleton.Materials()) {
        auto shown = skeleton.MaterialOverrides.find(source.Name());
        if (shown == skeleton.MaterialOverrides.end()) continue;
        // An override equal to its source is no copy, and a fade would write into the source, so
        // it is dropped at once.
        if (shown->second == source) {
            skeleton.MaterialOverrides.erase(shown);
            continue;
        }
        // The override goes when its tint has reached the source's, so the tint doesn't jump. The
        // name is copied because the iterator may no longer be valid by then.
        copies.Fade(shown->second, source->Tint, duration).OnComplete([skeleton = Ref(&skeleton), name = shown->first] {
            if (skeleton) skeleton->MaterialOverrides.erase(name);
        });
    }
}

void ClearSkeletonCache(Skeleton& skeleton) {
    if (auto* copies = skeleton.Owner().Get<SkeletonTintCopies>()) copies->Clear();
}

void ClearAllCache() {
    for (auto* copies : Scenes::Current().AllComponents<SkeletonTintCopies>(true)) copies->Clear();
}

}  // namespace game
