/*
 * Owns the scenes and drives their components through the phases of the frame loop. Components
 * join the call lists with BeginCalls and leave with EndCalls, which only empties their entry, so
 * the index loops of a running phase stay valid. OnStarted runs before a component's first update.
 * Destroyed objects and components wait in the buried lists until FreeBuried frees them and closes
 * the gaps.
 */
#include "engine/scene/scenes.h"

#include <algorithm>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"

namespace engine {
namespace {

Scenes* current = nullptr;

}  // namespace

Object& Scene::Add(std::string name) {
    auto* object = new Object(*this, nullptr, std::move(name));
    object->_isCreated = true;
    _roots.push_back(object);
    return *object;
}

Object* Scene::FindRoot(std::string_view name) const {
    auto found = std::ranges::find(_roots, name, &Object::Name);
    return found == _roots.end() ? nullptr : *found;
}

Scenes::Scenes() {
    if (current) throw std::logic_error("the scenes exist already");
    current = this;
    _persistent = &Add("Persistent");
    FrameLoop& loop = FrameLoop::Current();
    loop.On(Phase::Started, [this] { RunStarted(); });
    loop.On(Phase::Update, [this] { RunUpdates(); });
    loop.On(Phase::LateUpdate, [this] { RunLateUpdates(); });
    loop.On(Phase::Cleanup, [this] { FreeBuried(); });
}

Scenes::~Scenes() {
    // Needs current still set, because destroying buries objects through Current().
    DestroyAll();
    FreeBuried();
    current = nullptr;
}

void Scenes::DestroyAll() {
    // Backwards, so the persistent scene, which was added first, is emptied last. Each Destroy
    // takes its root off the list, which ends the inner loop.
    for (size_t i = _scenes.size(); i-- > 0;) {
        while (!_scenes[i]->_roots.empty()) _scenes[i]->_roots.back()->Destroy();
    }
}

Scenes& Scenes::Current() {
    if (!current) throw std::logic_error("no scenes exist");
    return *current;
}

Scene& Scenes::Add(std::string name) {
    // Held by pointer, so references to a scene stay valid when the list grows.
    _scenes.push_back(std::unique_ptr<Scene>(new Scene(std::move(name))));
    return *_scenes.back();
}

Scene* Scenes::Find(std::string_view name) const {
    auto found = std::ranges::find_if(_scenes, [name](const auto& scene) { return scene->Name == name; });
    return found == _scenes.end() ? nullptr : found->get();
}

Scene& Scenes::Active() const { return _active ? *_active : *_persistent; }

void Scenes::Unload(Scene& scene) {
    if (&scene == _persistent) throw std::logic_error("the persistent scene stays to the end");
    while (!scene._roots.empty()) scene._roots.back()->Destroy();
    if (_active == &scene) _active = nullptr;
    // Destroyed objects still use their scene when their memory is freed.
    FrameLoop::Current().Post(
        [this, &scene] { std::erase_if(_scenes, [&scene](const auto& s) { return s.get() == &scene; }); });
    // Find must not return it under its old name while it waits to be erased.
    scene.Name += " (unloaded)";
}

// ---- calls of every frame

void Scenes::BeginCalls(Component& component) {
    // A component hidden before its start was taken off the queue and joins it again here.
    if (!component._isStarted) _toStart.push_back(&component);
    if (auto* updated = ComponentCast<IUpdated>(&component)) _updated.push_back({&component, updated});
    if (auto* updated = ComponentCast<ILateUpdated>(&component)) _lateUpdated.push_back({&component, updated});
    if (auto* updated = ComponentCast<IFixedUpdated>(&component)) _fixedUpdated.push_back({&component, updated});
}

void Scenes::EndCalls(Component& component) {
    // Searched from the end: many components are hidden as soon as they are created, while loading a level adds
    // thousands.
    auto leave = [&component](auto& calls) {
        auto found = std::find_if(calls.rbegin(), calls.rend(), [&](auto& call) { return call.Owner == &component; });
        if (found != calls.rend()) *found = {};
    };
    if (!component._isStarted) {
        auto found = std::find(_toStart.rbegin(), _toStart.rend(), &component);
        // RunStarted skips the gap and later clears the whole queue.
        if (found != _toStart.rend()) *found = nullptr;
    }
    if (ComponentCast<IUpdated>(&component)) leave(_updated);
    if (ComponentCast<ILateUpdated>(&component)) leave(_lateUpdated);
    if (ComponentCast<IFixedUpdated>(&component)) leave(_fixedUpdated);
    _hasGaps = true;
}

void Scenes::RunStarted() {
    // Goes by index and asks for the size each time, since OnStarted may add components, which
    // then start in this same pass.
    for (size_t i = 0; i < _toStart.size(); ++i) {
        Component* component = _toStart[i];
        if (!component) continue;
        component->_isStarted = true;
        Guarded(component->Owner().Name, [component] { component->OnStarted(); });
    }
    _toStart.clear();
}

template <class T>
void Scenes::RunCalls(const CallList<T>& calls, void (T::*call)()) {
    // Components that are added meanwhile haven't been started yet. They are called from the next frame on.
    for (size_t i = 0, count = calls.size(); i < count; ++i) {
        // Copied, because the call may add components and move the list in memory.
        auto [owner, target] = calls[i];
        if (!owner || !owner->_isStarted) continue;
        try {
            (target->*call)();
        } catch (...) {
            LogException(std::current_exception(), owner->Owner().Name);
        }
    }
}

void Scenes::RunUpdates() {
    _sinceFixedStep += FrameLoop::Current().Clock().Delta;
    // Runs as many fixed steps as fit and keeps the rest for the next frame. If the step were
    // 0.02, a frame of 0.05 would give two steps and carry over 0.01.
    for (; _sinceFixedStep >= IFixedUpdated::kStep; _sinceFixedStep -= IFixedUpdated::kStep) {
        RunCalls(_fixedUpdated, &IFixedUpdated::OnFixedUpdate);
    }
    RunCalls(_updated, &IUpdated::OnUpdate);
}

void Scenes::RunLateUpdates() {
    RunCalls(_lateUpdated, &ILateUpdated::OnLateUpdate);
    // Takes the list away first, so a call that registers another one doesn't extend this loop;
    // the new one waits for the next late update. Calls whose owner was destroyed meanwhile are
    // skipped.
    for (const auto& [owner, call] : std::exchange(_onNextLateUpdate, {})) {
        if (owner) Guarded("late update", call);
    }
}

void Scenes::OnNextLateUpdate(const Tracked& owner, std::function<void()> call) {
    _onNextLateUpdate.emplace_back(owner, std::move(call));
}

void Scenes::FreeBuried() {
    if (_hasGaps) {
        std::erase_if(_updated, [](const auto& call) { return !call.Owner; });
        std::erase_if(_lateUpdated, [](const auto& call) { return !call.Owner; });
        std::erase_if(_fixedUpdated, [](const auto& call) { return !call.Owner; });
        _hasGaps = false;
    }
    // Removed components go before the objects, so an owner buried in the same frame still exists
    // while they are freed.
    _buriedComponents.clear();
    _buriedObjects.clear();
}

}  // namespace engine
