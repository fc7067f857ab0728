#include "engine/scene/template.h"

#include <algorithm>
#include <array>
#include <pugixml.hpp>

#include "engine/container/container.h"
#include "engine/math/vector_text.h"
#include "engine/records/read_text.h"
#include "engine/resources/resources.h"
#include "engine/scene/component_classes.h"
#include "engine/scene/reference.h"
#include "engine/scene/scenes.h"

namespace engine {
namespace {

// Where an element stands, kept on the element itself: it moves along when templates are put together.
constexpr const char* kPlace = "_at";
constexpr std::array<std::string_view, 8> kObjectAttributes{"name", "active", "layer", "position", "rotation",
                                                            "scale", "template", kPlace};

[[noreturn]] void Fail(const pugi::xml_node& xml, const std::string& reason) {
    throw TemplateError(std::string(xml.attribute(kPlace).value()) + ": " + reason);
}

void MarkPlaces(pugi::xml_node xml, const std::string& file, std::string_view text) {
    size_t offset = 0;
    int line = 1;
    // Elements come in the order of the text.
    auto mark = [&](auto& self, pugi::xml_node element) -> void {
        size_t at = static_cast<size_t>(element.offset_debug());
        line += static_cast<int>(std::count(text.begin() + offset, text.begin() + at, '\n'));
        offset = at;
        element.append_attribute(kPlace) = (file + ":" + std::to_string(line)).c_str();
        for (pugi::xml_node child : element.children()) {
            if (child.type() == pugi::node_element) self(self, child);
        }
    };
    mark(mark, xml);
}

bool IsObject(const pugi::xml_node& xml) { return std::string_view(xml.name()) == "Object"; }

// Lays what a file says over the template that it starts from.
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
        } else if (IsObject(over)) {
            Lay(child, same);
        } else {
            // A member's value is replaced as a whole.
            under.insert_copy_before(child, same);
            under.remove_child(same);
        }
    }
}

// Objects that start from a template become that template, changed by what stands in them.
void ResolveTemplates(pugi::xml_node xml) {
    for (int depth = 0; pugi::xml_attribute base = xml.attribute("template"); ++depth) {
        const Template* found = Resources::Current().FindTemplate(base.value());
        if (!found) Fail(xml, "there is no template " + std::string(base.value()));
        pugi::xml_node whole = xml.parent().insert_copy_before(found->Xml(), xml);
        xml.remove_attribute(base);
        Lay(xml, whole);
        // The element itself must stay, since the caller holds it.
        while (xml.first_child()) xml.remove_child(xml.first_child());
        xml.remove_attributes();
        for (pugi::xml_attribute attribute : whole.attributes()) xml.append_copy(attribute);
        for (pugi::xml_node child : whole.children()) xml.append_copy(child);
        xml.parent().remove_child(whole);
    }
    for (pugi::xml_node child : xml.children("Object")) ResolveTemplates(child);
}

}  // namespace

// A component with its authored values. What refers into the tree is read again for each copy.
struct Template::Part {
    const RecordType* Type;
    pugi::xml_node Xml;
    bool IsEnabled = true;
    std::unique_ptr<void, void (*)(void*)> Values;
    std::vector<const Member*> Plain;
    struct Reference {
        const Member* To;
        pugi::xml_node Xml;       // the member's element, or nothing
        std::string_view Text;    // or its attribute's text
    };
    std::vector<Reference> References;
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

namespace {

// Reads authored values into records. Without a tree to refer to, references are left alone and reported.
class ValueReader {
public:
    ValueReader(Object* own, Object* root) : _own(own), _root(root) {}
    bool HasReferences = false;

    void ReadText(const pugi::xml_node& xml, const Member& member, void* value, std::string_view text) {
        Read(xml, member.Name, member.Type(), value, text);
    }

