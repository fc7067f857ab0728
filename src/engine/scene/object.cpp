/*
 * Keeps the scene tree and what derives from it: activity, world placement and change counters.
 * RefreshActivity and PlacementChanged carry changes down to the children, while TreeChanged
 * counts them upwards to the root. World placement is only marked as unknown and gets calculated
 * when somebody asks. Destruction takes a tree out of its list and marks it as gone, then runs the
 * callbacks, and leaves the memory to Scenes.
 */
#include "engine/scene/object.h"

#include <algorithm>

#include "engine/memory/block_vector.h"
#include "engine/scene/scenes.h"
#include "engine/scene/tree_changes.h"
#include "engine/tasks/wait.h"

namespace engine {
namespace {

uint64_t treeChanges = 0;

float Ratio(float a, float b) { return b == 0 ? 0 : a / b; }

Task<> DestroyLater(Ref<Object> object, float seconds) {
    co_await Seconds(seconds);
    if (object) object->Destroy();
}

}  // namespace

uint64_t TreeChanges() { return treeChanges; }

// Doesn't enter the object in the parent's or the scene's list; whoever creates it does that. A
// root starts active, a child as active as its parent.
Object::Object(engine::Scene& scene, Object* parent, std::string name)
    : Name(std::move(name)), _scene(&scene), _parent(parent), _isActive(!parent || parent->_isActive) {
    if (!parent) return;
    DrawLayer = parent->DrawLayer;
    parent->TreeChanged();
}

// Destroyed children have been taken out already and are freed separately.
Object::~Object() {
    for (Object* child : _children) delete child;
}

std::vector<Object*>& Object::Siblings() const { return _parent ? _parent->_children : _scene->_roots; }

void Object::SetLayerOfTree(Layer layer) {
    DrawLayer = layer;
    for (Object* child : _children) child->SetLayerOfTree(layer);
}

// ---- activity

void Object::SetActive(bool on) {
    if (_isSwitchedOn == on) return;
    _isSwitchedOn = on;
    TreeChanged();
    RefreshActivity();
}

void Object::RefreshActivity() {
    bool active = _isSwitchedOn && IsAlive() && (!_parent || _parent->_isActive);
    if (active == _isActive) return;
    _isActive = active;
    if (!active) ++_timesHidden;
    // Callbacks may change both lists. Objects that they destroy stay in memory until the end of the frame.
    BlockVector<Component*> components;
    for (const auto& component : _components) components.push_back(component.get());
    for (Component* component : components) component->Refresh();
    // A callback has switched or destroyed the object, which has taken care of the children
    // already.
    if (_isActive != active) return;
    for (Object* child : BlockVector<Object*>(_children.begin(), _children.end())) {
        if (child->_parent == this) child->RefreshActivity();
    }
}

// ---- the tree

void Object::TreeChanged() {
    ++treeChanges;
    for (Object* object = this; object; object = object->_parent) ++object->_treeVersion;
}

Object& Object::AddChild(std::string name) {
    auto* child = new Object(*_scene, this, std::move(name));
    // Marks it as ready, so that Attach initializes components at once instead of leaving them to
    // RunCreated.
    child->_isCreated = true;
    _children.push_back(child);
    return *child;
}

void Object::SetParent(Object* parent, bool keepWorldPlacement) {
    if (parent == _parent || !IsAlive()) return;
    if (parent && (parent == this || parent->IsBelow(*this))) {
        throw std::invalid_argument(Path() + " can't become a child of " + parent->Path() + ", which lies below it");
    }
    // Read before the parent changes, since all three are calculated through it.
    Vector3 position = Position();
    float rotation = Rotation();
    Vector3 scale = Scale();
    // Called on both sides of the move: here for the old ancestors, below for the new ones.
    TreeChanged();
    std::erase(Siblings(), this);
    _parent = parent;
    TreeChanged();
    if (parent && parent->_scene != _scene) {
        auto move = [scene = parent->_scene](auto& self, Object& object) -> void {
            object._scene = scene;
            for (Object* child : object._children) self(self, *child);
        };
        move(move, *this);
    }
    // Siblings goes by _parent and _scene, so both must be set by now.
    Siblings().push_back(this);
    if (keepWorldPlacement) {
        Vector3 above = parent ? parent->Scale() : kOne3;
        // Rotations add up and scales multiply along the parents. A world rotation of 90 below a
        // parent at 30 gives 60 here; a world scale of 2 below 4 gives 0.5.
        _rotation = rotation - (parent ? parent->Rotation() : 0);
        _scale = {Ratio(scale.X, above.X), Ratio(scale.Y, above.Y), Ratio(scale.Z, above.Z)};
        PlacementChanged();
        SetPosition(position);
    } else {
        PlacementChanged();
    }
    RefreshActivity();
}

int Object::Index() const {
    const auto& siblings = Siblings();
    return static_cast<int>(std::ranges::find(siblings, this) - siblings.begin());
}

void Object::MoveToIndex(int index) {
    TreeChanged();
    auto& siblings = Siblings();
    std::erase(siblings, this);
    // Clamped to the size after the removal. With three siblings MoveToLast passes 3, two are
    // left, and the object goes in at 2, the end.
    siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), this);
}

void Object::MoveToLast() { MoveToIndex(static_cast<int>(Siblings().size())); }

bool Object::IsBelow(const Object& other) const {
    for (const Object* above = _parent; above; above = above->_parent) {
        if (above == &other) return true;
    }
    return false;
}

void Object::Destroy() {
    if (!IsAlive()) return;
    TreeChanged();
    std::erase(Siblings(), this);
    BuryTree();
}

