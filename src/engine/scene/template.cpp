#include "engine/scene/template.h"

#include <algorithm>
#include <array>
#include <pugixml.hpp>

#include "engine/container/container.h"
#include "engine/math/vector_text.h"
#include "engine/records/read_text.h"
#include "engine/resources/resources.h"
#include "engine/scene/authored_reader.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/reference.h"
#include "engine/scene/scenes.h"

namespace engine {
namespace {

constexpr std::array<std::string_view, 8> kObjectAttributes{"name",     "active", "layer",    "position",
                                                            "rotation", "scale",  "template", kPlaceAttribute};

bool IsObject(const pugi::xml_node& xml) { return std::string_view(xml.name()) == "Object"; }

// Combines a file with the template on which it is based. The file's values win.
void Lay(pugi::xml_node over, pugi::xml_node under) {
    for (pugi::xml_attribute attribute : over.attributes()) {
        if (std::string_view(attribute.name()) == "template") continue;
        pugi::xml_attribute old = under.attribute(attribute.name());
        (old ? old : under.append_attribute(attribute.name())) = attribute.value();
    }
    for (pugi::xml_node child : over.children()) {
        if (child.type() != pugi::node_element) continue;
        pugi::xml_node same = IsObject(child)
                                  ? under.find_child_by_attribute("Object", "name", child.attribute("name").value())
                                  : under.child(child.name());
        if (!same) {
            under.append_copy(child);
        } else if (IsObject(over) && !child.attribute("template")) {
            Lay(child, same);
        } else {
            // A member's value is replaced as a whole. So is an object with a template of its own.
            under.insert_copy_before(child, same);
            under.remove_child(same);
        }
    }
}

// Adds each template directly in the folder as a child, in the order of their names.
void AddChildrenFrom(const std::string& folder, pugi::xml_node xml) {
    const std::string root = "templates/";
    for (const std::string& file : Resources::Current().List(root + folder, ".xml")) {
        std::string path = file.substr(root.size());
        if (path.rfind('/') == folder.size()) xml.append_copy(TemplateRef(path)->Xml());
    }
}

// Finds the template on which an element is based. One that is just being read counts as not found, too.
const Template& BaseOf(pugi::xml_node xml, const std::string& path) {
    if (const Template* found = Resources::Current().FindTemplate(path)) return *found;
    const bool exists = Resources::Current().FileOf("templates/" + path, ".xml").has_value();
    FailAt(xml, (exists ? "in the end this stands on itself: " : "there is no template ") + path);
}

// Replaces objects that are based on a template by that template with their changes.
void ResolveTemplates(pugi::xml_node xml) {
    if (pugi::xml_attribute base = xml.attribute("template")) {
        pugi::xml_node whole = xml.parent().insert_copy_before(BaseOf(xml, base.value()).Xml(), xml);
        xml.remove_attribute(base);
        Lay(xml, whole);
        // The element itself must stay, since the caller refers to it.
        while (xml.first_child()) xml.remove_child(xml.first_child());
        xml.remove_attributes();
        for (pugi::xml_attribute attribute : whole.attributes()) xml.append_copy(attribute);
        for (pugi::xml_node child : whole.children()) xml.append_copy(child);
        xml.parent().remove_child(whole);
    }
    for (pugi::xml_node child : xml.children("Object")) ResolveTemplates(child);
    if (pugi::xml_attribute folder = xml.attribute("children")) {
        AddChildrenFrom(folder.value(), xml);
        xml.remove_attribute(folder);
    }
}

void AddOtherAttribute(pugi::xml_node xml, pugi::xml_attribute attribute, const Member& others, void* component) {
    const auto& map = static_cast<const MapType&>(others.Type());
    map.Add(
        others.In(component), [&](void* key) { ReadValue(xml, attribute.name(), map.Key(), key, attribute.name()); },
        [&](void* value) { ReadValue(xml, attribute.name(), map.Value(), value, attribute.value()); });
}

const RecordType& ComponentClassOf(const pugi::xml_node& xml) {
    const RecordType* type = FindComponentClass(xml.name());
    if (!type || !type->New)
        FailAt(xml, "there is no component class " + std::string(xml.name()) + "; has it a DEFINE_COMPONENT line?");
    return *type;
}

}  // namespace

// A component with its authored values. Members that refer into the tree, or that have records behind pointers, are
// read again for each copy.
struct Template::Part {
    struct Reference {
        const Member* To;
        pugi::xml_node Xml;     // the member's element, or nothing
        std::string_view Text;  // or its attribute's text
    };

