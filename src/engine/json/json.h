#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/math/big_integer.h"

namespace engine {

class JsonReader;
class JsonWriter;

// Any JSON value, edited in place. It keeps the order of members and tells whole numbers from others.
//
//     Json& areas = *state.Find("Areas");
//     areas.AsList().push_back(Json::Object{{"Index", 7}, {"IsRevealed", false}});
//
// Asking for a kind that the value doesn't have throws a DataError.
class Json {
public:
    using List = std::vector<Json>;
    using Object = OrderedMap<std::string, Json>;

    Json() = default;
    Json(std::nullptr_t) {}
    Json(bool value) : _value(value) {}
    template <class T>
    requires(std::is_integral_v<T>)
    Json(T value) : _value(static_cast<int64_t>(value)) {}
    Json(double value) : _value(value) {}
    Json(BigInteger value);
    Json(const char* value) : _value(std::string(value)) {}
    Json(std::string_view value) : _value(std::string(value)) {}
    Json(std::string value) : _value(std::move(value)) {}
    Json(List value) : _value(std::move(value)) {}
    Json(Object value) : _value(std::move(value)) {}

    static Json Parse(std::string_view text);
    static Json Read(JsonReader& reader);
    std::string ToText() const;
    void Write(JsonWriter& writer) const;

    bool IsNull() const { return Is<std::monostate>(); }
    bool IsBool() const { return Is<bool>(); }
    bool IsInteger() const { return Is<int64_t>() || Is<BigInteger>(); }
    bool IsNumber() const { return IsInteger() || Is<double>(); }
    bool IsText() const { return Is<std::string>(); }
    bool IsList() const { return Is<List>(); }
    bool IsObject() const { return Is<Object>(); }

    bool AsBool() const;
    int64_t AsInteger() const;
    // Of any number.
    double AsDouble() const;
    const std::string& AsText() const;
    const List& AsList() const;
    List& AsList();
    const Object& AsObject() const;
    Object& AsObject();

    // The member of an object. Null when the object lacks it or this isn't an object.
    const Json* Find(std::string_view member) const;
    Json* Find(std::string_view member);
    // The member of an object, which must be there.
    const Json& At(std::string_view member) const;
    Json& At(std::string_view member);
    // The member of an object. A missing one is added as null. If this is null, it becomes an object.
    Json& operator[](std::string_view member);

    bool operator==(const Json&) const = default;

private:
    template <class T>
    bool Is() const {
        return std::holds_alternative<T>(_value);
    }
    template <class T>
    const T& As(std::string_view kind) const;

    std::variant<std::monostate, bool, int64_t, double, BigInteger, std::string, List, Object> _value;
};

}  // namespace engine
