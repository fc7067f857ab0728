/*
 * Lets one function describe both the saving and the loading of a component. Into and From fix the
 * direction when the object is made, and Keep then adds the value to the EntityParameters or
 * overwrites it from there.
 */
#pragma once

#include <type_traits>

#include "save/entities/entity_parameters.h"

namespace game {

// Writes the values of a component or reads them back. Both use the same calls of Keep, so each value is named only
// once.
class SavedValues {
public:
    static SavedValues Into(EntityParameters& saved) { return {&saved, nullptr}; }
    static SavedValues From(const EntityParameters& saved) { return {nullptr, &saved}; }

    template <class T>
    void Keep(std::string_view key, T& value) const {
        if constexpr (std::is_enum_v<T>) {
            // An enum travels as an int. The inner call writes the number or replaces it, and the
            // cast back changes the value only when reading.
            int number = static_cast<int>(value);
            Keep(key, number);
            value = static_cast<T>(number);
        } else if (_written) {
            _written->Add(key, value);
        } else {
            Read(key, value);
        }
    }

private:
    SavedValues(EntityParameters* written, const EntityParameters* read) : _written(written), _read(read) {}

    // The type of the value picks the overload, so a new type needs one here before it can be
    // read.
    void Read(std::string_view key, int& value) const { value = _read->GetInt(key); }
    void Read(std::string_view key, bool& value) const { value = _read->GetBool(key); }
    void Read(std::string_view key, std::string& value) const { value = _read->GetString(key); }
    void Read(std::string_view key, engine::DateTime& value) const { value = _read->GetDateTime(key); }
    void Read(std::string_view key, std::vector<int>& value) const { value = _read->GetListOfInt(key); }
    void Read(std::string_view key, std::vector<std::string>& value) const { value = _read->GetListOfStrings(key); }
    void Read(std::string_view key, RewardEntries& value) const { value = _read->GetRewards(key); }

    // Exactly one of the two pointers is set, and what it points to must outlive this object.
    EntityParameters* _written;
    const EntityParameters* _read;
};

}  // namespace game