    explicit Part(const pugi::xml_node& xml);

    const RecordType* Type;
    pugi::xml_node Xml;
    bool IsEnabled = true;
    std::unique_ptr<void, void (*)(void*)> Values;
    std::vector<const Member*> Plain;
    std::vector<Reference> References;

private:
    const Member& MemberNamed(const char* name) const;
    void Read(AuthoredReader& reader, pugi::xml_attribute attribute);
    void Read(AuthoredReader& reader, pugi::xml_node element);
    void List(const Reference& read, AuthoredReader& reader);
};

struct Template::Node {
    std::string Name;
    bool IsActive = true;
    std::optional<Layer> DrawLayer;
    Vector3 Position;
    float Rotation = 0;
    Vector3 Scale = kOne3;
    std::vector<Part> Parts;
    std::vector<std::unique_ptr<Node>> Children;
};

Template::Template(std::string path, std::string_view xml, pugi::xml_document* shelf) : _path(std::move(path)) {
    pugi::xml_document draft;
    pugi::xml_node root = ParseAuthored(draft, _path + ".xml", xml);
    if (!IsObject(root)) FailAt(root, "the outermost element must be an Object");
    ResolveTemplates(root);
    // Copied, since the draft also keeps the memory of everything that was replaced in it.
    if (!shelf) shelf = (_document = std::make_unique<pugi::xml_document>()).get();
    _xml = shelf->append_copy(root).internal_object();
}

Template::~Template() = default;

pugi::xml_node Template::Xml() const { return pugi::xml_node(_xml); }

const Template::Node& Template::Root() const {
    if (!_root) _root = Compile(Xml());
    return *_root;
}

std::unique_ptr<Template::Node> Template::Compile(const pugi::xml_node& xml) {
    auto node = std::make_unique<Node>();
    for (pugi::xml_attribute attribute : xml.attributes()) {
        if (std::ranges::find(kObjectAttributes, attribute.name()) == kObjectAttributes.end()) {
            FailAt(xml, "an Object has no attribute " + std::string(attribute.name()));
        }
    }
    auto read = [&xml]<class T>(const char* name, T& value) {
        if (auto attribute = xml.attribute(name)) ReadValue(xml, name, ValueTypeOf<T>(), &value, attribute.value());
    };
    node->Name = xml.attribute("name").as_string("Object");
    read("active", node->IsActive);
    read("layer", node->DrawLayer);
    read("position", node->Position);
    read("rotation", node->Rotation);
    read("scale", node->Scale);

    for (pugi::xml_node child : xml.children()) {
        if (child.type() != pugi::node_element) continue;
        if (IsObject(child)) {
            node->Children.push_back(Compile(child));
        } else {
            node->Parts.emplace_back(child);
        }
    }
    return node;
}

Template::Part::Part(const pugi::xml_node& xml)
    : Type(&ComponentClassOf(xml)), Xml(xml), Values(Type->New(), Type->Delete) {
    AuthoredReader reader(nullptr, nullptr);
    for (pugi::xml_attribute attribute : xml.attributes()) {
        if (std::string_view(attribute.name()) != kPlaceAttribute) Read(reader, attribute);
    }
    for (pugi::xml_node element : xml.children()) {
        if (element.type() == pugi::node_element) Read(reader, element);
    }
    try {
        static_cast<Component*>(Type->Cast(Values.get(), RecordOf<Component>::Get()))->OnAuthored();
    } catch (const std::exception& fault) {
        FailAt(xml, fault.what());
    }
}

const Member& Template::Part::MemberNamed(const char* name) const {
    if (const Member* member = Type->Find(name)) return *member;
    FailAt(Xml, std::string(Type->Name) + " has no member " + name + "; is it in its RECORD_FROM line?");
}

void Template::Part::Read(AuthoredReader& reader, pugi::xml_attribute attribute) {
    const char* name = attribute.name();
    if (name == std::string_view("enabled")) {
        return ReadValue(Xml, name, ValueTypeOf<bool>(), &IsEnabled, attribute.value());
    }
    if (const Member* others = Type->Find(name) ? nullptr : Type->Find("OtherAttributes")) {
        AddOtherAttribute(Xml, attribute, *others, Values.get());
        if (!std::ranges::count(Plain, others)) Plain.push_back(others);
        return;
    }
    const Member& member = MemberNamed(name);
    reader.ReadText(Xml, member, member.In(Values.get()), attribute.value());
    List({&member, {}, attribute.value()}, reader);
}

void Template::Part::Read(AuthoredReader& reader, pugi::xml_node element) {
    const Member& member = MemberNamed(element.name());
    reader.ReadElement(element, member.Name, member.Type(), member.In(Values.get()));
    List({&member, element, {}}, reader);
}

// Lists the members that must be read again, depending on what the reader has found.
void Template::Part::List(const Reference& read, AuthoredReader& reader) {
    const bool hasReferences = std::exchange(reader.HasReferences, false);
    const bool hasPointers = std::exchange(reader.HasPointers, false);
    if (hasReferences || hasPointers) {
        References.push_back(read);
    } else {
        Plain.push_back(read.To);
    }
}

Object& Template::MakeTree(const CopyOptions& options) const {
    Scene& scene = options.Parent ? options.Parent->Scene() : options.Into ? *options.Into : Scenes::Current().Active();
    const Node& source = Root();
    auto& root = *new Object(scene, options.Parent, source.Name);
    root.Siblings().push_back(&root);
    try {
        Build(source, root, source.IsActive && !options.Hidden);
        if (options.Position) {
            root.SetPosition(*options.Position);
            root.SetRotation(options.Rotation);
        }
        ResolveReferences(source, root, root);
        if (options.BeforeInjection) options.BeforeInjection(root);
        if (options.Injector) InjectTree(*options.Injector, root);
    } catch (...) {
        root.Destroy();
        throw;
    }
    return root;
}

Object& Template::Copy(const CopyOptions& options) const {
    Object& root = MakeTree(options);
    root.RunCreated();
    return root;
}

void Template::Check() const { MakeTree({}).Destroy(); }

void Template::Inspect(Object* parent, std::function<void(Object&)> look) const {
    MakeTree({.Parent = parent, .BeforeInjection = std::move(look)}).Destroy();
}

void Template::Build(const Node& node, Object& object, bool isSwitchedOn) const {
    if (node.DrawLayer) object.DrawLayer = *node.DrawLayer;
    object._isSwitchedOn = isSwitchedOn;
    object._isActive &= isSwitchedOn;
    object._position = node.Position;
    object._rotation = node.Rotation;
    object._scale = node.Scale;
    for (const Part& part : node.Parts) {
        void* made = part.Type->New();
        auto* component = static_cast<Component*>(part.Type->Cast(made, RecordOf<Component>::Get()));
        component->_isEnabled = part.IsEnabled;
        object.Attach(std::unique_ptr<Component>(component));
        for (const Member* member : part.Plain) member->Type().Copy(member->In(part.Values.get()), member->In(made));
    }
    for (const auto& child : node.Children) {
        auto* made = new Object(object.Scene(), &object, child->Name);
        object._children.push_back(made);
        Build(*child, *made, child->IsActive);
    }
}

void Template::ResolveReferences(const Node& node, Object& object, Object& root) const {
    for (size_t i = 0; i < node.Parts.size(); ++i) {
        const Part& part = node.Parts[i];
        if (part.References.empty()) continue;
        void* component = dynamic_cast<void*>(object.Components()[i].get());
        AuthoredReader reader(&object, &root);
        for (const Part::Reference& reference : part.References) {
            void* value = reference.To->In(component);
            if (reference.Xml) {
                reader.ReadElement(reference.Xml, reference.To->Name, reference.To->Type(), value);
            } else {
                reader.ReadText(part.Xml, *reference.To, value, reference.Text);
            }
        }
    }
    for (size_t i = 0; i < node.Children.size(); ++i) {
        ResolveReferences(*node.Children[i], *object._children[i], root);
    }
}

const RecordType* Template::RootClass() const { return Root().Parts.empty() ? nullptr : Root().Parts[0].Type; }

namespace {
template <class Found>
Found NeedTemplate(Found found, const std::string& path) {
    if (!found) throw TemplateError("there is no template \"" + path + "\"");
    return found;
}
}  // namespace

const Template& TemplateRef::operator*() const {
    if (!_template) _template = NeedTemplate(Resources::Current().FindTemplate(_path), _path);
    return *_template;
}

std::unique_ptr<Template> TemplateRef::LoadOnce() const {
    return NeedTemplate(Resources::Current().LoadTemplate(_path), _path);
}

}  // namespace engine
