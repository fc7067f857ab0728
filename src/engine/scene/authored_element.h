/*
 * Wraps an XML element for code that picks out tags and attributes itself instead of filling a
 * whole record. Open parses a file and checks its outermost tag, and the accessors then read from
 * there downwards. Elements are handles into the document passed to Open, so that document must
 * outlive them.
 */
#pragma once

#include <algorithm>
#include <initializer_list>

#include "engine/records/define.h"
#include "engine/records/read_text.h"
#include "engine/resources/resources.h"
#include "engine/scene/authored_reader.h"
#include "engine/scene/template_error.h"
#include "engine/strings/format.h"

namespace engine {

// Reads authored files that aren't written like a record. Every error is a TemplateError with file and line.
class AuthoredElement {
public:
    // Implicit, so that the node from ParseAuthored can become an element directly.
    AuthoredElement(pugi::xml_node xml) : _xml(xml) {}

    // The outermost element of a resource's file, which must have the given tag.
    static AuthoredElement Open(pugi::xml_document& document, const std::string& path, std::string_view tag) {
        std::optional<std::string> text = Resources::Current().Read(path, ".xml");
        if (!text) throw TemplateError(Format("content/{0}.xml is missing", path));
        AuthoredElement root = ParseAuthored(document, path + ".xml", *text);
        if (root.Tag() != tag) root.Fail(Format("the outermost element must be {0}", tag));
        return root;
    }

    std::string_view Tag() const { return _xml.name(); }
    std::vector<AuthoredElement> Children() const { return {_xml.begin(), _xml.end()}; }
    [[noreturn]] void Fail(const std::string& reason) const { FailAt(_xml, reason); }

    // Throws when there is any other attribute.
    void Allow(std::initializer_list<std::string_view> names) const {
        // ParseAuthored adds the place to every element as an attribute, so it must be let through
        // here.
        for (pugi::xml_attribute attribute : _xml.attributes()) {
            std::string_view name = attribute.name();
            if (name != kPlaceAttribute && std::ranges::find(names, name) == names.end())
                Fail(Format("{0} has no attribute {1}", Tag(), name));
        }
    }

    bool Has(const char* name) const { return _xml.attribute(name); }
    template <class T>
    T Get(const char* name, T value = {}) const {
        std::string_view text = _xml.attribute(name).value();
        // Only an absent attribute leaves the default. One that is present but empty is still
        // read, and fails if its type does not accept empty text.
        if (Has(name)) ReadValue(_xml, name, ValueTypeOf<T>(), &value, text);
        return value;
    }
    template <class T = std::string>
    T Need(const char* name) const {
        // Get would quietly return a default value for a missing attribute, so its presence is
        // checked first.
        if (!Has(name)) Fail(Format("{0} needs the attribute {1}", Tag(), name));
        return Get<T>(name);
    }

private:
    pugi::xml_node _xml;
};

}  // namespace engine
