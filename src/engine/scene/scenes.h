#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/events/event.h"
#include "engine/scene/object.h"

namespace engine {

class Scenes;

// A tree of objects that is loaded and unloaded as a whole.
class Scene final : public Tracked {
public:
    std::string Name;
    // The living root objects in order.
    std::span<Object* const> Roots() const { return _roots; }
    // A new root object, active and ready for components.
    Object& Add(std::string name);
    Object* FindRoot(std::string_view name) const;

private:
    friend class Object;
    friend class Scenes;
    explicit Scene(std::string name) : Name(std::move(name)) {}
    std::vector<Object*> _roots;
};

// All loaded scenes, and the calls that their components get in every frame. Only one exists at a time, as long as the
// frame loop.
class Scenes {
public:
    Scenes();
    ~Scenes();
    Scenes(const Scenes&) = delete;
    Scenes& operator=(const Scenes&) = delete;
    static Scenes& Current();

    // Adds an empty scene to the loaded ones.
    Scene& Add(std::string name);
    // Destroys the scene and all its objects except those that survive scene changes.
    void Unload(Scene& scene);
    // Destroys every object of every scene.
    void DestroyAll();
    Scene* Find(std::string_view name) const;
    std::span<const std::unique_ptr<Scene>> Loaded() const { return _scenes; }

    // The scene for new root objects for which no scene is given.
    Scene& Active() const;
    void SetActive(Scene& scene) { _active = &scene; }
    // Holds the objects that survive scene changes.
    Scene& Persistent() { return *_persistent; }

    // Calls back once, after the next late updates, unless the owner is destroyed by then.
    void OnNextLateUpdate(const Tracked& owner, std::function<void()> call);

    // The first component of a class or interface in all loaded scenes, or null.
    template <class T>
    T* FindComponent(bool inactiveToo = false) const {
        for (const auto& scene : _scenes) {
            for (const Object* root : scene->Roots()) {
                if (T* found = root->GetBelow<T>(inactiveToo)) return found;
            }
        }
        return nullptr;
    }
    template <class T>
    std::vector<T*> AllComponents(bool inactiveToo = false) const {
        std::vector<T*> found;
        for (const auto& scene : _scenes) {
            for (const Object* root : scene->Roots()) root->CollectBelow(found, inactiveToo);
        }
        return found;
    }

private:
    friend class Component;
    friend class Object;

    // Components that are called in every frame, in the order of activation.
    template <class T>
    struct Called {
        Component* Owner;
        T* Target;
    };
    template <class T>
    using CallList = std::vector<Called<T>>;

    void BeginCalls(Component& component);
    void EndCalls(Component& component);
    void RunStarted();
    void RunUpdates();
    void RunLateUpdates();
    template <class T>
    static void RunCalls(const CallList<T>& calls, void (T::*call)());
    void Bury(std::unique_ptr<Object> object) { _buriedObjects.push_back(std::move(object)); }
    void Bury(std::unique_ptr<Component> component) { _buriedComponents.push_back(std::move(component)); }
    void FreeBuried();

    std::vector<std::unique_ptr<Scene>> _scenes;
    Scene* _persistent = nullptr;
    Scene* _active = nullptr;
    std::vector<Component*> _toStart;
    CallList<IUpdated> _updated;
    CallList<ILateUpdated> _lateUpdated;
    CallList<IFixedUpdated> _fixedUpdated;
    float _sinceFixedStep = 0;
    std::vector<std::pair<Ref<const Tracked>, std::function<void()>>> _onNextLateUpdate;
    bool _hasGaps = false;
    std::vector<std::unique_ptr<Object>> _buriedObjects;
    std::vector<std::unique_ptr<Component>> _buriedComponents;
};

}  // namespace engine
