/*
 * Fills an existing value from JSON, guided by the description of its type. ReadJson starts Read,
 * which branches on the kind and is called again for each element, map value and member, with the
 * target made or cleared before it is filled. The JsonReader moves forward only, so the first
 * member of an object is read ahead to see whether it is "$type", and then handed on. For pointers
 * that name chooses the class to make; elsewhere it only has to agree. Errors leave by exception,
 * with the value filled in part.
 */
#include <algorithm>
#include <charconv>

#include "engine/json/json.h"
#include "engine/json/record_json.h"
#include "engine/json/record_parts.h"
#include "engine/math/big_integer.h"

namespace engine {

using namespace record_json;

namespace {

// Holds no state of its own besides the reader's position, so each method must take exactly its
// own value from the text.
class RecordReader {
public:
    RecordReader(JsonReader& reader, const RecordTable* types) : _reader(reader), _types(types) {}

    void Read(const ValueType& type, void* value) {
        // Next only looks ahead; ReadNull still has to take the null from the text.
        if (_reader.Next() == JsonKind::Null) return ReadNull(type, value);
        switch (type.Kind) {
            case ValueKind::Bool: *static_cast<bool*>(value) = _reader.ReadBool(); return;
            case ValueKind::Integer: return SetInteger(As<IntegerType>(type), value, _reader.ReadInteger());
            case ValueKind::Enum: return ReadEnum(As<EnumType>(type), value);
            case ValueKind::Float: *static_cast<float*>(value) = _reader.ReadFloat(); return;
            case ValueKind::Double: *static_cast<double*>(value) = _reader.ReadDouble(); return;
            case ValueKind::Text: *static_cast<std::string*>(value) = _reader.ReadText(); return;
            case ValueKind::Record: return ReadRecord(As<RecordValueType>(type).Type(), value);
            case ValueKind::List: return ReadList(As<ListType>(type), value);
            case ValueKind::Map: return ReadMap(As<MapType>(type), value);
            case ValueKind::Optional:
                return Read(As<OptionalType>(type).Element(), As<OptionalType>(type).Emplace(value));
            case ValueKind::Pointer: return ReadPointer(As<PointerType>(type), value);
            case ValueKind::Written: {
                std::string_view text = _reader.ReadText();
                if (!As<WrittenType>(type).FromText(value, text)) Refuse(text, "has not the form of this member");
                return;
            }
            case ValueKind::BigInteger: {
                // The number is kept as written, since ReadInteger would be limited to int64_t.
                std::string_view digits = _reader.ReadNumber();
                auto number = BigInteger::Parse(digits);
                if (!number) Refuse(digits, "is no whole number");
                *static_cast<BigInteger*>(value) = std::move(*number);
                return;
            }
            case ValueKind::Json: *static_cast<Json*>(value) = Json::Read(_reader); return;
            case ValueKind::Reference: _reader.Fail("a reference to an object or asset has no JSON form");
        }
    }

private:
    [[noreturn]] void Refuse(std::string_view what, std::string_view why) {
        constexpr size_t kShown = 60;
        std::string shown(what.substr(0, kShown));
        _reader.Fail("\"" + shown + (what.size() > kShown ? "...\" " : "\" ") + std::string(why));
    }

    void ReadNull(const ValueType& type, void* value) {
        _reader.ReadNull();
        // Only these kinds can be null. For all others, null means the same as a missing member,
        // and the present value stays.
        if (type.Kind == ValueKind::Optional) As<OptionalType>(type).Reset(value);
        if (type.Kind == ValueKind::Pointer) As<PointerType>(type).Reset(value);
        if (type.Kind == ValueKind::Json) *static_cast<Json*>(value) = Json();
    }

    void SetInteger(const IntegerType& type, void* value, int64_t number) {
        // A number that the member can't hold is an error instead of being cut to its size.
        if (!type.Set(value, number)) _reader.Fail(std::to_string(number) + " is too great for this member");
    }

    void ReadEnum(const EnumType& type, void* value) {
        if (_reader.Next() == JsonKind::Number) return SetInteger(type, value, _reader.ReadInteger());
        std::string_view name = _reader.ReadText();
        auto number = type.ValueOf(name);
        if (!number) Refuse(name, "is none of the names that this member takes");
        type.Set(value, *number);
    }

    void ReadList(const ListType& type, void* list) {
        const ValueType& element = type.Element();
        type.Clear(list);
        _reader.EnterList();
        while (_reader.NextElement()) {
            // Add provides the new element, and the recursion fills it in place.
            type.Add(list, [&](void* item) { Read(element, item); });
        }
    }

    void ReadMap(const MapType& type, void* map) {
        const ValueType& value = type.Value();
        type.Clear(map);
        _reader.EnterObject();
        bool first = true;
        for (std::string_view name; _reader.NextMember(name); first = false) {
            // Without this check, the type name that TypeNames::Everywhere puts into maps would
            // become an entry.
            if (first && _types && name == kTypeMember) {
                if (std::string_view found = TypeName(); found != kMapName) Refuse(found, "can't stand here");
                continue;
            }
            // ReadKey has to run before Read, which moves the reader on and ends the life of name.
            type.Add(map, [&](void* key) { ReadKey(type.Key(), key, name); }, [&](void* item) { Read(value, item); });
        }
    }

