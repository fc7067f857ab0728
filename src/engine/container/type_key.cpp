#include "engine/container/type_key.h"

#include <string_view>

#include "engine/strings/strings.h"

namespace engine {

// The signature ends in "[with T = game::MergeService]", with other compilers "[T = game::MergeService]".
std::string TypeKey::Name() const {
    std::string_view signature = Signature;
    size_t begin = signature.find("T = ");
    if (begin == std::string_view::npos) return Signature;
    signature.remove_prefix(begin + 4);
    return Replaced(signature.substr(0, signature.size() - 1), "(anonymous namespace)", "{anonymous}");
}

}  // namespace engine
