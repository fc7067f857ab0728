#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/math/affine.h"
#include "engine/scene/component_cast.h"
#include "engine/scene/ref.h"

namespace engine {

class Scene;

// Decides which cameras draw an object. By name in templates.
enum class Layer : uint8_t { Default, Board, UI, Overlay, Hidden };
ENUM_NAMES(Layer, Default, Board, UI, Overlay, Hidden)

// A node of a scene with a name, a placement, ordered children and components. Created by a scene, a parent or a
// template, and ended by Destroy. Refer to it with Ref<Object>.
class Object final : public Tracked {
public:
    ~Object() override;

    std::string Name;
    Layer DrawLayer = Layer::Default;
    void SetLayerOfTree(Layer layer);

    // ---- activity: its own switch, and whether all objects above it are switched on too
    bool IsSwitchedOn() const { return _isSwitchedOn; }
    bool IsActive() const { return _isActive; }
    void SetActive(bool on);
    // How often it has become inactive. Shows that it was hidden even if it is active again.
    uint32_t TimesHidden() const { return _timesHidden; }

    // ---- the tree
    Object* Parent() const { return _parent; }
    engine::Scene& Scene() const { return *_scene; }
    // The living children in order. Ask again after adding or removing one.
    std::span<Object* const> Children() const { return _children; }
    Object& AddChild(std::string name);
    // Makes it the last child of the new parent (null: a root of the scene). Keeps the world placement or the local
    // one.
    void SetParent(Object* parent, bool keepWorldPlacement = true);
    int Index() const;
    void MoveToIndex(int index);
    void MoveToFirst() { MoveToIndex(0); }
    void MoveToLast();
    bool IsBelow(const Object& other) const;
    // Changes when an object or component in this tree is added, removed, moved in the order, or switched on or off.
    // For code that keeps a list of the tree.
    uint32_t TreeVersion() const { return _treeVersion; }

    // Destroys the object with its children now: references are null, look-ups and lists no longer find it, OnDisabled
    // and OnDestroyed run. The memory is freed at the end of the frame, so an object may destroy itself.
    void Destroy();
    void DestroyAfter(float seconds);
    void DestroyChildren();
    // Keeps a root object when its scene is unloaded.
    void SurviveSceneChange();

    // ---- components
    template <class T>
    T& Add() {
        auto component = std::make_unique<T>();
        T& added = *component;
        Attach(std::move(component));
        return added;
    }
    // Adds a component and initializes it.
    Component& Attach(std::unique_ptr<Component> component);
    void Remove(Component& component);
    std::span<const std::unique_ptr<Component>> Components() const { return _components; }

    // The first component of a class or interface, or null.
    template <class T>
    T* Get() const {
        for (const auto& component : _components) {
            if (!component->IsAlive()) continue;
            if (T* found = ComponentCast<T>(component.get())) return found;
        }
        return nullptr;
    }
    // The first one on this object or its nearest parent that has one.
    template <class T>
    T* GetAbove() const {
        for (const Object* object = this; object; object = object->_parent) {
            if (T* found = object->Get<T>()) return found;
        }
        return nullptr;
    }
    // The first one on this object or, depth first, below it.
    template <class T>
    T* GetBelow(bool inactiveToo = false) const {
        if (!inactiveToo && !_isActive) return nullptr;
        if (T* found = Get<T>()) return found;
        for (const Object* child : _children) {
            if (T* found = child->GetBelow<T>(inactiveToo)) return found;
        }
        return nullptr;
    }
    // Adds all of them on this object and below it, depth first, to a list.
    template <class T>
    void CollectBelow(std::vector<T*>& found, bool inactiveToo = false) const {
        if (!inactiveToo && !_isActive) return;
        for (const auto& component : _components) {
            if (!component->IsAlive()) continue;
            if (T* cast = ComponentCast<T>(component.get())) found.push_back(cast);
        }
        for (const Object* child : _children) child->CollectBelow(found, inactiveToo);
    }
    template <class T>
    std::vector<T*> AllBelow(bool inactiveToo = false) const {
        std::vector<T*> found;
        CollectBelow(found, inactiveToo);
        return found;
    }

    // Finds an object below this one by its name, depth first, also hidden ones. Null when there is none.
    Object* FindBelow(std::string_view name) const;
    // A child by its path, "Panel/Title".
    Object* FindByPath(std::string_view path) const;
    // "Game/Canvas/Panel": for messages.
    std::string Path() const;

    // ---- placement; rotation in degrees against the clock
    Vector3 LocalPosition() const { return _position; }
    float LocalRotation() const { return _rotation; }
    Vector3 LocalScale() const { return _scale; }
    void SetLocalPosition(Vector3 position);
    void SetLocalRotation(float degrees);
    void SetLocalScale(Vector3 scale);

    Vector3 Position() const;
    float Rotation() const;
    Vector3 Scale() const;
    void SetPosition(Vector3 position);
    void SetRotation(float degrees);

    // From the object's own space to the world's.
    const Affine& ToWorld() const;
    Vector2 ToWorld(Vector2 point) const { return ToWorld().Point(point); }
    Vector2 FromWorld(Vector2 point) const { return ToWorld().Inverse().Point(point); }
    // Changes with every change of the placement in the world. For code that caches things which depend on it.
    uint32_t PlacementVersion() const;

private:
    friend class Component;
    friend class engine::Scene;
    friend class Scenes;
    friend class Template;
    friend class LiveCopy;

    Object(engine::Scene& scene, Object* parent, std::string name);
    std::vector<Object*>& Siblings() const;
    void RunCreated();
    void RefreshActivity();
    void BuryTree();
    void PlacementChanged();
    void TreeChanged();

    engine::Scene* _scene;
    Object* _parent;
    std::vector<Object*> _children;
    std::vector<std::unique_ptr<Component>> _components;
    bool _isSwitchedOn = true;
    bool _isActive = false;
    bool _isCreated = false;
    uint32_t _timesHidden = 0;
    uint32_t _treeVersion = 1;

    Vector3 _position;
    Vector3 _scale = kOne3;
    float _rotation = 0;
    mutable bool _isWorldKnown = false;
    mutable uint32_t _placementVersion = 0;
    mutable Affine _world;
};

}  // namespace engine