    // A member that stands as an element: a record, a list, a map, or a single value as its text.
    void ReadElement(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value) {
        switch (type.Kind) {
            case ValueKind::Record: ReadRecord(xml, static_cast<const RecordValueType&>(type).Type(), value); break;
            case ValueKind::List: {
                const auto& list = static_cast<const ListType&>(type);
                list.Clear(value);
                for (pugi::xml_node child : Elements(xml)) {
                    list.Add(value, [&](void* element) { ReadElement(child, name, list.Element(), element); });
                }
                break;
            }
            case ValueKind::Map: {
                const auto& map = static_cast<const MapType&>(type);
                map.Clear(value);
                for (pugi::xml_node child : Elements(xml)) {
                    map.Add(
                        value,
                        [&](void* key) { Read(child, "key", map.Key(), key, child.attribute("key").value()); },
                        [&](void* entry) { ReadElement(child, name, map.Value(), entry); });
                }
                break;
            }
            case ValueKind::Optional: {
                const auto& optional = static_cast<const OptionalType&>(type);
                ReadElement(xml, name, optional.Element(), optional.Emplace(value));
                break;
            }
            case ValueKind::Pointer: {
                const auto& pointer = static_cast<const PointerType&>(type);
                const RecordType* recordType = &pointer.Declared();
                if (pugi::xml_attribute named = xml.attribute("type")) recordType = ClassNamed(xml, named.value(), *recordType);
                ReadRecord(xml, *recordType, pointer.Emplace(value, *recordType));
                break;
            }
            default: Read(xml, name, type, value, xml.text().get());
        }
    }

private:
    static std::vector<pugi::xml_node> Elements(const pugi::xml_node& xml) {
        std::vector<pugi::xml_node> elements;
        for (pugi::xml_node child : xml.children()) {
            if (child.type() == pugi::node_element) elements.push_back(child);
        }
        return elements;
    }

    static const RecordType* ClassNamed(const pugi::xml_node& xml, std::string_view name, const RecordType& base) {
        for (const RecordType* type : RecordType::AllDerivedFrom(base)) {
            if (type->Name == name || type->FullName == name) return type;
        }
        Fail(xml, "no record class " + std::string(name) + " derives from " + std::string(base.Name));
    }

    void ReadRecord(const pugi::xml_node& xml, const RecordType& type, void* record) {
        auto find = [&](std::string_view name) -> const Member& {
            if (const Member* member = type.Find(name)) return *member;
            Fail(xml, std::string(type.Name) + " has no member " + std::string(name));
        };
        for (pugi::xml_attribute attribute : xml.attributes()) {
            std::string_view name = attribute.name();
            if (name == kPlace || name == "key" || name == "type") continue;
            const Member& member = find(name);
            ReadText(xml, member, member.In(record), attribute.value());
        }
        for (pugi::xml_node child : Elements(xml)) {
            const Member& member = find(child.name());
            ReadElement(child, member.Name, member.Type(), member.In(record));
        }
    }

    void Read(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value,
              std::string_view text) {
        if (type.Kind == ValueKind::Reference) return Refer(xml, name, static_cast<const ReferenceType&>(type), value, text);
        if (type.Kind == ValueKind::List && static_cast<const ListType&>(type).Element().Kind == ValueKind::Reference) {
            const auto& list = static_cast<const ListType&>(type);
            list.Clear(value);
            while (!text.empty()) {
                size_t end = std::min(text.find(';'), text.size());
                std::string_view one = text.substr(0, end);
                while (one.starts_with(' ')) one.remove_prefix(1);
                list.Add(value, [&](void* element) { Read(xml, name, list.Element(), element, one); });
                text.remove_prefix(std::min(end + 1, text.size()));
            }
            return;
        }
        if (!engine::ReadText(type, value, text)) {
            Fail(xml, "\"" + std::string(text) + "\" does not fit " + std::string(name));
        }
    }

    void Refer(const pugi::xml_node& xml, std::string_view name, const ReferenceType& type, void* value,
               std::string_view text) {
        HasReferences = true;
        if (!_root) return;
        if (text.empty()) return type.Clear(value);
        Object* target = text == "." ? _own : text.starts_with('#') ? Find(text.substr(1)) : nullptr;
        if (!target) Fail(xml, std::string(name) + " refers to " + std::string(text) + ", which is not in this tree");
        if (!type.Set(value, *target)) {
            Fail(xml, std::string(name) + " refers to " + std::string(text) + ", which has no such component");
        }
    }

    // "Title" anywhere in the tree, or "Panel/Title" with its path from such an object.
    Object* Find(std::string_view path) const {
        size_t slash = path.find('/');
        std::string_view first = path.substr(0, slash);
        Object* found = _root->Name == first ? _root : _root->FindBelow(first);
        return found && slash != std::string_view::npos ? found->FindByPath(path.substr(slash + 1)) : found;
    }

