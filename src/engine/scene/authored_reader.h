#pragma once

#include <pugixml.hpp>
#include <string>
#include <string_view>

#include "engine/records/value_type.h"

// How authored XML becomes records: for templates, settings and the engine's other authored files.
namespace engine {

class Object;
class ReferenceType;

// Where an element stands, kept on the element itself: it moves along when templates are put together.
// No member and no attribute of a file can have this name.
inline constexpr const char* kPlaceAttribute = "@place";

// The outermost element of a file, every element marked with its place.
pugi::xml_node ParseAuthored(pugi::xml_document& document, const std::string& file, std::string_view text);
// "ui/shop.xml:12"
std::string PlaceOf(const pugi::xml_node& xml);
// Throws a TemplateError that begins with the place.
[[noreturn]] void FailAt(const pugi::xml_node& xml, const std::string& reason);
// A single value. One that doesn't fit fails, and tells the names that an enumeration has.
void ReadValue(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value,
               std::string_view text);

// Single values stand as attributes; records, lists and maps as child elements. A map's entries carry key="…", a record
// of a derived class type="…". Without a tree to refer to, references are left alone and reported.
class AuthoredReader {
public:
    AuthoredReader(Object* own, Object* root) : _own(own), _root(root) {}
    bool HasReferences = false;
    // Records behind pointers: a plain copy of what was read would share them.
    bool HasPointers = false;

    void ReadRecord(const pugi::xml_node& xml, const RecordType& type, void* record);
    // A member that stands as an attribute.
    void ReadText(const pugi::xml_node& xml, const Member& member, void* value, std::string_view text);
    // A member that stands as an element: a record, a list, a map, or a single value as its text.
    void ReadElement(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value);

private:
    void Read(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value,
              std::string_view text);
    void Refer(const pugi::xml_node& xml, std::string_view name, const ReferenceType& type, void* value,
               std::string_view text);
    Object* Find(std::string_view path) const;

    Object* _own;
    Object* _root;
};

}  // namespace engine
