/*
 * Parses authored XML and writes its values into records by following the type descriptions.
 * ParseAuthored first stores file and line in each element, which FailAt later puts before every
 * message. ReadRecord matches attributes and child elements to members; ReadElement handles nested
 * values and calls itself or ReadRecord for their parts. Single values end in Read, which
 * separates references, resolved in the object tree by Refer and Find, from plain values,
 * converted by ReadValue.
 */
#include "engine/scene/authored_reader.h"

#include <algorithm>
#include <ranges>

#include "engine/records/read_text.h"
#include "engine/scene/reference.h"
#include "engine/scene/template_error.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

// Leaves out text between elements, which would otherwise be taken for a member or a list entry.
std::vector<pugi::xml_node> ElementsOf(const pugi::xml_node& xml) {
    std::vector<pugi::xml_node> elements;
    for (pugi::xml_node child : xml.children()) {
        if (child.type() == pugi::node_element) elements.push_back(child);
    }
    return elements;
}

void MarkPlaces(pugi::xml_node xml, const std::string& file, std::string_view text) {
    size_t offset = 0;
    int line = 1;
    // The lines are counted in one pass, since elements come in the order of the text.
    auto mark = [&](auto& self, pugi::xml_node element) -> void {
        size_t at = static_cast<size_t>(element.offset_debug());
        line += static_cast<int>(std::count(text.begin() + offset, text.begin() + at, '\n'));
        offset = at;
        element.append_attribute(kPlaceAttribute) = (file + ":" + std::to_string(line)).c_str();
        for (pugi::xml_node child : ElementsOf(element)) self(self, child);
    };
    mark(mark, xml);
}

const RecordType& ClassNamed(const pugi::xml_node& xml, std::string_view name, const RecordType& base) {
    std::vector<const RecordType*> types = RecordType::AllDerivedFrom(base);
    // Keeps the types whose short or full name matches. A short name shared by two derived classes
    // leaves both and fails below, while a full name can tell them apart.
    std::erase_if(types, [name](const RecordType* type) { return type->Name != name && type->FullName != name; });
    if (types.size() == 1) return *types[0];
    if (!types.empty()) FailAt(xml, Format("several classes are called {0}; use the full name of one", name));
    FailAt(xml, Format("no record class {0} derives from {1}", name, base.Name));
}

}  // namespace

pugi::xml_node ParseAuthored(pugi::xml_document& document, const std::string& file, std::string_view text) {
    // The document copies the text, so the caller need not keep it.
    pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
    if (!result) {
        auto line = 1 + std::ranges::count(text.substr(0, result.offset), '\n');
        throw TemplateError(Format("{0}:{1}: {2}", file, line, result.description()));
    }
    // Must happen before anyone reads the tree, since errors take their place from this attribute.
    MarkPlaces(document.document_element(), file, text);
    return document.document_element();
}

std::string PlaceOf(const pugi::xml_node& xml) { return xml.attribute(kPlaceAttribute).value(); }

void FailAt(const pugi::xml_node& xml, const std::string& reason) { throw TemplateError(PlaceOf(xml) + ": " + reason); }

void ReadValue(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value,
               std::string_view text) {
    if (ReadText(type, value, text)) return;
    std::string fault = Format("\"{0}\" does not fit {1}", text, name);
    // An optional enumeration is unwrapped, so that its error lists the allowed names, too.
    const bool mayBeAbsent = type.Kind == ValueKind::Optional;
    const ValueType& plain = mayBeAbsent ? static_cast<const OptionalType&>(type).Element() : type;
    if (plain.Kind == ValueKind::Enum) {
        const auto& names = static_cast<const EnumType&>(plain).Names;
        fault += ": it is one of " + Join(names | std::views::transform(&EnumName::Name), ", ");
    }
    FailAt(xml, fault);
}

void AuthoredReader::ReadRecord(const pugi::xml_node& xml, const RecordType& type, void* record) {
    auto find = [&](std::string_view name) -> const Member& {
        if (const Member* member = type.Find(name)) return *member;
        FailAt(xml, Format("{0} has no member {1}; is it in its RECORD line?", type.Name, name));
    };
    // Members that the XML does not mention keep the value they had in the record. Attributes come
    // first, so a member that is also written as an element ends with the element's value.
    for (pugi::xml_attribute attribute : xml.attributes()) {
        std::string_view name = attribute.name();
        // On a map entry or a record behind a pointer, "key" and "type" are meant for ReadElement.
        // They are members only if the record declares them.
        if (name == kPlaceAttribute || ((name == "key" || name == "type") && !type.Find(name))) continue;
        const Member& member = find(name);
        ReadText(xml, member, member.In(record), attribute.value());
    }
    for (pugi::xml_node child : ElementsOf(xml)) {
        const Member& member = find(child.name());
        ReadElement(child, member.Name, member.Type(), member.In(record));
    }
}

