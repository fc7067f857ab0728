/*
 * Writes a value as a stream of tagged records, which the graph reader can turn back into a value.
 * WriteRoot puts the header and the library, then the root object, then the arrays that were left
 * waiting, and the end. Write chooses by type: nested records go straight into the stream, while a
 * list or map writes a reference and queues its array in _arrays. Objects, texts and arrays take
 * their ids from one shared counter. The model tables remember the first object of each class, so
 * that later ones can refer to its description.
 */
#include <unordered_map>

#include "engine/json/json.h"
#include "engine/json/record_json.h"
#include "engine/object_graph/graph_format.h"
#include "engine/object_graph/object_graph.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"

namespace engine::graph {
namespace {

// The counter _nextId starts here, so the root, which is the first to take an id, gets the one
// that the header names.
constexpr int32_t kRootId = 2;
// Must stay below kRootId, or it would meet an id that the counter gives out.
constexpr int32_t kLibraryId = 1;

// None means that the value is written as a record of its own. Class descriptions, array headers
// and boxes all rely on this choice, so it must agree with what Write puts for the same type.
Primitive PrimitiveOf(const ValueType& type) {
    switch (type.Kind) {
        case ValueKind::Bool: return Primitive::Bool;
        case ValueKind::Float: return Primitive::Float;
        case ValueKind::Double: return Primitive::Double;
        case ValueKind::Integer:
        case ValueKind::Enum: {
            const auto& integer = static_cast<const IntegerType&>(type);
            if (integer.Size == 1) return integer.IsSigned ? Primitive::Int8 : Primitive::UInt8;
            if (integer.Size == 2) return integer.IsSigned ? Primitive::Int16 : Primitive::UInt16;
            if (integer.Size == 4) return integer.IsSigned ? Primitive::Int32 : Primitive::UInt32;
            return Primitive::Int64;
        }
        default: return Primitive::None;
    }
}

// Declared ahead because it and ArgumentsOf call each other for nested generic types.
std::string ClassNameOf(const ValueType& type);

// "[[System.String],[Model.Item, Game]]", the arguments of a generic class.
std::string ArgumentsOf(std::initializer_list<const ValueType*> types) {
    std::string text;
    for (const ValueType* type : types) {
        std::string name = ClassNameOf(*type);
        text += text.empty() ? "[[" : ",[";
        // A nested list or map begins with "System." as well, so it gets no module here. The
        // module appears further inside, behind the name of its record.
        text += name.starts_with("System.") ? name + "]" : Format("{0}, {1}]", name, kTypeModule);
    }
    return text + "]";
}

std::string GenericName(std::string_view name, const MapType& map) {
    return std::string(name) + ArgumentsOf({&map.Key(), &map.Value()});
}

std::string ClassNameOf(const ValueType& type) {
    switch (PrimitiveOf(type)) {
        case Primitive::Bool: return "System.Boolean";
        case Primitive::Int8: return "System.SByte";
        case Primitive::UInt8: return "System.Byte";
        case Primitive::Int16: return "System.Int16";
        case Primitive::UInt16: return "System.UInt16";
        case Primitive::Int32: return "System.Int32";
        case Primitive::UInt32: return "System.UInt32";
        case Primitive::Int64: return "System.Int64";
        case Primitive::Float: return "System.Single";
        case Primitive::Double: return "System.Double";
        case Primitive::None: break;
    }
    switch (type.Kind) {
        case ValueKind::Record: return std::string(static_cast<const RecordValueType&>(type).Type().FullName);
        case ValueKind::Pointer: return std::string(static_cast<const PointerType&>(type).Declared().FullName);
        case ValueKind::List:
            return std::string(kListClass) + ArgumentsOf({&static_cast<const ListType&>(type).Element()});
        case ValueKind::Map: return GenericName(kMapClass, static_cast<const MapType&>(type));
        // An optional may hold null or a boxed value, so its class must be one that admits both.
        case ValueKind::Optional: return "System.Object";
        // Besides texts, this covers the types that Write stores in their text form.
        default: return "System.String";
    }
}

// Such a value of a record's member is written as null, since most texts and lists of a config are empty.
bool HasNoContent(const ValueType& type, const void* value) {
    if (type.Kind == ValueKind::Text) return static_cast<const std::string*>(value)->empty();
    // An empty map doesn't count as empty here and is written as an object with an array of length
    // 0.
    return type.Kind == ValueKind::List && static_cast<const ListType&>(type).Size(value) == 0;
}

class GraphWriter {
public:
    std::string WriteRoot(const ValueType& type, const void* value) {
        // These kinds always begin with an object, which takes kRootId. A pointer or an optional
        // could be null and leave the header naming an object that doesn't exist.
        if (type.Kind != ValueKind::Record && type.Kind != ValueKind::List && type.Kind != ValueKind::Map) {
            throw DataError("", "the root of an object graph must be a record, a list or a map");
        }
        Put(Tag::Header, kRootId, int32_t{-1}, int32_t{1}, int32_t{0});
        Put(Tag::Library, kLibraryId);
        PutText(kTypeModule);
        Write(type, value, 0);
        // Writing an array may queue further ones for the lists inside it, so this runs until none
        // is left.
        while (!_arrays.empty()) {
            // Copied and removed first, since writing may add to _arrays and move its storage. The
            // last one in comes first, which does no harm because each array carries its own id.
            WaitingArray array = _arrays.back();
            _arrays.pop_back();
            array.Of->Kind == ValueKind::List ? WriteItems(array) : WritePairs(array);
        }
        Put(Tag::End);
        return std::move(_bytes);
    }

private:
    // In this format, an array can't be written inside another object. The object refers to it, and the array follows
    // later.
    struct WaitingArray {
        // Already used by the reference in the owning object.
        int32_t Id;
        const ValueType* Of;  // a list or a map
        // Not owned: the value must stay in place and unchanged until WriteRoot returns.
        const void* Value;
        // The depth of the elements, already one more than that of the list or map.
        int Depth;
    };
    struct Field {
        std::string_view Name;
        Primitive Is = Primitive::None;
    };
    // A class is described with its first object. Its other objects refer to that one.
    using Models = std::unordered_map<const void*, int32_t>;

