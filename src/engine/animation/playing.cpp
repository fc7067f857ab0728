#include "engine/animation/playing.h"

#include <stdexcept>

#include "engine/loop/frame_loop.h"
#include "engine/scene/object.h"

namespace engine {
namespace {

Playback* currentPlayback = nullptr;

}  // namespace

Playback::Playback() {
    if (currentPlayback) throw std::logic_error("there is a Playback already");
    currentPlayback = this;
    FrameLoop& loop = FrameLoop::Current();
    loop.On(Phase::Animation, [this, &loop] {
        for (auto& entries : _awake) Step(entries, loop.Clock().Delta);
    });
}

Playback::~Playback() { currentPlayback = nullptr; }

Playback& Playback::Current() {
    if (!currentPlayback) throw std::logic_error("animations need the engine's Playback: make an Engine first");
    return *currentPlayback;
}

void Playback::Wake(Component& owner, IPlaying& player, Turn turn) {
    player._wasWoken = true;
    if (player._isAwake || !owner.IsWorking()) return;
    player._isAwake = true;
    _awake[static_cast<size_t>(turn)].push_back({owner, &player});
}

size_t Playback::AwakeCount() const {
    size_t count = 0;
    for (const auto& entries : _awake) count += entries.size();
    return count;
}

// Entries that are woken meanwhile are stepped, too, so that nothing is drawn before it has taken its pose.
void Playback::Step(std::vector<Entry>& entries, float seconds) {
    for (size_t i = 0; i < entries.size(); ++i) {
        Component* owner = entries[i].Owner.Get();
        if (!owner) continue;
        IPlaying& player = *entries[i].Player;
        bool goesOn = false;
        player._wasWoken = false;
        if (owner->IsWorking()) Guarded("animation", [&] { goesOn = player.Step(seconds); });
        if (goesOn || player._wasWoken) continue;
        player._isAwake = false;
        entries[i].Owner = nullptr;
    }
    std::erase_if(entries, [](const Entry& entry) { return !entry.Owner; });
}

}  // namespace engine
