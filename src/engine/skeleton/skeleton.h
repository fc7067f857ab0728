#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/playing.h"
#include "engine/events/event.h"
#include "engine/graphics/drawable.h"
#include "engine/graphics/material_ref.h"

namespace engine {

struct SkeletonData;
struct SkeletonAnimation;

// For members that name a file of content/skeletons; skeleton_data.h describes the format.
class SkeletonRef {
public:
    SkeletonRef() = default;
    // Throws a TemplateError when the file is missing or has an error. With an empty name, there is no skeleton.
    explicit SkeletonRef(std::string_view name);
    std::string_view Name() const;
    const SkeletonData* Get() const { return _data.get(); }
    explicit operator bool() const { return _data != nullptr; }

private:
    friend class Skeleton;
    std::shared_ptr<const SkeletonData> _data;
};

template <>
struct TextForm<SkeletonRef> {
    static std::string_view Write(const SkeletonRef& ref) { return ref.Name(); }
    static bool Read(SkeletonRef& ref, std::string_view text) {
        ref = SkeletonRef(text);
        return true;
    }
};

// A figure of connected pictures, which plays named animations on tracks. Higher tracks override lower ones. Changes
// are visible in the next picture. An unknown animation, skin or slot throws std::invalid_argument. In the UI, it has
// the size that an Image of its drawings would have, with its origin at the object's position.
class Skeleton : public Drawable, public IPlaying {
public:
    SkeletonRef Data;
    std::string Animation;  // plays on track 0 from the start
    bool Loop = true;
    std::string Skin;
    float TimeScale = 1;
    Color Tint;
    bool FlipX = false;
    bool Clipping = true;  // false shows the whole parts that its slots cut off
    RECORD_FROM(Drawable, Skeleton, Data, Animation, Loop, Skin, TimeScale, Tint, FlipX, Clipping)

    // Replaces the track's present and queued animations.
    void SetAnimation(int track, std::string_view animation, bool loop);
    // Adds an animation after those that are there, with an additional delay. A loop ends with its present round.
    void AddAnimation(int track, std::string_view animation, bool loop, float delay = 0);
    void ClearTrack(int track);
    // Empty when the track plays nothing.
    std::string_view AnimationOn(int track) const;
    float TrackTime(int track) const;
    void SetTrackTime(int track, float seconds);
    bool HasAnimation(std::string_view animation) const;
    float Length(std::string_view animation) const;
    // Advances by this time at once.
    void Advance(float seconds);

    void SetSkin(std::string_view skin);
    // An empty name removes the attachment.
    void SetAttachment(std::string_view slot, std::string_view attachment);
    // Undoes all calls of SetAttachment.
    void SetToSetupPose() { _attachments.clear(); }

    // The materials of its data; and the materials that replace them, by their names.
    std::vector<MaterialRef> Materials() const;
    std::map<std::string, MaterialRef, std::less<>> MaterialOverrides;

    // Raised with the name of an authored event; and with the name of an animation at the end of each round.
    Event<std::string_view> EventReached;
    Event<std::string_view> Completed;

    void Draw(DrawList& list, const Affine& worldToScreen) const override;
    float UnitInUi() const override;

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    struct Entry {
        std::shared_ptr<const SkeletonAnimation> Animation;
        bool Loops;
        float Begins;  // at this time of the previous entry
    };
    struct Track {
        std::vector<Entry> Queue;  // the first one plays
        float Time = 0;
        bool IsFresh = true;
        // The previous animation, which fades out from its last pose during the remaining seconds.
        Entry Before = {};
        float BeforeTime = 0;
        float MixLeft = 0;
    };
    struct Notice {
        std::shared_ptr<const SkeletonAnimation> Source;  // keeps the name alive
        std::string_view Name;
        bool IsCompletion;
    };

    bool Step(float seconds) override;
    const SkeletonData& Loaded() const;
    std::shared_ptr<const SkeletonAnimation> Find(std::string_view animation) const;
    void MixOut(Track& track) const;
    void AdvanceTrack(Track& track, float seconds);

    std::map<int, Track> _tracks;
    std::map<int, std::string> _attachments;  // by slot
    std::vector<Notice> _notices;
    mutable std::vector<Affine> _placements;
};

}  // namespace engine
