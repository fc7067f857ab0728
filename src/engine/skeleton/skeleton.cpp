#include "engine/skeleton/skeleton.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/render/draw_sprite.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton_data.h"
#include "engine/strings/format.h"

DEFINE_COMPONENT(engine::Skeleton)

namespace engine {
namespace {

struct SlotPose {
    Vector2 Offset;
    float Rotation = 0;
    Vector2 Scale{1, 1};
    float Alpha = 1;
    std::string_view Attachment;

    void Take(const SkeletonAnimation& animation, bool loops, float time, int slot) {
        time = loops ? std::fmod(time, animation.Length) : std::min(time, animation.Length);
        for (const auto& movement : animation.Movements) {
            if (movement.Slot == slot) Take(movement, time, animation.Length);
        }
    }

    void MoveTowards(const SlotPose& other, float part) {
        Offset = Lerp(Offset, other.Offset, part);
        Rotation = Lerp(Rotation, other.Rotation, part);
        Scale = Lerp(Scale, other.Scale, part);
        Alpha = Lerp(Alpha, other.Alpha, part);
    }

    void Take(const SkeletonAnimation::Movement& movement, float time, float length) {
        auto take = [time](float& value, const Curve& curve) {
            if (!curve.Empty()) value = curve.At(time);
        };
        take(Offset.X, movement.X);
        take(Offset.Y, movement.Y);
        take(Rotation, movement.Rotation);
        take(Scale.X, movement.ScaleX);
        take(Scale.Y, movement.ScaleY);
        take(Alpha, movement.Alpha);
        if (movement.Frames.empty()) return;
        auto frame = static_cast<size_t>(time / length * static_cast<float>(movement.Frames.size()));
        Attachment = movement.Frames[std::min(frame, movement.Frames.size() - 1)];
    }
};

}  // namespace

SkeletonRef::SkeletonRef(std::string_view name) {
    if (!name.empty()) _data = std::make_shared<SkeletonData>(SkeletonData::Load(name));
}

std::string_view SkeletonRef::Name() const { return _data ? _data->Name : std::string_view(); }

const SkeletonData& Skeleton::Loaded() const {
    if (!Data) throw std::logic_error(Owner().Path() + ": the Skeleton has no Data");
    return *Data.Get();
}

std::shared_ptr<const SkeletonAnimation> Skeleton::Find(std::string_view animation) const {
    auto found = std::ranges::find(Loaded().Animations, animation, &SkeletonAnimation::Name);
    if (found == Loaded().Animations.end())
        throw std::invalid_argument(Format("the skeleton {0} has no animation {1}", Data.Name(), animation));
    return {Data._data, &*found};
}

bool Skeleton::HasAnimation(std::string_view animation) const {
    return Data && std::ranges::count(Loaded().Animations, animation, &SkeletonAnimation::Name) > 0;
}

float Skeleton::Length(std::string_view animation) const { return Find(animation)->Length; }

void Skeleton::OnCreated() {
    if (!Animation.empty()) SetAnimation(0, Animation, Loop);
}

void Skeleton::OnEnabled() { Playback::Current().Wake(*this, Playback::Turn::Skeletons); }

// ---- tracks

void Skeleton::SetAnimation(int track, std::string_view animation, bool loop) {
    Entry entry{Find(animation), loop, 0};
    Track& changed = _tracks[track];
    MixOut(changed);
    changed.Queue = {std::move(entry)};
    OnEnabled();
}

// Starts the track from the beginning and blends from the present animation. If that hasn't been visible, because it is
// hidden or was only just set, there is no blending.
void Skeleton::MixOut(Track& track) const {
    if (!IsWorking()) {
        track.MixLeft = 0;
    } else if (!track.Queue.empty() && !track.IsFresh) {
        track.Before = track.Queue[0];
        track.BeforeTime = track.Time;
        track.MixLeft = Loaded().Mix;
    }
    track.Time = 0;
    track.IsFresh = true;
}

void Skeleton::AddAnimation(int track, std::string_view animation, bool loop, float delay) {
    auto found = _tracks.find(track);
    if (found == _tracks.end()) return SetAnimation(track, animation, loop);
    std::vector<Entry>& queue = found->second.Queue;
    const float time = found->second.Time;
    float length = queue.back().Animation->Length;
    float end = length;
    if (queue.size() == 1) end = queue[0].Loops ? (std::floor(time / length) + 1) * length : std::max(time, length);
    queue.push_back({Find(animation), loop, end + delay});
    OnEnabled();
}

void Skeleton::ClearTrack(int track) { _tracks.erase(track); }

std::string_view Skeleton::AnimationOn(int track) const {
    return _tracks.contains(track) ? _tracks.at(track).Queue[0].Animation->Name : std::string_view();
}

float Skeleton::TrackTime(int track) const { return _tracks.contains(track) ? _tracks.at(track).Time : 0; }

void Skeleton::SetTrackTime(int track, float seconds) {
    if (!_tracks.contains(track)) return;
    _tracks.at(track).Time = std::max(seconds, 0.0f);
    _tracks.at(track).MixLeft = 0;
    OnEnabled();
}

void Skeleton::Advance(float seconds) {
    for (auto& [index, track] : _tracks) AdvanceTrack(track, std::max(seconds, 0.0f));
    // Called after all tracks have advanced, since listeners may change the tracks.
    while (!_notices.empty() && IsAlive()) {
        Notice notice = std::move(_notices.front());
        _notices.erase(_notices.begin());
        Guarded("skeleton", [&] { (notice.IsCompletion ? Completed : EventReached)(notice.Name); });
    }
}

void Skeleton::AdvanceTrack(Track& track, float seconds) {
    while (true) {
        const Entry& entry = track.Queue[0];
        float length = entry.Animation->Length;
        float from = std::exchange(track.IsFresh, false) && track.Time == 0 ? -1 : track.Time;
        float to = track.Time + seconds;
        bool ends = track.Queue.size() > 1 && to >= track.Queue[1].Begins;
        track.Time = ends ? track.Queue[1].Begins : to;
        track.MixLeft = std::max(0.0f, track.MixLeft - seconds);

        int lastRound = entry.Loops ? static_cast<int>(track.Time / length) : 0;
        for (int round = std::max(0, static_cast<int>(from / length)); round <= lastRound; ++round) {
            auto isPassed = [&](float at) {
                at += static_cast<float>(round) * length;
                return at > from && at <= track.Time;
            };
            for (const auto& event : entry.Animation->Events) {
                if (isPassed(event.Time)) _notices.push_back({entry.Animation, event.Name, false});
            }
            if (isPassed(length)) _notices.push_back({entry.Animation, entry.Animation->Name, true});
        }
        if (!ends) return;
        seconds = to - track.Time;
        MixOut(track);
        track.Queue.erase(track.Queue.begin());
    }
}

bool Skeleton::Step(float seconds) {
    Advance(seconds * TimeScale);
    return std::ranges::any_of(_tracks, [](const auto& numbered) {
        const Track& track = numbered.second;
        const Entry& entry = track.Queue[0];
        return track.Queue.size() > 1 || entry.Loops || track.Time < entry.Animation->Length || track.MixLeft > 0;
    });
}

// ---- looks

void Skeleton::SetSkin(std::string_view skin) {
    if (std::ranges::count(Loaded().Skins, skin, &SkeletonSkin::Name) == 0)
        throw std::invalid_argument(Format("the skeleton {0} has no skin {1}", Data.Name(), skin));
    Skin = skin;
}

void Skeleton::SetAttachment(std::string_view slot, std::string_view attachment) {
    int index = Loaded().SlotNamed(slot);
    if (index < 0 || (!attachment.empty() && !Loaded().Picture(Skin, attachment)))
        throw std::invalid_argument(Format("the skeleton {0} can't show {1} in {2}", Data.Name(), attachment, slot));
    _attachments[index] = attachment;
}

std::vector<MaterialRef> Skeleton::Materials() const {
    if (!Data || !Loaded().Material) return {};
    return {Loaded().Material};
}

void Skeleton::Draw(DrawList& list, const Affine& worldToScreen) const {
    if (!Data) return;
    const SkeletonData& data = Loaded();
    auto replaced = MaterialOverrides.find(data.Material.Name());
    const MaterialRef& material = replaced == MaterialOverrides.end() ? data.Material : replaced->second;
    Affine root = worldToScreen * Owner().ToWorld() * Affine::Placed({}, 0, {FlipX ? -1.0f : 1.0f, 1});

    _placements.clear();
    for (const SkeletonSlot& slot : data.Slots) {
        int index = static_cast<int>(_placements.size());
        SlotPose pose{.Attachment = _attachments.contains(index) ? _attachments.at(index) : slot.Attachment};
        for (const auto& [number, track] : _tracks) {
            SlotPose before = pose;
            pose.Take(*track.Queue[0].Animation, track.Queue[0].Loops, track.Time, index);
            if (track.MixLeft <= 0 || data.Mix <= 0) continue;
            before.Take(*track.Before.Animation, track.Before.Loops, track.BeforeTime, index);
            pose.MoveTowards(before, SmoothStep(track.MixLeft / data.Mix));
        }
        _placements.push_back(
            (slot.Parent < 0 ? root : _placements[slot.Parent]) *
            Affine::Placed(slot.Position + pose.Offset, slot.Rotation + pose.Rotation, slot.Scale * pose.Scale));
        SpriteRef picture = data.Picture(Skin, pose.Attachment);
        if (!picture || pose.Alpha <= 0) continue;
        const bool isCut = Clipping && slot.ClippedBy >= 0;
        if (isCut) list.PushClip(_placements[slot.ClippedBy].Around(data.Slots[slot.ClippedBy].Clip));
        DrawSprite(list, Place(), _placements.back(), *picture,
                   material.PaintOf(Tint.WithAlpha(Tint.A * Clamp01(pose.Alpha))));
        if (isCut) list.PopClip();
    }
}

float Skeleton::UnitInUi() const { return kUiUnitsPerUnit; }

}  // namespace engine
