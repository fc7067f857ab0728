/*
 * Walks a value and the description of its type in step, and writes or reads the JSON for it.
 * RecordWriter::Write and RecordReader::Read branch on the kind and come back to themselves for
 * elements, map values and members. Values are passed as untyped pointers, so the description must
 * be that of the value. Reading only goes forward: names and texts from the JsonReader are views
 * that hold until its next call, and must be used or copied before the next value is read. The
 * state of both classes lasts for one call of WriteJson or ReadJson.
 */
#include "engine/json/record_json.h"

#include <algorithm>
#include <charconv>

#include "engine/json/json.h"
#include "engine/math/big_integer.h"

namespace engine {
namespace {

constexpr std::string_view kTypeMember = "$type";
// What "$type" calls a map, which has no class of its own.
constexpr std::string_view kMapName = "Map";

// The cast is unchecked, so Kind must have been looked at first. Enumerations may be taken as
// IntegerType too, since EnumType derives from it.
template <class T>
const T& As(const ValueType& type) {
    return static_cast<const T&>(type);
}

// Null, 0, false or without content.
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
        // Only the missing element counts as empty. An optional that holds 0 is not empty, since
        // leaving it out would lose the difference.
        case ValueKind::Optional: return !As<OptionalType>(type).Get(value);
        case ValueKind::Pointer: return !As<PointerType>(type).Get(value).Record;
        case ValueKind::BigInteger: return static_cast<const BigInteger*>(value)->IsZero();
        case ValueKind::Json: return static_cast<const Json*>(value)->IsNull();
        // A record is never empty, even if all its members are, so LeavesOutEmpty still writes it
        // as {}.
        case ValueKind::Record:
        case ValueKind::Written:
        case ValueKind::Reference: return false;
    }
    return false;
}

// Keeps the depth and the member begun last while it recurses, the one to stop endless nesting,
// the other to say where an error happened.
class RecordWriter {
public:
    RecordWriter(JsonWriter& writer, const JsonStyle& style) : _writer(writer), _style(style) {}

    void Write(const ValueType& type, const void* value) {
        switch (type.Kind) {
            case ValueKind::Bool: return _writer.Bool(*static_cast<const bool*>(value));
            case ValueKind::Integer:
            case ValueKind::Enum: return _writer.Integer(As<IntegerType>(type).Get(value));
            case ValueKind::Float: {
                float number = *static_cast<const float*>(value);
                // A float is widened to double before it is rounded: 0.1f is about 0.1000000015,
                // which gives 1000 ten-thousandths and is written as 0.1.
                return _style.RoundsFloats ? _writer.Rounded(number) : _writer.Float(number);
            }
            case ValueKind::Double: {
                double number = *static_cast<const double*>(value);
                return _style.RoundsFloats ? _writer.Rounded(number) : _writer.Double(number);
            }
            case ValueKind::Text: return _writer.Text(*static_cast<const std::string*>(value));
            case ValueKind::Record:
                // A record held in place has exactly the declared class, so WhereDifferent never
                // names it.
                return WriteRecord(As<RecordValueType>(type).Type(), value, _style.Types == TypeNames::Everywhere);
            case ValueKind::List: return WriteList(As<ListType>(type), value);
            case ValueKind::Map: return WriteMap(As<MapType>(type), value);
            case ValueKind::Optional: {
                const auto& optional = As<OptionalType>(type);
                const void* element = optional.Get(value);
                // The element is written bare, without anything around it, so null is the only
                // sign of a missing one.
                return element ? Write(optional.Element(), element) : _writer.Null();
            }
            case ValueKind::Pointer: {
                const auto& pointer = As<PointerType>(type);
                RecordView record = pointer.Get(value);
                if (!record.Record) return _writer.Null();
                // Classes are compared by the address of their description, so there must be one
                // description for each class.
                bool differs = record.Type != &pointer.Declared();
                // With None the class of a derived record is lost, and a reader makes the declared
                // class instead.
                bool named = _style.Types == TypeNames::Everywhere || (_style.Types != TypeNames::None && differs);
                return WriteRecord(*record.Type, record.Record, named);
            }
            case ValueKind::Written:
                return As<WrittenType>(type).ToText(value, [this](std::string_view text) { _writer.Text(text); });
            // Written as bare digits, not as a text. The reader takes them through ReadNumber, so
            // they never pass through a floating-point type.
            case ValueKind::BigInteger: return _writer.Plain(static_cast<const BigInteger*>(value)->ToText());
            case ValueKind::Json: return static_cast<const Json*>(value)->Write(_writer);
            case ValueKind::Reference: Fail("a reference to an object or asset has no JSON form");
        }
    }

private:
    // What the reader would refuse must not be written. Records that hold each other end here too.
    struct Deeper {
        // 128 objects and lists may be open at once, and the next one throws. The destructor
        // doesn't run when the constructor throws, but the exception ends the whole RecordWriter
        // along with its count.
        explicit Deeper(RecordWriter& writer) : Depth(writer._depth) {
            if (++Depth > JsonReader::kGreatestDepth) writer.Fail("nested too deeply, or a circle of records");
        }
        ~Deeper() { --Depth; }
        size_t& Depth;
    };