    // Each argument takes the size of its own type, so the types at the call fix the layout:
    // Put(Tag::Text, _nextId++) appends 1 + 4 = 5 bytes. Sizes are cast to int32_t for this
    // reason, since a size_t could take 8 bytes.
    template <class... Ts>
    void Put(Ts... values) {
        (_bytes.append(reinterpret_cast<const char*>(&values), sizeof(values)), ...);
    }

    // The length counts bytes, not characters. It goes out in groups of 7 bits, lowest first, and
    // the high bit says that another group follows. A length of 300 becomes 0xAC, 0x02.
    void PutText(std::string_view text) {
        size_t length = text.size();
        for (; length >= 0x80; length >>= 7) Put(static_cast<uint8_t>(length | 0x80));
        Put(static_cast<uint8_t>(length));
        _bytes += text;
    }

    // Copies the memory as it stands, which relies on the little-endian check in graph_format.h.
    // The stream names only the type, so the size must match the one that PrimitiveOf stands for.
    void PutPrimitive(const ValueType& type, const void* value) {
        size_t size = type.Kind == ValueKind::Bool     ? sizeof(bool)
                      : type.Kind == ValueKind::Float  ? sizeof(float)
                      : type.Kind == ValueKind::Double ? sizeof(double)
                                                       : static_cast<const IntegerType&>(type).Size;
        _bytes.append(static_cast<const char*>(value), size);
    }

