#pragma once

#include <memory>
#include <optional>
#include <string>
#include <type_traits>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/wallet/inventory_item.h"

namespace game {

// One property of an inventory item, read and written as a value instead of a text.
template <class T>
class ItemProperty {
public:
    ItemProperty(std::shared_ptr<InventoryItem> item, std::string name)
        : _item(std::move(item)), _name(std::move(name)) {}

    bool HasValue() const { return _item->HasProperty(_name) && Parse(_item->Property(_name)).has_value(); }
    // Throws when the item lacks the property, or its text is no T.
    T Value() const {
        const std::string& text = _item->Property(_name);
        if (std::optional<T> value = Parse(text)) return *value;
        throw engine::FormatError(engine::Format("\"{0}\" can't be the {1} of {2}", text, _name, _item->Id));
    }
    void SetValue(const T& value) { _item->SetProperty(_name, engine::ToText(value)); }
    operator T() const { return Value(); }

    // Both change the item.
    ItemProperty& operator+=(const T& value)
    requires(!std::is_same_v<T, bool>)
    {
        SetValue(Value() + value);
        return *this;
    }
    ItemProperty& operator-=(const T& value)
    requires(!std::is_same_v<T, bool>)
    {
        SetValue(Value() - value);
        return *this;
    }

private:
    static std::optional<T> Parse(std::string_view text) {
        if constexpr (std::is_same_v<T, bool>) {
            std::string word = engine::Lowered(engine::Trimmed(text));
            if (word != "true" && word != "false") return std::nullopt;
            return word == "true";
        } else if constexpr (std::is_same_v<T, engine::BigInteger>) {
            return engine::BigInteger::Parse(engine::Trimmed(text));
        } else {
            return engine::ParseNumber<T>(text);
        }
    }

    std::shared_ptr<InventoryItem> _item;
    std::string _name;
};

using BigIntProperty = ItemProperty<engine::BigInteger>;
using IntProperty = ItemProperty<int>;
using FloatProperty = ItemProperty<float>;
using BoolProperty = ItemProperty<bool>;

}  // namespace game