    [[noreturn]] void Fail(const std::string& reason) {
        // Names the class and member begun last, not the whole path. Before the first member, as
        // with a bare list, the place is empty. _record is set together with _member, so one check
        // is enough.
        throw DataError(_member ? std::string(_record->Name).append(".").append(_member->Name) : "", reason);
    }

    // Must directly follow BeginObject, since the reader looks for the name only in the first
    // member. A class with the full name A.B is written as "A.B, Game".
    void WriteTypeName(std::string_view name) {
        _writer.PlainName(kTypeMember);
        _writer.Text(std::string(name).append(", ").append(kTypeModule));
    }

    void WriteRecord(const RecordType& type, const void* record, bool named) {
        Deeper deeper(*this);
        _writer.BeginObject();
        if (named) WriteTypeName(type.FullName);
        // A reader keeps the default of a missing member. If that default is 5, a value of 0 must
        // be written, or it would come back as 5. Without a defaults record, the value alone
        // decides.
        const void* defaults = _style.LeavesOutEmpty ? type.Defaults() : nullptr;
        for (const Member& member : type.Members) {
            const ValueType& memberType = member.Type();
            const void* value = member.In(record);
            if (_style.LeavesOutEmpty && IsEmpty(memberType, value) &&
                (!defaults || IsEmpty(memberType, member.In(defaults)))) {
                continue;
            }
            // Set only for members that are written, and not restored after a nested record.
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
        // WhereDifferent leaves maps unnamed, since their class can't differ from the declared
        // one.
        if (_style.Types == TypeNames::Everywhere) WriteTypeName(kMapName);
        type.ForEach(map, [&](const void* key, const void* item) {
            WriteKey(type.Key(), key);
            Write(value, item);
        });
        _writer.EndObject();
    }

    // JSON names are texts, so each kind of key needs a text form that ReadKey can turn back.
    void WriteKey(const ValueType& type, const void* key) {
        switch (type.Kind) {
            case ValueKind::Text: return _writer.Name(*static_cast<const std::string*>(key));
            case ValueKind::Written:
                return As<WrittenType>(type).ToText(key, [this](std::string_view text) { _writer.Name(text); });
            case ValueKind::Enum: {
                // An enumeration is a number as a value but a name as a key. A number that has no
                // name falls through and is written in digits.
                std::string_view name = As<EnumType>(type).NameOf(As<EnumType>(type).Get(key));
                if (!name.empty()) return _writer.PlainName(name);
                [[fallthrough]];
            }
            case ValueKind::Integer: {
                // The longest number, -9223372036854775808, has 20 characters.
                char digits[24];
                char* end = std::to_chars(digits, std::end(digits), As<IntegerType>(type).Get(key)).ptr;
                return _writer.PlainName({digits, static_cast<size_t>(end - digits)});
            }
            default: Fail("only texts, whole numbers and enumerations can be keys of a map");
        }
    }

    JsonWriter& _writer;
    const JsonStyle& _style;
    size_t _depth = 0;
    // The member begun last, for errors.
    const RecordType* _record = nullptr;
    const Member* _member = nullptr;
};

// Fills values in place. Whatever isn't mentioned in the text keeps what the value held before,
// which is how defaults survive.
class RecordReader {
public:
    // Without a table, "$type" is treated like any other member or key.
    RecordReader(JsonReader& reader, const RecordTable* types) : _reader(reader), _types(types) {}