    void ReadKey(const ValueType& type, void* key, std::string_view text) {
        auto isNumber = [&](int64_t& number) {
            auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
            return error == std::errc() && end == text.data() + text.size();
        };
        int64_t number = 0;
        if (type.Kind == ValueKind::Text) {
            *static_cast<std::string*>(key) = text;
        } else if (type.Kind == ValueKind::Written) {
            if (!As<WrittenType>(type).FromText(key, text)) Refuse(text, "has not the form of this map's keys");
        } else if (type.Kind == ValueKind::Integer || type.Kind == ValueKind::Enum) {
            std::optional<int64_t> named;
            // Keys may be names or digits. A name wins, and digits must fill the whole text, so
            // "7" is taken and "7a" refused.
            if (type.Kind == ValueKind::Enum) named = As<EnumType>(type).ValueOf(text);
            if (named) number = *named;
            if (!named && !isNumber(number)) Refuse(text, "is no key of this map");
            SetInteger(As<IntegerType>(type), key, number);
        } else {
            _reader.Fail("only texts, whole numbers and enumerations can be keys of a map");
        }
    }

    // The name in "$type" without the module.
    std::string_view TypeName() {
        std::string_view name = _reader.ReadText();
        size_t comma = name.find(", ");
        // Two forms are taken: "A.B, Game" gives A.B, while a name without ", " is looked up as a
        // short name. Either way the callers get a full name to compare.
        if (comma == std::string_view::npos) return FullNameOf(name);
        if (name.substr(comma + 2) != kTypeModule) Refuse(name, "is no class name");
        return name.substr(0, comma);
    }

    // Authored records name their class by its short name alone: "MetaConfig".
    std::string_view FullNameOf(std::string_view shortName) {
        // The table can't be null here, since the callers look at _types before they call
        // TypeName. Comparing Name makes sure that the short name was what matched, so a full name
        // without its module is refused.
        const RecordType* type = _types->Find(shortName);
        if (!type || type->Name != shortName) Refuse(shortName, "is no class name");
        return type->FullName;
    }

    const RecordType* ClassNamed(std::string_view name, const RecordType& declared) {
        // The declared class is accepted even if the table doesn't have it.
        if (name == declared.FullName) return &declared;
        const RecordType* type = _types->Find(name);
        // Here the full name must match, and the class must fit where the pointer stands.
        if (!type || type->FullName != name || !type->IsOrDerivesFrom(declared)) {
            Refuse(name, "is none of the classes that can stand here");
        }
        return type;
    }

    void ReadRecord(const RecordType& type, void* record) {
        _reader.EnterObject();
        std::string_view name;
        if (!_reader.NextMember(name)) return;
        if (_types && name == kTypeMember) {
            if (std::string_view found = TypeName(); found != type.FullName) Refuse(found, "can't stand here");
            if (!_reader.NextMember(name)) return;
        }
        ReadMembers(type, record, name);
    }

    void ReadPointer(const PointerType& type, void* pointer) {
        const RecordType* made = &type.Declared();
        _reader.EnterObject();
        std::string_view name;
        bool any = _reader.NextMember(name);
        if (any && _types && name == kTypeMember) {
            made = ClassNamed(TypeName(), type.Declared());
            any = _reader.NextMember(name);
        }
        // A class without New can't be made, so the text must name a derived one that can.
        if (!made->New) _reader.Fail("\"$type\" must name the class of the record");
        // The record starts with its defaults, and the members in the text then replace some of
        // them.
        void* record = type.Emplace(pointer, *made);
        if (any) ReadMembers(*made, record, name);
    }

    // The first member's name has been read already.
    void ReadMembers(const RecordType& type, void* record, std::string_view name) {
        // Members mostly come in their declared order.
        auto next = type.Members.begin();
        do {
            if (next == type.Members.end() || next->Name != name) {
                // Searches from the start, so members in any order are found; in declared order
                // the search never runs.
                next = std::ranges::find(type.Members, name, &Member::Name);
            }
            if (next == type.Members.end()) {
                // The unknown value must be taken from the text whole, or NextMember would start
                // in the middle of it.
                _reader.Skip();
                next = type.Members.begin();
            } else {
                Read(next->Type(), next->In(record));
                ++next;
            }
        } while (_reader.NextMember(name));
    }

    JsonReader& _reader;
    const RecordTable* _types;
};

}  // namespace

// The reader may stand inside a larger text: one value is taken, and whatever follows is left to
// the caller.
void ReadJson(JsonReader& reader, const ValueType& type, void* value, const RecordTable* types) {
    RecordReader(reader, types).Read(type, value);
}

}  // namespace engine
