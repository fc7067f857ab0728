/*
 * Walks a value in memory alongside its ValueType description and sends it to a JsonWriter piece
 * by piece. Write picks the form by kind, and records, lists, maps, optionals and pointers lead
 * back into it for their contents. The JsonStyle decides about type names, rounding and left-out
 * members. Depth and the last begun member are kept across these nested calls, so that a DataError
 * can say where it arose and endless nesting ends.
 */
#include <charconv>

#include "engine/json/json.h"
#include "engine/json/record_json.h"
#include "engine/json/record_parts.h"
#include "engine/math/big_integer.h"

namespace engine {

using namespace record_json;

namespace {

// Whether the value is null, 0, false or empty.
bool IsEmpty(const ValueType& type, const void* value) {
    switch (type.Kind) {
        case ValueKind::Bool: return !*static_cast<const bool*>(value);
        case ValueKind::Integer:
        case ValueKind::Enum: return As<IntegerType>(type).Get(value) == 0;
        case ValueKind::Float: return *static_cast<const float*>(value) == 0;
        case ValueKind::Double: return *static_cast<const double*>(value) == 0;
        case ValueKind::Text: return static_cast<const std::string*>(value)->empty();
        case ValueKind::List: return As<ListType>(type).Size(value) == 0;
        case ValueKind::Map: return As<MapType>(type).Size(value) == 0;
        case ValueKind::Optional: return !As<OptionalType>(type).Get(value);
        case ValueKind::Pointer: return !As<PointerType>(type).Get(value).Record;
        case ValueKind::BigInteger: return static_cast<const BigInteger*>(value)->IsZero();
        case ValueKind::Json: return static_cast<const Json*>(value)->IsNull();
        // Never empty, so LeavesOutEmpty doesn't drop them: a record with only zeros still appears
        // as an object, and a reference still reaches the failure in Write.
        case ValueKind::Record:
        case ValueKind::Written:
        case ValueKind::Reference: return false;
    }
    return false;
}

class RecordWriter {
public:
    RecordWriter(JsonWriter& writer, const JsonStyle& style) : _writer(writer), _style(style) {}

    void Write(const ValueType& type, const void* value) {
        switch (type.Kind) {
            case ValueKind::Bool: return _writer.Bool(*static_cast<const bool*>(value));
            case ValueKind::Integer:
            // As a value, an enumeration is written as its number; only WriteKey uses names.
            case ValueKind::Enum: return _writer.Integer(As<IntegerType>(type).Get(value));
            case ValueKind::Float: {
                float number = *static_cast<const float*>(value);
                return _style.RoundsFloats ? _writer.Rounded(number) : _writer.Float(number);
            }
            case ValueKind::Double: {
                double number = *static_cast<const double*>(value);
                return _style.RoundsFloats ? _writer.Rounded(number) : _writer.Double(number);
            }
            case ValueKind::Text: return _writer.Text(*static_cast<const std::string*>(value));
            case ValueKind::Record:
                // A record held by value has just its declared type, so its name is written only
                // if the style wants names everywhere.
                return WriteRecord(As<RecordValueType>(type).Type(), value, _style.Types == TypeNames::Everywhere);
            case ValueKind::List: return WriteList(As<ListType>(type), value);
            case ValueKind::Map: return WriteMap(As<MapType>(type), value);
            case ValueKind::Optional: {
                const auto& optional = As<OptionalType>(type);
                const void* element = optional.Get(value);
                return element ? Write(optional.Element(), element) : _writer.Null();
            }
            case ValueKind::Pointer: {
                const auto& pointer = As<PointerType>(type);
                RecordView record = pointer.Get(value);
                if (!record.Record) return _writer.Null();
                // Types are compared by address, so a RecordType must exist once per type. A
                // pointer declared for one type that leads to another gets a name unless Types is
                // None; where both agree, only Everywhere gives one.
                bool differs = record.Type != &pointer.Declared();
                bool named = _style.Types == TypeNames::Everywhere || (_style.Types != TypeNames::None && differs);
                return WriteRecord(*record.Type, record.Record, named);
            }
            case ValueKind::Written:
                return As<WrittenType>(type).ToText(value, [this](std::string_view text) { _writer.Text(text); });
            case ValueKind::BigInteger: return _writer.Plain(static_cast<const BigInteger*>(value)->ToText());
            case ValueKind::Json: return static_cast<const Json*>(value)->Write(_writer);
            case ValueKind::Reference: Fail("a reference to an object or asset has no JSON form");
        }
    }

private:
    // Fails for a depth that the reader would refuse. This also stops at records that refer to each other in a circle.
    struct Deeper {
        explicit Deeper(RecordWriter& writer) : Depth(writer._depth) {
            // Counts first, then checks, so kGreatestDepth open levels still pass and one more
            // fails. A record in a list in a record makes three levels.
            if (++Depth > JsonReader::kGreatestDepth) writer.Fail("nested too deeply, or a circle of records");
        }
        ~Deeper() { --Depth; }
        size_t& Depth;
    };

