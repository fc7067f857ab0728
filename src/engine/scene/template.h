#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/text_form.h"
#include "engine/scene/object.h"
#include "engine/scene/template_error.h"

namespace pugi {
class xml_document;
class xml_node;
struct xml_node_struct;
}  // namespace pugi

namespace engine {

class Container;
class RecordType;

// Options for a copy of a template.
struct CopyOptions {
    Object* Parent = nullptr;              // none: a root of the active scene
    Container* Injector = nullptr;         // fills the Construct methods of every component of the copy
    std::optional<Vector3> Position = {};  // in the world; without it, the template's own local placement is used
    float Rotation = 0;                    // with Position
    bool Hidden = false;                   // created inactive: its components aren't enabled before it is shown
    Scene* Into = nullptr;                 // without a parent: this scene instead of the active one
    // called when the tree exists but none of its components has run
    std::function<void(Object& root)> BeforeInjection = {};
};

// An authored object tree, read from content/templates/<path>.xml:
//
//     <Object name="Panel" layer="UI" position="0 40">
//         <Image Sprite="ui/panel" Tint="#FFEECC"/>
//         <Shop _title="#Title"> <_rows> <Row Id="a" Price="3"/> <Row Id="b" Price="5"/> </_rows> </Shop>
//         <Object name="Title" template="ui/title" active="false"> <Label Text="Shop"/> </Object>
//     </Object>
//
// An element "Object" is a child; every other one a component (attributes: enabled and its members). Members that are
// records or lists stand as child elements. "#Title" refers to the object of that name in the same tree, "." to the own
// object. With template="…" the object starts as that template; what stands in it changes or adds: components by class,
// children by name. A component with a map named OtherAttributes gets there the attributes that name no member.
// With children="Hud/Left" every template in that folder becomes a further child, in the order of their file names.
class Template {
public:
    // The tree is kept in a document of its own or on the shelf, which must outlive the template. A document uses at
    // least 32 KiB, and most templates are small.
    Template(std::string path, std::string_view xml, pugi::xml_document* shelf = nullptr);
    ~Template();

    const std::string& Path() const { return _path; }
    Object& Copy(const CopyOptions& options = {}) const;
    // The copy's component of a class, which must be on its root.
    template <class T>
    T& CopyAs(const CopyOptions& options = {}) const {
        Object& copy = Copy(options);
        if (T* component = copy.Get<T>()) return *component;
        copy.Destroy();
        throw TemplateError(_path + ": the root has no component of the class that was asked for");
    }
    // The actual class of the root's first component, without creating a copy. Null when it has none.
    const RecordType* RootClass() const;
    // Throws a TemplateError for a reference without a target. Runs no component.
    void Check() const;
    // Passes a temporary copy to `look`. None of its components run.
    void Inspect(Object* parent, std::function<void(Object& root)> look) const;
    // The authored tree, combined with the templates on which it is based.
    pugi::xml_node Xml() const;

private:
    struct Node;
    struct Part;
    const Node& Root() const;
    static std::unique_ptr<Node> Compile(const pugi::xml_node& xml);
    Object& MakeTree(const CopyOptions& options) const;
    void Build(const Node& node, Object& object, bool isSwitchedOn) const;
    void ResolveReferences(const Node& node, Object& object, Object& root) const;

    std::string _path;
    std::unique_ptr<pugi::xml_document> _document;  // none on a shelf
    pugi::xml_node_struct* _xml = nullptr;
    mutable std::unique_ptr<Node> _root;  // created with the first copy; most templates only serve as a base for others
};

// For members that refer to another template by its path below content/templates.
class TemplateRef {
public:
    TemplateRef() = default;
    TemplateRef(std::string path) : _path(std::move(path)) {}
    const std::string& Path() const { return _path; }
    explicit operator bool() const { return !_path.empty(); }
    // Loaded on first use. Throws when there is no such template.
    const Template& operator*() const;
    const Template* operator->() const { return &**this; }
    // Loads a separate template that isn't kept, for templates that are copied only once. Throws like the operator.
    std::unique_ptr<Template> LoadOnce() const;
    bool operator==(const TemplateRef& other) const { return _path == other._path; }

private:
    std::string _path;
    mutable const Template* _template = nullptr;
};

template <>
struct TextForm<TemplateRef> {
    static std::string_view Write(const TemplateRef& ref) { return ref.Path(); }
    static bool Read(TemplateRef& ref, std::string_view text) {
        ref = TemplateRef(std::string(text));
        return true;
    }
};

}  // namespace engine
