#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/object_graph/graph_format.h"

namespace engine::graph {

// The value of a member or element.
struct Slot {
    enum class Kind : uint8_t { Null, Bool, Integer, Real, Object, Reference } Is = Kind::Null;
    union {
        int64_t Number = 0;  // for an Object its index in the graph, for a Reference the id of its target
        double Real;
    };
};

struct ClassInfo {
    std::string_view Name;
    std::vector<std::string_view> Members;
    std::vector<Primitive> Primitives;  // one for each member
};

struct Node {
    enum class Kind : uint8_t { Text, Instance, Array } Is = Kind::Text;
    uint32_t Class = 0;  // of an instance
    uint32_t At = 0;     // the byte where it begins
    uint32_t First = 0;  // index of its first slot, or of a text's first byte
    uint32_t Count = 0;
};

[[noreturn]] void FailAtByte(size_t at, const std::string& reason);

// The objects of a stream before they are interpreted: a reference may name an object that comes later. Texts refer to
// the bytes of the stream. The memory depends on the real number of objects, not on the lengths that the stream claims.
class ParsedGraph {
public:
    explicit ParsedGraph(std::string_view bytes);

    Slot Root() const { return _root; }
    // The object that a slot contains or refers to. Null for any other value and for an unknown id.
    const Node* NodeOf(Slot slot) const;
    std::span<const Slot> SlotsOf(const Node& node) const { return {_slots.data() + node.First, node.Count}; }
    std::string_view TextOf(const Node& node) const { return _bytes.substr(node.First, node.Count); }
    std::span<const ClassInfo> Classes() const { return _classes; }

private:
    template <class T>
    T Take();
    uint32_t TakeCount();
    std::string_view TakeText();
    Slot TakePrimitive(Primitive primitive);
    Primitive TakeDetails(Holds holds);
    Tag TakeTag();
    uint32_t TakeClass(Tag tag);
    Slot TakeValue(Tag tag, int depth);
    Slot TakeObject(Tag tag, int depth);
    Primitive TakeArrayHead(Tag tag, Node& array);
    void TakeSlots(const Node& node, Primitive ofArray, int depth);
    [[noreturn]] void Fail(const std::string& reason) const { FailAtByte(_at, reason); }

    std::string_view _bytes;
    size_t _at = 0;
    Slot _root;
    std::vector<ClassInfo> _classes;
    std::vector<Slot> _slots;
    std::vector<Node> _nodes;
    OrderedMap<int32_t, uint32_t> _nodeById;
};

}  // namespace engine::graph
