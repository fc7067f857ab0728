#pragma once

#include "engine/records/data_error.h"

namespace game {

// A stored text beside the save itself can't be understood.
class DamagedTextError : public engine::DataError {
public:
    DamagedTextError(std::string_view key, const engine::DataError& cause) : DataError(cause), Key(key) {}

    std::string_view Key;  // one of save_keys.h
};

}  // namespace game
