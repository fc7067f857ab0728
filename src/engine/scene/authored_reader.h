#pragma once

#include <pugixml.hpp>
#include <string>
#include <string_view>

#include "engine/records/value_type.h"

// Converts authored XML into records, for templates, settings and the engine's other files.
namespace engine {

class Object;
class ReferenceType;

// The place of an element in its file, stored in the element itself, so that it stays known when templates are
// combined. No member and no attribute of a file can have this name.
inline constexpr const char* kPlaceAttribute = "@place";

// The outermost element of a file. Every element has its place stored in it.
pugi::xml_node ParseAuthored(pugi::xml_document& document, const std::string& file, std::string_view text);
// "ui/shop.xml:12"
std::string PlaceOf(const pugi::xml_node& xml);
// Throws a TemplateError that begins with the place.
[[noreturn]] void FailAt(const pugi::xml_node& xml, const std::string& reason);
// Reads a single value. For an invalid one, throws and lists the names of an enumeration.
void ReadValue(const pugi::xml_node& xml, std::string_view name, const ValueType& type, void* value,
               std::string_view text);

// Reads records from XML. Single values are attributes; records, lists and maps are child elements. A map's entries
// have key="…", a record of a derived class has type="…". Without a tree to refer to, references are reported and left
// unset.
class AuthoredReader {
public:
    AuthoredReader(Object* own, Object* root) : _own(own), _root(root) {}
    bool HasReferences = false;
    // Whether there were records behind pointers. A plain copy of the result would share them.
    bool HasPointers = false;

    void ReadRecord(const pugi::xml_node& xml, const RecordType& type, void* record);
    // Reads a member that is written as an attribute.
    void ReadText(const pugi::xml_node& xml, const Member& member, void* value, std::string_view text);
    // Reads a member that is written as an element: a record, a list, a map, or a single value as its text.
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