    Object* _own;
    Object* _root;
};

}  // namespace

Template::Template(std::string path, std::string_view xml)
    : _path(std::move(path)), _xml(std::make_unique<pugi::xml_document>()) {
    std::string file = _path + ".xml";
    pugi::xml_parse_result result = _xml->load_buffer(xml.data(), xml.size());
    if (!result) {
        auto line = 1 + std::count(xml.begin(), xml.begin() + std::min<size_t>(result.offset, xml.size()), '\n');
        throw TemplateError(file + ":" + std::to_string(line) + ": " + result.description());
    }
    pugi::xml_node root = _xml->document_element();
    MarkPlaces(root, file, xml);
    if (!IsObject(root)) Fail(root, "the outermost element must be an Object");
    ResolveTemplates(root);
    _root = Compile(root);
}

Template::~Template() = default;

pugi::xml_node Template::Xml() const { return _xml->document_element(); }

std::unique_ptr<Template::Node> Template::Compile(const pugi::xml_node& xml) {
    auto node = std::make_unique<Node>();
    for (pugi::xml_attribute attribute : xml.attributes()) {
        if (std::ranges::find(kObjectAttributes, attribute.name()) == kObjectAttributes.end()) {
            Fail(xml, "an Object has no attribute " + std::string(attribute.name()));
        }
    }
    auto read = [&xml](const char* name, auto& value) {
        pugi::xml_attribute attribute = xml.attribute(name);
        using T = std::remove_reference_t<decltype(value)>;
        if (attribute && !engine::ReadText(ValueTypeOf<T>(), &value, attribute.value())) {
            Fail(xml, "\"" + std::string(attribute.value()) + "\" does not fit " + name);
        }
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
            continue;
        }
        const RecordType* type = FindComponentClass(child.name());
        if (!type || !type->New) Fail(child, "there is no component class " + std::string(child.name()));
        Part part{type, child, true, {type->New(), type->Delete}, {}, {}};
        ValueReader reader(nullptr, nullptr);
        auto add = [&](const Member& member, const pugi::xml_node& element, std::string_view text) {
            if (std::exchange(reader.HasReferences, false)) {
                part.References.push_back({&member, element, text});
            } else {
                part.Plain.push_back(&member);
            }
        };
        auto find = [&](const char* name) -> const Member& {
            if (const Member* member = type->Find(name)) return *member;
            Fail(child, std::string(type->Name) + " has no member " + name);
        };
        for (pugi::xml_attribute attribute : child.attributes()) {
            std::string_view name = attribute.name();
            if (name == kPlace) continue;
            if (name == "enabled") {
                part.IsEnabled = attribute.as_bool();
                continue;
            }
            const Member& member = find(attribute.name());
            reader.ReadText(child, member, member.In(part.Values.get()), attribute.value());
            add(member, {}, attribute.value());
        }
        for (pugi::xml_node element : child.children()) {
            if (element.type() != pugi::node_element) continue;
            const Member& member = find(element.name());
            reader.ReadElement(element, member.Name, member.Type(), member.In(part.Values.get()));
            add(member, element, {});
        }
        node->Parts.push_back(std::move(part));
    }
    return node;
}

Object& Template::MakeTree(const CopyOptions& options) const {
    Scene& scene = options.Parent ? options.Parent->Scene() : Scenes::Current().Active();
    auto& root = *new Object(scene, options.Parent, _root->Name);
    root.Siblings().push_back(&root);
    try {
        Build(*_root, root, _root->IsActive && !options.Hidden);
        if (options.Position) {
            root.SetPosition(*options.Position);
            root.SetRotation(options.Rotation);
        }
        ResolveReferences(*_root, root, root);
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
        ValueReader reader(&object, &root);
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

const RecordType* Template::RootClass() const { return _root->Parts.empty() ? nullptr : _root->Parts[0].Type; }

const Template& TemplateRef::operator*() const {
    if (!_template) _template = Resources::Current().FindTemplate(_path);
    if (!_template) throw TemplateError("there is no template \"" + _path + "\"");
    return *_template;
}

}  // namespace engine
