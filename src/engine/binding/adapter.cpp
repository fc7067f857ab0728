/*
 * Keeps a table from adapter names to the functions that make them, and builds an adapter from its
 * text in a binding. DEFINE_ADAPTER fills the table during static initialization.
 */
#include "engine/binding/adapter.h"

#include <map>

namespace engine {
namespace {

auto& AdapterClasses() {
    // A static inside the function exists as soon as the first registration needs it, whatever the
    // order of the source files.
    static std::map<std::string_view, std::unique_ptr<Adapter> (*)()> classes;
    return classes;
}

}  // namespace

bool detail::RegisterAdapter(std::string_view name, std::unique_ptr<Adapter> (*make)()) {
    return AdapterClasses().emplace(name, make).second;
}

std::unique_ptr<Adapter> MakeAdapter(std::string_view text) {
    size_t open = text.ends_with(')') ? text.find('(') : std::string_view::npos;
    auto known = AdapterClasses().find(text.substr(0, open));
    if (known == AdapterClasses().end()) throw BindingError("there is no adapter " + std::string(text));
    std::unique_ptr<Adapter> adapter = known->second();
    // "IntToShortStringAdapter(Money)" has 30 characters and open is 23, so the 5 characters from
    // 24 on are "Money".
    if (open != std::string_view::npos) adapter->LoadOptions(text.substr(open + 1, text.size() - open - 2));
    return adapter;
}

}  // namespace engine
