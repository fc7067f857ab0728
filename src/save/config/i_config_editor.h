#pragma once

#include <string_view>

namespace game {

class IConfigEditor {
public:
    virtual ~IConfigEditor() = default;
    // Replaces all records by those of a blob. A damaged blob, or a missing or repeated id, throws engine::DataError
    // and leaves the old records in place. The hash only names the content.
    virtual void Load(std::string_view bytes, std::string_view hash) = 0;
};

}  // namespace game