    // Writes a value whose type is known from its class or array.
    void Write(const ValueType& type, const void* value, int depth) {
        switch (type.Kind) {
            case ValueKind::Bool:
            case ValueKind::Integer:
            case ValueKind::Enum:
            case ValueKind::Float:
            case ValueKind::Double: return PutPrimitive(type, value);
            case ValueKind::Text: return WriteText(*static_cast<const std::string*>(value));
            case ValueKind::Record: return WriteRecord(static_cast<const RecordValueType&>(type).Type(), value, depth);
            case ValueKind::List: return WriteList(static_cast<const ListType&>(type), value, depth);
            case ValueKind::Map: return WriteMap(static_cast<const MapType&>(type), value, depth);
            case ValueKind::Optional: {
                const auto& optional = static_cast<const OptionalType&>(type);
                const void* element = optional.Get(value);
                if (!element) return Put(Tag::Null);
                Primitive primitive = PrimitiveOf(optional.Element());
                // An optional's place is described as an object, so a bare primitive needs a box
                // that names its type: an Int32 of 5 becomes the bytes 8, 8, 5, 0, 0, 0. Other
                // elements bring their own tag.
                if (primitive != Primitive::None) Put(Tag::BoxedPrimitive, primitive);
                // An empty text in an optional is still written as a text, which keeps it apart
                // from an optional without a value.
                return Write(optional.Element(), element, depth);
            }
            case ValueKind::Pointer: {
                RecordView record = static_cast<const PointerType&>(type).Get(value);
                // Uses the type of the record itself, not the declared one, so the name and
                // members of a derived class are kept.
                return record.Record ? WriteRecord(*record.Type, record.Record, depth) : Put(Tag::Null);
            }
            case ValueKind::Written:
                return static_cast<const WrittenType&>(type).ToText(value, [this](auto text) { WriteText(text); });
            case ValueKind::BigInteger: return WriteText(static_cast<const BigInteger*>(value)->ToText());
            case ValueKind::Json: return WriteText(static_cast<const Json*>(value)->ToText());
            case ValueKind::Reference: throw DataError("", "a reference to an object or asset can't be stored");
        }
    }

    void WriteText(std::string_view text) {
        // The text record has a field for an id, so one is used up although the writer never
        // refers back to a text.
        Put(Tag::Text, _nextId++);
        PutText(text);
    }

    // Begins an object. Returns true when its class is new and must be described next.
    bool Begin(Tag tag, Models& models, const void* type) {
        int32_t id = _nextId++;
        // The key is the address of the type, and try_emplace keeps the id of the first object. If
        // that was 5, a later object with id 9 is written as ClassWithId, 9, 5.
        auto [model, isNew] = models.try_emplace(type, id);
        isNew ? Put(tag, id) : Put(Tag::ClassWithId, id, model->second);
        return isNew;
    }

    void Describe(std::string_view name, const std::vector<Field>& fields) {
        PutText(name);
        Put(static_cast<int32_t>(fields.size()));
        for (const Field& field : fields) PutText(field.Name);
        // Kinds come after all the names, and the primitive types after all the kinds. For a
        // list's three fields this gives 2, 0, 0 and then 8, 8: one object and two primitives,
        // both Int32.
        for (const Field& field : fields) Put(field.Is == Primitive::None ? Holds::Object : Holds::Primitive);
        for (const Field& field : fields) {
            if (field.Is != Primitive::None) Put(field.Is);
        }
    }

    // Throws for a depth that the reader would refuse. This also stops at records that refer to each other in a circle.
    static int Deeper(int depth) {
        // A depth of 63 still gives 64, while 64 throws. Lists and maps count as levels just as in
        // the reader.
        if (depth >= kGreatestDepth) throw DataError("", "nested too deeply, or a circle of records");
        return depth + 1;
    }

    void WriteRecord(const RecordType& type, const void* record, int depth) {
        depth = Deeper(depth);
        if (Begin(Tag::Class, _classes, &type)) {
            std::vector<Field> fields;
            // The fields must stand in the same order as the values below, because the values
            // carry no names.
            for (const Member& member : type.Members) fields.push_back({member.Name, PrimitiveOf(member.Type())});
            Describe(type.FullName, fields);
            // Ends the description of a record's class. The system classes are described without a
            // library.
            Put(kLibraryId);
        }
        for (const Member& member : type.Members) {
            const void* value = member.In(record);
            // Only members are shortened to null. An empty text or list that is an element of a
            // list or map is written in full.
            HasNoContent(member.Type(), value) ? Put(Tag::Null) : Write(member.Type(), value, depth);
        }
    }

