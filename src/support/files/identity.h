#pragma once

#include <string>
#include <string_view>
#include <typeinfo>

// Names that are unique to this application, for keys and files.
namespace game::support::Identity {

std::string CompanyName();
std::string ProductName();
// Company and product, with "_" between them.
std::string Value();
// The prefix, Value, the class's full name and the suffix, joined by "_". Spaces and punctuation become "_", too.
std::string GetUniqueId(const std::type_info& type, std::string_view prefix = {}, std::string_view suffix = {});

}  // namespace game::support::Identity