void AuthoredReader::ReadText(const pugi::xml_node& xml, const Member& member, void* value, std::string_view text) {
    Read(xml, member.Name, member.Type(), value, text);
}

void AuthoredReader::ReadElement(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value) {
    switch (type.Kind) {
        case ValueKind::Record: return ReadRecord(xml, static_cast<const RecordValueType&>(type).Type(), value);
        case ValueKind::List: {
            const auto& list = static_cast<const ListType&>(type);
            // The authored entries replace any default ones instead of being added to them. Their
            // tags are not checked; only their order counts.
            list.Clear(value);
            for (pugi::xml_node child : ElementsOf(xml)) {
                list.Add(value, [&](void* element) { ReadElement(child, name, list.Element(), element); });
            }
            return;
        }
        case ValueKind::Map: {
            const auto& map = static_cast<const MapType&>(type);
            map.Clear(value);
            for (pugi::xml_node child : ElementsOf(xml)) {
                // The key comes from the entry's attribute and the value from the same element. A
                // missing key is read as empty text.
                map.Add(
                    value, [&](void* key) { Read(child, "key", map.Key(), key, child.attribute("key").value()); },
                    [&](void* entry) { ReadElement(child, name, map.Value(), entry); });
            }
            return;
        }
        case ValueKind::Optional: {
            const auto& optional = static_cast<const OptionalType&>(type);
            // The value is created first and then filled like a plain one, so an element that is
            // present but empty still makes the optional set.
            return ReadElement(xml, name, optional.Element(), optional.Emplace(value));
        }
        case ValueKind::Pointer: {
            const auto& pointer = static_cast<const PointerType&>(type);
            HasPointers = true;
            pugi::xml_attribute named = xml.attribute("type");
            // Without type="…", the declared class itself is created. A named class must derive
            // from it, since the pointer could not hold another one.
            const RecordType& made = named ? ClassNamed(xml, named.value(), pointer.Declared()) : pointer.Declared();
            return ReadRecord(xml, made, pointer.Emplace(value, made));
        }
        // Single values and references can also be written as the text of an element.
        default: return Read(xml, name, type, value, xml.text().get());
    }
}

void AuthoredReader::Read(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value,
                          std::string_view text) {
    if (type.Kind == ValueKind::Reference)
        return Refer(xml, name, static_cast<const ReferenceType&>(type), value, text);
    // References fit into one attribute, separated by semicolons: "#Title; #Icon" gives two
    // entries. Dropping empty pieces allows a semicolon at the end, and empty text gives an empty
    // list.
    if (type.Kind == ValueKind::List && static_cast<const ListType&>(type).Element().Kind == ValueKind::Reference) {
        const auto& list = static_cast<const ListType&>(type);
        list.Clear(value);
        for (const std::string& one : Split(text, ';', EmptyPieces::Drop)) {
            list.Add(value, [&](void* element) { Read(xml, name, list.Element(), element, Trimmed(one)); });
        }
        return;
    }
    ReadValue(xml, name, type, value, text);
}

void AuthoredReader::Refer(const pugi::xml_node& xml, std::string_view name, const ReferenceType& type, void* value,
                           std::string_view text) {
    // Set even when there is no tree, so that the caller can find out that references were left
    // unset.
    HasReferences = true;
    if (!_root) return;
    if (text.empty()) return type.Clear(value);
    // "." is the own object and "#Panel/Title" is searched by Find. Text in another form gives no
    // target and fails below.
    Object* target = text == "." ? _own : text.starts_with('#') ? Find(text.substr(1)) : nullptr;
    if (!target) FailAt(xml, Format("{0} refers to {1}, which is not in this tree", name, text));
    if (!type.Set(value, *target)) FailAt(xml, Format("{0} refers to {1}, which has no such component", name, text));
}

// Finds an object by its name, "Title", or by a path that starts at such an object, "Panel/Title". Searches below the
// own object first, then below each of its parents. So a template that is used twice in a tree refers to its own
// objects.
Object* AuthoredReader::Find(std::string_view path) const {
    // "Panel/Title" is split into "Panel", which is searched outwards, and "Title", which is
    // followed from there. Without a slash, the whole text is the name.
    size_t slash = path.find('/');
    std::string_view first = path.substr(0, slash);
    // Ends at the root at the latest, so the own object must be the root or lie below it.
    for (Object* scope = _own;; scope = scope->Parent()) {
        Object* found = scope->FindBelow(first);
        if (!found && scope->Name == first) found = scope;
        // The nearest match for the first name decides. If the rest of the path does not lead on
        // from it, outer objects are not tried.
        if (found) return slash == std::string_view::npos ? found : found->FindByPath(path.substr(slash + 1));
        if (scope == _root) return nullptr;
    }
}

}  // namespace engine