    void WriteList(const ListType& type, const void* list, int depth) {
        if (Begin(Tag::SystemClass, _classes, &type)) {
            Describe(ClassNameOf(type), {{"_items"}, {"_size", Primitive::Int32}, {"_version", Primitive::Int32}});
        }
        ReferToArray(type, list, depth);
        // The values of _size and _version. They are primitive fields, so they stand without tags,
        // in the order of the description.
        Put(static_cast<int32_t>(type.Size(list)), int32_t{0});
    }

    void WriteMap(const MapType& type, const void* map, int depth) {
        if (Begin(Tag::SystemClass, _classes, &type)) {
            Describe(ClassNameOf(type),
                     {{"Version", Primitive::Int32}, {"Comparer"}, {"HashSize", Primitive::Int32}, {"KeyValuePairs"}});
        }
        Put(int32_t{0});
        // The comparer has no members, so nothing follows its class. Its own table is needed
        // because the key's type may already be in _classes for a class of its own.
        if (Begin(Tag::SystemClass, _comparers, &type.Key())) {
            Describe(std::string(kComparerClass) + ArgumentsOf({&type.Key()}), {});
        }
        // This is HashSize, where the reader takes zero as an empty map.
        Put(static_cast<int32_t>(type.Size(map)));
        ReferToArray(type, map, depth);
    }

    void ReferToArray(const ValueType& type, const void* value, int depth) {
        // Uses the id that the next line writes and counts up, so that the reference and the later
        // array agree. The depth is checked now, before the array is queued.
        _arrays.push_back({_nextId, &type, value, Deeper(depth)});
        Put(Tag::Reference, _nextId++);
    }

    void WriteItems(const WaitingArray& array) {
        const auto& type = static_cast<const ListType&>(*array.Of);
        const ValueType& element = type.Element();
        auto size = static_cast<int32_t>(type.Size(array.Value));
        // Primitive elements follow the header without tags, so a list of three Int32 takes 1 + 4
        // + 4 + 1 + 12 = 22 bytes. Optional primitives go into an object array instead, each with
        // its box.
        if (Primitive primitive = PrimitiveOf(element); primitive != Primitive::None) {
            Put(Tag::PrimitiveArray, array.Id, size, primitive);
        } else {
            Put(element.Kind == ValueKind::Text ? Tag::TextArray : Tag::ObjectArray, array.Id, size);
        }
        type.ForEach(array.Value, [&](const void* item) { Write(element, item, array.Depth); });
    }

    void WritePairs(const WaitingArray& array) {
        const auto& type = static_cast<const MapType&>(*array.Of);
        std::string pairClass = GenericName(kPairClass, type);
        Put(Tag::Array, array.Id, uint8_t{0}, int32_t{1}, static_cast<int32_t>(type.Size(array.Value)));
        Put(Holds::SystemClass);
        PutText(pairClass);
        type.ForEach(array.Value, [&](const void* key, const void* value) {
            // The map's type is already a key in _classes, for the map itself. In a shared table
            // the pairs would be taken for further maps and lose their description.
            if (Begin(Tag::SystemClass, _pairs, &type)) {
                Describe(pairClass, {{"key", PrimitiveOf(type.Key())}, {"value", PrimitiveOf(type.Value())}});
            }
            // Key and value keep the array's depth, since the reader doesn't count the pair as a
            // level either.
            Write(type.Key(), key, array.Depth);
            Write(type.Value(), value, array.Depth);
        });
    }

    std::string _bytes;
    int32_t _nextId = kRootId;
    std::vector<WaitingArray> _arrays;
    Models _classes;
    Models _pairs;
    Models _comparers;
};

}  // namespace
}  // namespace engine::graph

// Each call needs a new writer, because the ids and the described classes belong to a single
// stream.
std::string engine::WriteObjectGraph(const ValueType& type, const void* value) {
    return graph::GraphWriter().WriteRoot(type, value);
}