void Object::BuryTree() {
    // The whole tree must count as destroyed before the first callback runs.
    std::vector<Object*> tree{this};
    // The list grows while it is walked, so parents come before their children. Emptying _children
    // keeps ~Object from deleting children that are buried on their own.
    for (size_t i = 0; i < tree.size(); ++i) {
        std::ranges::copy(tree[i]->_children, std::back_inserter(tree));
        tree[i]->_children.clear();
    }
    std::vector<Component*> components;
    for (Object* object : tree) {
        object->MarkGone();
        object->_isActive = false;
        for (const auto& component : object->_components) {
            if (!component->IsAlive()) continue;
            component->MarkGone();
            components.push_back(component.get());
        }
        Scenes::Current().Bury(std::unique_ptr<Object>(object));
    }
    for (Component* component : components) component->Destroy();
}

void Object::DestroyAfter(float seconds) { DestroyLater(this, seconds).Forget(); }

void Object::DestroyChildren() {
    for (Object* child : std::vector(_children)) child->Destroy();
}

void Object::SurviveSceneChange() {
    if (_parent) throw std::logic_error(Path() + " has a parent; only root objects survive a scene change");
    // Must come before the scene changes, or Siblings would search the roots of the new scene.
    std::erase(Siblings(), this);
    auto move = [](auto& self, Object& object, engine::Scene& scene) -> void {
        object._scene = &scene;
        for (Object* child : object._children) self(self, *child, scene);
    };
    move(move, *this, Scenes::Current().Persistent());
    Siblings().push_back(this);
}

// ---- components

Component& Object::Attach(std::unique_ptr<Component> component) {
    Component& added = *component;
    added._owner = this;
    _components.push_back(std::move(component));
    TreeChanged();
    if (_isCreated) {
        added.Create();
        added.Refresh();
    }
    return added;
}

void Object::Remove(Component& component) {
    auto found = std::ranges::find(_components, &component, &std::unique_ptr<Component>::get);
    if (found == _components.end()) return;
    std::unique_ptr<Component> removed = std::move(*found);
    _components.erase(found);
    TreeChanged();
    component.MarkGone();
    // The component's own code may be what called Remove, so its memory has to outlast this call.
    Scenes::Current().Bury(std::move(removed));
    component.Destroy();
}

void Object::RunCreated() {
    // Collected up front, since Create may add components or children. Attach initializes those
    // itself, as _isCreated is set by then, and they mustn't be initialized twice.
    std::vector<Component*> components;
    auto collect = [&components](auto& self, Object& object) -> void {
        object._isCreated = true;
        for (const auto& component : object._components) components.push_back(component.get());
        for (Object* child : object._children) self(self, *child);
    };
    collect(collect, *this);
    for (Component* component : components) component->Create();
    // Waits until Create has run for the whole list, so a component that gets enabled finds the
    // others initialized.
    for (Component* component : components) component->Refresh();
}

// ---- look-ups

Object* Object::FindBelow(std::string_view name) const {
    for (Object* child : _children) {
        if (child->Name == name) return child;
        if (Object* found = child->FindBelow(name)) return found;
    }
    return nullptr;
}

Object* Object::FindByPath(std::string_view path) const {
    size_t slash = path.find('/');
    // Takes "Panel" from "Panel/Title" and leaves "Title" to that child. Of children with the same
    // name only the first is searched.
    auto found = std::ranges::find(_children, path.substr(0, slash), &Object::Name);
    if (found == _children.end()) return nullptr;
    return slash == std::string_view::npos ? *found : (*found)->FindByPath(path.substr(slash + 1));
}

std::string Object::Path() const { return (_parent ? _parent->Path() : _scene->Name) + "/" + Name; }

// ---- placement

void Object::PlacementChanged() {
    // If the placement of an object is unknown, so are those of all its children.
    if (!_isWorldKnown) return;
    _isWorldKnown = false;
    // Rises only when a known placement is lost, so several moves between two readings count once.
    ++_placementVersion;
    for (Object* child : _children) child->PlacementChanged();
}

void Object::SetLocalPosition(Vector3 position) {
    _position = position;
    PlacementChanged();
}
void Object::SetLocalRotation(float degrees) {
    _rotation = degrees;
    PlacementChanged();
}
void Object::SetLocalScale(Vector3 scale) {
    _scale = scale;
    PlacementChanged();
}

const Affine& Object::ToWorld() const {
    if (!_isWorldKnown) {
        _world = Affine::Placed(_position.XY(), _rotation, _scale.XY());
        // Makes the parents known too. PlacementChanged relies on this: below an unknown object
        // none is known.
        if (_parent) _world = _parent->ToWorld() * _world;
        _isWorldKnown = true;
    }
    return _world;
}

uint32_t Object::PlacementVersion() const {
    // Makes the placement known, without which the next change wouldn't be counted.
    ToWorld();
    return _placementVersion;
}

Vector3 Object::Position() const {
    Vector2 place = ToWorld().Origin;
    float z = 0;
    // Depth just adds up, untouched by rotation and scale: 3 below a parent at 2 gives 5.
    for (const Object* object = this; object; object = object->_parent) z += object->_position.Z;
    return {place.X, place.Y, z};
}

float Object::Rotation() const { return _rotation + (_parent ? _parent->Rotation() : 0); }
Vector3 Object::Scale() const { return _parent ? _scale * _parent->Scale() : _scale; }

void Object::SetPosition(Vector3 position) {
    if (!_parent) return SetLocalPosition(position);
    Vector2 local = _parent->FromWorld(position.XY());
    // Reverses Position: X and Y go through the parent's inverse, Z by subtraction, so 5 below a
    // parent at 2 gives 3.
    SetLocalPosition({local.X, local.Y, position.Z - _parent->Position().Z});
}

void Object::SetRotation(float degrees) { SetLocalRotation(degrees - (_parent ? _parent->Rotation() : 0)); }

}  // namespace engine