    void Read(const ValueType& type, void* value) {
        // Null is handled before the kind is looked at, so the cases below can expect a real
        // value.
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
                // The element has to exist before it can be filled, so Emplace makes it first.
                return Read(As<OptionalType>(type).Element(), As<OptionalType>(type).Emplace(value));
            case ValueKind::Pointer: return ReadPointer(As<PointerType>(type), value);
            case ValueKind::Written: {
                std::string_view text = _reader.ReadText();
                if (!As<WrittenType>(type).FromText(value, text)) Refuse(text, "has not the form of this member");
                return;
            }
            case ValueKind::BigInteger: {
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
        // Longer texts are cut to 60 bytes and marked with dots, to keep the message short.
        constexpr size_t kShown = 60;
        std::string shown(what.substr(0, kShown));
        _reader.Fail("\"" + shown + (what.size() > kShown ? "...\" " : "\" ") + std::string(why));
    }

    // The null is taken from the text for every kind, but only these three can hold it. Others
    // keep their value: a list with default elements still has them after null.
    void ReadNull(const ValueType& type, void* value) {
        _reader.ReadNull();
        if (type.Kind == ValueKind::Optional) As<OptionalType>(type).Reset(value);
        if (type.Kind == ValueKind::Pointer) As<PointerType>(type).Reset(value);
        if (type.Kind == ValueKind::Json) *static_cast<Json*>(value) = Json();
    }

    void SetInteger(const IntegerType& type, void* value, int64_t number) {
        if (!type.Set(value, number)) _reader.Fail(std::to_string(number) + " is too great for this member");
    }

    void ReadEnum(const EnumType& type, void* value) {
        // Numbers go the same way as plain integers and aren't compared with the names here.
        if (_reader.Next() == JsonKind::Number) return SetInteger(type, value, _reader.ReadInteger());
        std::string_view name = _reader.ReadText();
        auto number = type.ValueOf(name);
        if (!number) Refuse(name, "is none of the names that this member takes");
        type.Set(value, *number);
    }

    void ReadList(const ListType& type, void* list) {
        const ValueType& element = type.Element();
        // The list in the text replaces the default elements instead of being added to them.
        type.Clear(list);
        _reader.EnterList();
        while (_reader.NextElement()) {
            type.Add(list, [&](void* item) { Read(element, item); });
        }
    }

    void ReadMap(const MapType& type, void* map) {
        const ValueType& value = type.Value();
        type.Clear(map);
        _reader.EnterObject();
        bool first = true;
        // The continue below also runs first = false, so only the very first member can name the
        // type. Later on, "$type" is a key like any other.
        for (std::string_view name; _reader.NextMember(name); first = false) {
            if (first && _types && name == kTypeMember) {
                if (std::string_view found = TypeName(); found != kMapName) Refuse(found, "can't stand here");
                continue;
            }
            // The key must be read before the item, since name no longer holds once the reader
            // moves on to the item.
            type.Add(
                map, [&](void* key) { ReadKey(type.Key(), key, name); }, [&](void* item) { Read(value, item); });
        }
    }

    void ReadKey(const ValueType& type, void* key, std::string_view text) {
        auto isNumber = [&](int64_t& number) {
            auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
            // All of the text must be used up: "12" is a number, but "12x", "+5", "" and anything
            // beyond int64_t are refused.
            return error == std::errc() && end == text.data() + text.size();
        };
        int64_t number = 0;
        if (type.Kind == ValueKind::Text) {
            *static_cast<std::string*>(key) = text;
        } else if (type.Kind == ValueKind::Written) {
            if (!As<WrittenType>(type).FromText(key, text)) Refuse(text, "has not the form of this map's keys");
        } else if (type.Kind == ValueKind::Integer || type.Kind == ValueKind::Enum) {
            std::optional<int64_t> named;
            if (type.Kind == ValueKind::Enum) named = As<EnumType>(type).ValueOf(text);
            if (named) number = *named;
            // Names go first, and digits are tried only when no name fits, which matches what
            // WriteKey produces.
            if (!named && !isNumber(number)) Refuse(text, "is no key of this map");
            SetInteger(As<IntegerType>(type), key, number);
        } else {
            _reader.Fail("only texts, whole numbers and enumerations can be keys of a map");
        }
    }

    // The name in "$type" without the module.
    std::string_view TypeName() {
        // "A.B, Game" gives A.B, as a view into the reader's text that holds only until its next
        // call.
        std::string_view name = _reader.ReadText();
        size_t comma = name.find(", ");
        if (comma == std::string_view::npos || name.substr(comma + 2) != kTypeModule) Refuse(name, "is no class name");
        return name.substr(0, comma);
    }

    const RecordType* ClassNamed(std::string_view name, const RecordType& declared) {
        if (name == declared.FullName) return &declared;
        const RecordType* type = _types->Find(name);
        // The class must derive from the declared one, since the pointer's users treat the record
        // as that.
        if (!type || type->FullName != name || !type->IsOrDerivesFrom(declared)) {
            Refuse(name, "is none of the classes that can stand here");
        }
        return type;
    }

    void ReadRecord(const RecordType& type, void* record) {
        _reader.EnterObject();
        std::string_view name;
        // An empty object leaves the record as it was.
        if (!_reader.NextMember(name)) return;
        if (_types && name == kTypeMember) {
            // The record already exists in place, so the name can only confirm its class, not
            // choose another.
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
            // The class has to be known before the record can be made, so "$type" is read ahead of
            // Emplace.
            made = ClassNamed(TypeName(), type.Declared());
            any = _reader.NextMember(name);
        }
        if (!made->New) _reader.Fail("\"$type\" must name the class of the record");
        void* record = type.Emplace(pointer, *made);
        // Even {} makes a record; it just has no members to read.
        if (any) ReadMembers(*made, record, name);
    }

    // The first member's name has been read already.
    void ReadMembers(const RecordType& type, void* record, std::string_view name) {
        // Members mostly come in their declared order.
        auto next = type.Members.begin();
        // With members A, B, C and the text A, C, B: A fits at once, C isn't B and is searched
        // for, and B is searched for again after the end. A name that comes twice is read twice
        // into the same member.
        do {
            if (next == type.Members.end() || next->Name != name) {
                next = std::ranges::find(type.Members, name, &Member::Name);
            }
            if (next == type.Members.end()) {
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

// Leaves the comma after the value in the writer, for Take or a closing bracket to remove. If it
// throws, the writer keeps the part already written.
void WriteJson(JsonWriter& writer, const ValueType& type, const void* value, const JsonStyle& style) {
    RecordWriter(writer, style).Write(type, value);
}

// Doesn't look at what follows the value; the caller does that with ExpectEnd. If it throws, the
// value keeps what was read up to then.
void ReadJson(JsonReader& reader, const ValueType& type, void* value, const RecordTable* types) {
    RecordReader(reader, types).Read(type, value);
}

}  // namespace engine
