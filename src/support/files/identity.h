#pragma once

#include <string>
#include <string_view>
#include <typeinfo>

// Names that belong to this application alone, for keys and files.
namespace game::support::Identity {

std::string CompanyName();
std::string ProductName();
// Both, with "_" between them.
std::string Value();
// The prefix, Value, the class's full name and the suffix, with "_" between them and for blanks and signs in them.
std::string GetUniqueId(const std::type_info& type, std::string_view prefix = {}, std::string_view suffix = {});

}  // namespace game::support::Identity
