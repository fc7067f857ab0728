/*
 * Turns the bytes of a stream into flat tables of classes, nodes and slots in a single pass. The
 * constructor takes the header and then one top-level record after another; TakeObject and
 * TakeSlots call each other for the objects nested inside. All reading moves the one position
 * `_at`, so the order of the Take calls is the format itself. References stay ids until NodeOf
 * looks them up, which lets a target come after its reference. Any error throws and leaves no
 * graph behind.
 */
#include "engine/object_graph/parsed_graph.h"

#include <cstring>

#include "engine/records/data_error.h"
#include "engine/strings/format.h"

namespace engine::graph {
namespace {

// Also keeps the 32-bit fields of Node sufficient: a gigabyte allows at most 2 * 2^30 + 4096
// slots, which is below 2^32.
constexpr size_t kGreatestSize = 1 << 30;
// Every value takes at least one byte, except in a run of nulls, which lists have at their end as a reserve.
constexpr size_t kSlotsPerByte = 2;
// Lets a tiny stream have a list with a large reserve: 100 bytes may describe up to 100 * 2 + 4096
// = 4296 slots in total.
constexpr size_t kSpareSlots = 4096;

}  // namespace

void FailAtByte(size_t at, const std::string& reason) { throw DataError(Format("byte {0}", at), reason); }

template <class T>
T ParsedGraph::Take() {
    // `_at` never passes the end, so the subtraction can't wrap around. The value is copied
    // because it may lie at any address, aligned or not.
    if (_bytes.size() - _at < sizeof(T)) Fail("the data is cut off");
    T value;
    std::memcpy(&value, _bytes.data() + _at, sizeof(T));
    _at += sizeof(T);
    return value;
}

ParsedGraph::ParsedGraph(std::string_view bytes) : _bytes(bytes) {
    if (bytes.size() > kGreatestSize) Fail("the data is larger than a gigabyte");
    if (Take<Tag>() != Tag::Header) FailAtByte(0, "this is no object graph");
    // The root is known only by its id at this point, so it is kept as a reference and looked up
    // after the last record.
    _root = {Slot::Kind::Reference, {Take<int32_t>()}};
    Take<int32_t>();
    // The order matters: `||` takes the left number first, and each call moves on by four bytes.
    if (Take<int32_t>() != 1 || Take<int32_t>() != 0) Fail("the version of the format is unknown");
    // About as much as records need. Extending the memory step by step took a third of the time.
    _slots.reserve(bytes.size() / 4);
    _nodes.reserve(bytes.size() / 16);
    // Sees only the records at the top level, since nested ones are consumed inside TakeObject. A
    // stream without an End record fails in Take.
    for (Tag tag = TakeTag(); tag != Tag::End; tag = TakeTag()) TakeObject(tag, 0);
    if (!NodeOf(_root)) Fail("the root object is missing");
}

// An Object slot holds an index, a Reference an id that must be looked up. While parsing, only
// objects that have already begun are found, and the pointer is valid only until the next node is
// added.
const Node* ParsedGraph::NodeOf(Slot slot) const {
    if (slot.Is == Slot::Kind::Object) return &_nodes[slot.Number];
    if (slot.Is != Slot::Kind::Reference) return nullptr;
    const uint32_t* place = _nodeById.Find(static_cast<int32_t>(slot.Number));
    return place ? &_nodes[*place] : nullptr;
}

uint32_t ParsedGraph::TakeCount() {
    int32_t count = Take<int32_t>();
    if (count < 0) Fail("a count is negative");
    return count;
}

// The length comes first, with seven bits in each byte.
std::string_view ParsedGraph::TakeText() {
    uint64_t length = 0;
    for (int shift = 0;; shift += 7) {
        // Five bytes at most, with the lowest bits first: 0xAC 0x02 gives 44 + (2 << 7) = 300.
        if (shift > 28) Fail("the length of a text doesn't end");
        auto byte = Take<uint8_t>();
        length |= uint64_t{byte & 0x7Fu} << shift;
        if (byte < 0x80) break;
    }
    // Compared with the rest instead of adding to `_at`, before anything moves. The result is a
    // view, so the stream must outlive the graph.
    if (length > _bytes.size() - _at) Fail(Format("a text of {0} bytes is longer than the rest of the data", length));
    _at += length;
    return _bytes.substr(_at - length, length);
}

// Widens every integer to 64 bits, so that readers need not know the stored size. A kind without a
// case has to fail: its size is unknown here, and the position of all that follows would be lost.
Slot ParsedGraph::TakePrimitive(Primitive primitive) {
    using enum Slot::Kind;
    switch (primitive) {
        case Primitive::Bool: return {Bool, {Take<uint8_t>() != 0}};
        case Primitive::Int8: return {Integer, {Take<int8_t>()}};
        case Primitive::UInt8: return {Integer, {Take<uint8_t>()}};
        case Primitive::Int16: return {Integer, {Take<int16_t>()}};
        case Primitive::UInt16: return {Integer, {Take<uint16_t>()}};
        case Primitive::Int32: return {Integer, {Take<int32_t>()}};
        case Primitive::UInt32: return {Integer, {Take<uint32_t>()}};
        case Primitive::Int64: return {Integer, {Take<int64_t>()}};
        case Primitive::Float: return {Real, {.Real = Take<float>()}};
        case Primitive::Double: return {Real, {.Real = Take<double>()}};
        default: Fail(Format("the kind of number {0} is unknown", primitive));
    }
}

// Reads the details after the kind of a member or element. They matter only for primitives, as objects name their own
// class.
Primitive ParsedGraph::TakeDetails(Holds holds) {
    switch (holds) {
        case Holds::Primitive: {
            auto primitive = Take<Primitive>();
            // TakeSlots understands None as "a value with its own tag", so a stream must not be
            // able to supply it as a kind of number.
            if (primitive == Primitive::None) Fail("the kind of number 0 is unknown");
            return primitive;
        }
        case Holds::PrimitiveArray: Take<Primitive>(); break;
        case Holds::SystemClass: TakeText(); break;
        case Holds::Class:
            TakeText();
            Take<int32_t>();
            break;
        case Holds::Text:
        case Holds::Object:
        case Holds::ObjectArray:
        case Holds::TextArray: break;
        default: Fail(Format("the kind of member {0} is unknown", holds));
    }
    return Primitive::None;
}

// Skips library records: a class is identified by its name alone.
Tag ParsedGraph::TakeTag() {
    Tag tag = Take<Tag>();
    for (; tag == Tag::Library; tag = Take<Tag>()) {
        Take<int32_t>();
        TakeText();
    }
    return tag;
}

uint32_t ParsedGraph::TakeClass(Tag tag) {
    if (tag == Tag::ClassWithId) {
        // The id names an earlier object whose class is reused. The present object isn't
        // registered yet, so it can't name itself.
        const Node* model = NodeOf({Slot::Kind::Reference, {Take<int32_t>()}});
        if (!model || model->Is != Node::Kind::Instance) Fail("an object has the class of one that isn't there");
        return model->Class;
    }
    ClassInfo info{TakeText()};
    uint32_t count = TakeCount();
    // A member needs at least two bytes, one for the length of its name and one for its kind. With
    // 100 bytes left, more than 50 members are refused before memory is taken for them.
    if (count > (_bytes.size() - _at) / 2) Fail(Format("{0} members are more than the data can hold", count));
    for (uint32_t i = 0; i < count; ++i) info.Members.push_back(TakeText());
    std::vector<Holds> kinds(count);
    // The kinds of all members come first, then the details of all members in the same order,
    // hence two loops.
    for (Holds& kind : kinds) kind = Take<Holds>();
    for (Holds kind : kinds) info.Primitives.push_back(TakeDetails(kind));
    // Only this record ends with the id of a library.
    if (tag == Tag::Class) Take<int32_t>();
    _classes.push_back(std::move(info));
    return _classes.size() - 1;
}

Slot ParsedGraph::TakeValue(Tag tag, int depth) {
    switch (tag) {
        case Tag::Null: return {};
        case Tag::BoxedPrimitive: return TakePrimitive(Take<Primitive>());
        case Tag::Reference: return {Slot::Kind::Reference, {Take<int32_t>()}};
        default: return TakeObject(tag, depth);
    }
}

Slot ParsedGraph::TakeObject(Tag tag, int depth) {
    // Times 3, since a map's pairs and a list's array are objects, too.
    if (depth > 3 * kGreatestDepth) Fail("objects are nested too deeply");
    // The tag has been taken already, so the record begins one byte back.
    Node node{.At = static_cast<uint32_t>(_at - 1)};
    Primitive elements = Primitive::None;
    auto id = Take<int32_t>();
    switch (tag) {
        case Tag::Text:
            node.Count = TakeText().size();
            node.First = _at - node.Count;
            break;
        case Tag::ClassWithId:
        case Tag::SystemClass:
        case Tag::Class:
            node.Is = Node::Kind::Instance;
            node.Class = TakeClass(tag);
            node.Count = _classes[node.Class].Members.size();
            break;
        case Tag::Array:
        case Tag::PrimitiveArray:
        case Tag::ObjectArray:
        case Tag::TextArray: elements = TakeArrayHead(tag, node); break;
        // Also refuses an End within an object, a run of nulls outside an array, and a bare null
        // or reference at the top level.
        default: FailAtByte(node.At, Format("a record of the kind {0} can't stand here", tag));
    }
    if (node.Is != Node::Kind::Text) {
        // Checked before resizing, so that an array that merely claims two billion elements costs
        // no memory.
        if (_slots.size() + node.Count > _bytes.size() * kSlotsPerByte + kSpareSlots) {
            Fail(Format("{0} values are more than the data can hold", node.Count));
        }
        // The whole block is set aside before any nested object adds its own slots, which keeps
        // the slots of one node together. They start as nulls.
        node.First = _slots.size();
        _slots.resize(_slots.size() + node.Count);
    }
    uint32_t place = _nodes.size();
    // Registered before its members are read, as an object nested in it may already reuse its
    // class by this id.
    if (!_nodeById.TryAdd(id, place)) FailAtByte(node.At, Format("a second object has the id {0}", id));
    _nodes.push_back(node);
    // Passes the local copy: nested objects add to `_nodes`, and a reference into it could dangle.
    if (node.Is != Node::Kind::Text) TakeSlots(node, elements, depth + 1);
    return {Slot::Kind::Object, {place}};
}

Primitive ParsedGraph::TakeArrayHead(Tag tag, Node& array) {
    // The shapes 0 and 1 are a plain array and an array of arrays.
    if (tag == Tag::Array && (Take<uint8_t>() > 1 || Take<int32_t>() != 1)) Fail("arrays must have one dimension");
    array.Is = Node::Kind::Array;
    array.Count = TakeCount();
    // Here the kind of the elements follows the count. A primitive array names just its kind of
    // number, and the two remaining sorts hold values with tags.
    if (tag == Tag::Array) return TakeDetails(Take<Holds>());
    return tag == Tag::PrimitiveArray ? TakeDetails(Holds::Primitive) : Primitive::None;
}

// Primitives stand without a tag, all else begins with one. The index advances in the body because
// a run of nulls covers several slots at once.
void ParsedGraph::TakeSlots(const Node& node, Primitive ofArray, int depth) {
    bool isArray = node.Is == Node::Kind::Array;
    for (uint32_t i = 0; i < node.Count;) {
        Primitive primitive = isArray ? ofArray : _classes[node.Class].Primitives[i];
        if (primitive != Primitive::None) {
            _slots[node.First + i++] = TakePrimitive(primitive);
        } else if (Tag tag = TakeTag(); isArray && (tag == Tag::FewNulls || tag == Tag::ManyNulls)) {
            uint32_t nulls = tag == Tag::FewNulls ? Take<uint8_t>() : TakeCount();
            // In an array of 10 with one value read, a run of 9 just fits. Its slots are null
            // already and are only skipped.
            if (nulls > node.Count - i) Fail("a run of nulls is longer than its array");
            i += nulls;
        } else {
            Slot value = TakeValue(tag, depth);  // may reallocate the slots
            _slots[node.First + i++] = value;
        }
    }
}

}  // namespace engine::graph