    [[noreturn]] void Fail(const std::string& reason) {
        // _record and _member are set together, so one check covers both. Before a member is
        // begun, as in a bare list, the place stays empty.
        throw DataError(_member ? std::string(_record->Name).append(".").append(_member->Name) : "", reason);
    }

    void WriteTypeName(std::string_view name) {
        _writer.PlainName(kTypeMember);
        _writer.Text(std::string(name).append(", ").append(kTypeModule));
    }

    void WriteRecord(const RecordType& type, const void* record, bool named) {
        Deeper deeper(*this);
        _writer.BeginObject();
        if (named) WriteTypeName(type.FullName);
        const void* defaults = _style.LeavesOutEmpty ? type.Defaults() : nullptr;
        for (const Member& member : type.Members) {
            const ValueType& memberType = member.Type();
            const void* value = member.In(record);
            // A member is dropped only if its default is empty too. With a value of 0 and a
            // default of 5, the 0 is written, since leaving it out would hide the difference; with
            // a default of 0 it is dropped. Without a defaults record, being empty is enough.
            if (_style.LeavesOutEmpty && IsEmpty(memberType, value) &&
                (!defaults || IsEmpty(memberType, member.In(defaults)))) {
                continue;
            }
            _record = &type;
            _member = &member;
            _writer.PlainName(member.Name);
            Write(memberType, value);
        }
        _writer.EndObject();
    }

    void WriteList(const ListType& type, const void* list) {
        Deeper deeper(*this);
        const ValueType& element = type.Element();
        _writer.BeginList();
        type.ForEach(list, [&](const void* item) { Write(element, item); });
        _writer.EndList();
    }

    void WriteMap(const MapType& type, const void* map) {
        Deeper deeper(*this);
        const ValueType& value = type.Value();
        _writer.BeginObject();
        if (_style.Types == TypeNames::Everywhere) WriteTypeName(kMapName);
        type.ForEach(map, [&](const void* key, const void* item) {
            // The name has to reach the writer before its value. Empty items are written even if
            // the style leaves out empty members.
            WriteKey(type.Key(), key);
            Write(value, item);
        });
        _writer.EndObject();
    }

    void WriteKey(const ValueType& type, const void* key) {
        switch (type.Kind) {
            case ValueKind::Text: return _writer.Name(*static_cast<const std::string*>(key));
            case ValueKind::Written:
                return As<WrittenType>(type).ToText(key, [this](std::string_view text) { _writer.Name(text); });
            case ValueKind::Enum: {
                std::string_view name = As<EnumType>(type).NameOf(As<EnumType>(type).Get(key));
                // A number without a name in the enumeration falls through and becomes digits, so
                // the key isn't lost: an unnamed 7 gives the key 7.
                if (!name.empty()) return _writer.PlainName(name);
                [[fallthrough]];
            }
            case ValueKind::Integer: {
                // A 64-bit integer takes at most 20 characters, sign included, so to_chars has
                // room. It writes no terminating null, hence the length from its end pointer.
                char digits[24];
                char* end = std::to_chars(digits, std::end(digits), As<IntegerType>(type).Get(key)).ptr;
                return _writer.PlainName({digits, static_cast<size_t>(end - digits)});
            }
            default: Fail("only texts, whole numbers and enumerations can be keys of a map");
        }
    }

    JsonWriter& _writer;
    const JsonStyle& _style;
    // Counts the open records, lists and maps; changed only by Deeper.
    size_t _depth = 0;
    // The last member that was begun, for error messages.
    const RecordType* _record = nullptr;
    const Member* _member = nullptr;
};

}  // namespace

// Uses a new RecordWriter per call, so depth and error place start fresh. What was sent to the
// writer before a DataError stays there, possibly with unclosed objects or lists.
void WriteJson(JsonWriter& writer, const ValueType& type, const void* value, const JsonStyle& style) {
    RecordWriter(writer, style).Write(type, value);
}

}  // namespace engine
