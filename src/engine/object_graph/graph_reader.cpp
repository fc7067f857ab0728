/*
 * Turns a parsed object graph into typed values by walking it from the root, where the expected
 * type decides how each slot is read. Read handles plain values itself and passes records,
 * pointers, lists and maps to methods that call it again for their contents. Each of these levels
 * works on its own copy of the Place, while the class plans and the two budgets are shared by the
 * whole run. A mismatch throws, and what was stored in the target before that stays there.
 */
#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/json/json.h"
#include "engine/object_graph/object_graph.h"
#include "engine/object_graph/parsed_graph.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"

namespace engine::graph {
namespace {

// An object with two references is read twice. These limits prevent that a small stream becomes a huge value.
constexpr size_t kValuesPerByte = 4;
constexpr size_t kTextPerByte = 64;
// Gives small streams a useful budget: 100 bytes allow (100 + 4096) * 4 = 16784 values and (100 +
// 4096) * 64 = 268544 bytes of text.
constexpr size_t kSpareBytes = 4096;

// Converts the objects of a parsed graph into records.
class GraphReader {
public:
    // Members are initialised in the order of their declaration, so _graph must stay declared
    // before _plans, which takes its size from it.
    GraphReader(std::string_view bytes, const RecordTable* classes)
        : _graph(bytes),
          _classes(classes),
          _plans(_graph.Classes().size()),
          _valuesLeft((bytes.size() + kSpareBytes) * kValuesPerByte),
          _textLeft((bytes.size() + kSpareBytes) * kTextPerByte) {}

    void ReadRoot(const ValueType& type, void* value) { Read(_graph.Root(), type, value, {}); }

private:
    // The present position, for error messages.
    struct Place {
        // The first byte of the innermost object that was entered, not of the single member.
        uint32_t At = 0;
        int Depth = 0;
        const RecordType* Record = nullptr;
        // Elements of a list or map keep the member that holds the list or map. Record must be set
        // whenever this is, because Fail reads both.
        const Member* In = nullptr;
    };
    // The record type for a class of the stream, and the targets of its members.
    struct Plan {
        // Null until PlanOf has accepted the class.
        const RecordType* Type = nullptr;
        // In the order of the stream's members, with null where the record type has no member of
        // that name.
        std::vector<const Member*> Members;
    };

    [[noreturn]] static void Fail(const Place& place, const std::string& reason) {
        FailAtByte(place.At, place.In ? Format("{0}.{1}: {2}", place.Record->Name, place.In->Name, reason) : reason);
    }
    static std::string Quoted(std::string_view text) { return Format("\"{0}\"", text.substr(0, 80)); }

    // Every visit costs one unit, also for null and for an object that was read before. Null is
    // settled ahead of the switch, so the cases below need no test for it.
    void Read(Slot slot, const ValueType& type, void* value, const Place& place) {
        Spend(_valuesLeft, 1, place);
        if (slot.Is == Slot::Kind::Null) return ReadNull(type, value, place);
        switch (type.Kind) {
            case ValueKind::Bool:
                if (slot.Is != Slot::Kind::Bool) Fail(place, "a truth value must stand here");
                *static_cast<bool*>(value) = slot.Number != 0;
                return;
            case ValueKind::Integer:
            case ValueKind::Enum:
                // The stream's integer may be wider than the member, so Set decides whether the
                // number can be stored.
                if (static_cast<const IntegerType&>(type).Set(value, IntegerOf(slot, place))) return;
                Fail(place, Format("{0} is too great for this member", slot.Number));
            case ValueKind::Float: *static_cast<float*>(value) = FloatOf(slot, place); return;
            case ValueKind::Double: *static_cast<double*>(value) = RealOf(slot, place); return;
            case ValueKind::Text: *static_cast<std::string*>(value) = TextOf(slot, place); return;
            case ValueKind::Record: return ReadRecord(slot, static_cast<const RecordValueType&>(type), value, place);
            case ValueKind::Pointer: return ReadPointer(slot, static_cast<const PointerType&>(type), value, place);
            case ValueKind::List: return ReadList(slot, static_cast<const ListType&>(type), value, place);
            case ValueKind::Map: return ReadMap(slot, static_cast<const MapType&>(type), value, place);
            // The element is read from the same slot, so an optional with a value spends two
            // units. Null was already handled above and resets the optional instead.
            case ValueKind::Optional: {
                const auto& optional = static_cast<const OptionalType&>(type);
                return Read(slot, optional.Element(), optional.Emplace(value), place);
            }
            case ValueKind::Written:
            case ValueKind::BigInteger:
            case ValueKind::Json:
                if (ReadTextForm(TextOf(slot, place), type, value)) return;
                Fail(place, Quoted(TextOf(slot, place)) + " has not the form of this member");
            case ValueKind::Reference: Fail(place, "a reference to an object or asset can't be stored");
        }
    }

    // Null stands for an empty text, list or map. The writer counts on this when it writes null
    // for an empty text or list of a record. The target is cleared because it may hold earlier
    // content.
    static void ReadNull(const ValueType& type, void* value, const Place& place) {
        switch (type.Kind) {
            case ValueKind::Text: return static_cast<std::string*>(value)->clear();
            case ValueKind::List: return static_cast<const ListType&>(type).Clear(value);
            case ValueKind::Map: return static_cast<const MapType&>(type).Clear(value);
            case ValueKind::Optional: return static_cast<const OptionalType&>(type).Reset(value);
            case ValueKind::Pointer: return static_cast<const PointerType&>(type).Reset(value);
            default: Fail(place, "null can't stand here");
        }
    }

    static bool ReadTextForm(std::string_view text, const ValueType& type, void* value) {
        if (type.Kind == ValueKind::Written) return static_cast<const WrittenType&>(type).FromText(value, text);
        if (type.Kind == ValueKind::BigInteger) {
            std::optional<BigInteger> number = BigInteger::Parse(text);
            if (number) *static_cast<BigInteger*>(value) = std::move(*number);
            return number.has_value();
        }
        // The parser's exception becomes false, so that Read can report the failure with the
        // record and member.
        try {
            *static_cast<Json*>(value) = Json::Parse(text);
            return true;
        } catch (const DataError&) {
            return false;
        }
    }

    void ReadRecord(Slot slot, const RecordValueType& type, void* record, Place place) {
        const Node& node = Enter(slot, place);
        const Plan& plan = PlanOf(node, type.Type(), place);
        // A record is held by value, so unlike a pointer it can't take an object of a derived
        // class.
        if (plan.Type != &type.Type()) RefuseClass(node, place);
        ReadMembers(node, plan, record, place);
    }

    void ReadPointer(Slot slot, const PointerType& type, void* pointer, Place place) {
        const Node& node = Enter(slot, place);
        const Plan& plan = PlanOf(node, type.Declared(), place);
        // The stream names the class, so it is checked before Emplace creates anything: it must be
        // creatable and be the declared type or derive from it.
        if (!plan.Type->New || !plan.Type->IsOrDerivesFrom(type.Declared())) RefuseClass(node, place);
        ReadMembers(node, plan, type.Emplace(pointer, *plan.Type), place);
    }

    // The result is kept for each class of the stream, whatever type was declared at its first
    // use. Hence both callers must compare plan.Type with their own declared type. The returned
    // reference stays valid during nested reads because _plans never changes its size.
    const Plan& PlanOf(const Node& node, const RecordType& declared, const Place& place) {
        Plan& plan = _plans[node.Class];
        if (plan.Type) return plan;
        const ClassInfo& info = ClassOf(node);
        const RecordType* type = _classes ? _classes->Find(info.Name) : nullptr;
        // The declared type takes precedence over the table, so a graph without derived classes
        // can be read with no table at all.
        if (info.Name == declared.FullName) type = &declared;
        // This also refuses a type that the table has found under a name other than its full name.
        if (!type || type->FullName != info.Name) RefuseClass(node, place);
        plan.Type = type;
        for (std::string_view name : info.Members) plan.Members.push_back(type->Find(name));
        return plan;
    }

    // Slots and plan.Members run in parallel, so slot i must belong to member i of the stream's
    // class. Members of the record that the stream doesn't mention keep the value they had.
    void ReadMembers(const Node& node, const Plan& plan, void* record, Place place) {
        std::span<const Slot> slots = _graph.SlotsOf(node);
        place.Record = plan.Type;
        for (size_t i = 0; i < slots.size(); ++i) {
            place.In = plan.Members[i];
            if (place.In) {
                Read(slots[i], place.In->Type(), place.In->In(record), place);
            } else {
                // An unknown member is skipped with all that it refers to. It still costs a unit,
                // so that repeated visits to such objects use up the budget too.
                Spend(_valuesLeft, 1, place);
            }
        }
    }

    void ReadList(Slot slot, const ListType& type, void* list, Place place) {
        const Node& node = EnterGeneric(slot, kListClass, place);
        std::span<const Slot> items = ElementsOf(MemberOf(node, "_items"), place);
        int64_t size = IntegerOf(MemberOf(node, "_size"), place);
        // The array may be longer than the list: with 8 items and a size of 5, the first 5 are
        // read and the rest is ignored.
        if (size < 0 || size > std::ssize(items))
            Fail(place, Format("a list of {0} has room for {1}", size, items.size()));
        const ValueType& element = type.Element();
        type.Clear(list);
        for (Slot item : items.first(size)) {
            type.Add(list, [&](void* added) { Read(item, element, added, place); });
        }
    }

    void ReadMap(Slot slot, const MapType& type, void* map, Place place) {
        const Node& node = EnterGeneric(slot, kMapClass, place);
        type.Clear(map);
        // An empty map may come without its array.
        if (IntegerOf(MemberOf(node, "HashSize"), place) == 0) return;
        // From here on the array's length decides, and HashSize isn't compared with it. Pairs are
        // looked up without Enter, so they add no depth and errors give the byte of the map.
        for (Slot item : ElementsOf(MemberOf(node, "KeyValuePairs"), place)) {
            const Node& pair = NodeOf(item, Node::Kind::Instance, "a key with its value", place);
            ExpectGeneric(pair, kPairClass, place);
            type.Add(
                map, [&](void* key) { Read(MemberOf(pair, "key"), type.Key(), key, place); },
                [&](void* value) { Read(MemberOf(pair, "value"), type.Value(), value, place); });
        }
    }

    // Changes the caller's own copy of the Place, so the depth falls back when the caller returns.
    // An object that is shared by two branches therefore doesn't count as nested.
    const Node& Enter(Slot slot, Place& place) {
        const Node& node = NodeOf(slot, Node::Kind::Instance, "an object", place);
        place.At = node.At;
        // A circle has no end and so runs into this limit: the 64th nested object is still read,
        // the 65th fails.
        if (++place.Depth > kGreatestDepth) Fail(place, "nested too deeply, or a circle of objects");
        return node;
    }

    const Node& EnterGeneric(Slot slot, std::string_view name, Place& place) {
        const Node& node = Enter(slot, place);
        ExpectGeneric(node, name, place);
        return node;
    }

    // Only the start of the name is compared, because the type arguments follow it. Wrong
    // arguments show when the contents are read. Four members are enough for a map, the largest
    // generic class that the writer describes.
    void ExpectGeneric(const Node& node, std::string_view name, const Place& place) const {
        constexpr size_t kMostMembers = 4;
        if (!ClassOf(node).Name.starts_with(name) || node.Count > kMostMembers) RefuseClass(node, place);
    }

    [[noreturn]] void RefuseClass(const Node& node, const Place& place) const {
        Fail(place, Quoted(ClassOf(node).Name) + " is none of the classes that can stand here");
    }

    const ClassInfo& ClassOf(const Node& node) const { return _graph.Classes()[node.Class]; }

    Slot MemberOf(const Node& node, std::string_view name) const {
        const auto& members = ClassOf(node).Members;
        auto found = std::ranges::find(members, name);
        // Uses the node's own byte, since a pair is never entered and the Place doesn't know its
        // position.
        if (found == members.end()) FailAtByte(node.At, Format("the member {0} is missing", name));
        return _graph.SlotsOf(node)[found - members.begin()];
    }

    const Node& NodeOf(Slot slot, Node::Kind kind, std::string_view what, const Place& place) const {
        const Node* node = _graph.NodeOf(slot);
        // A reference without a target gets its own message, to tell it from an object of the
        // wrong kind.
        if (!node && slot.Is == Slot::Kind::Reference) Fail(place, Format("no object has the id {0}", slot.Number));
        if (!node || node->Is != kind) Fail(place, Format("{0} must stand here", what));
        return *node;
    }

    std::span<const Slot> ElementsOf(Slot slot, const Place& place) const {
        return _graph.SlotsOf(NodeOf(slot, Node::Kind::Array, "an array", place));
    }

    std::string_view TextOf(Slot slot, const Place& place) {
        std::string_view text = _graph.TextOf(NodeOf(slot, Node::Kind::Text, "a text", place));
        // A text that is referred to many times is stored once in the graph but copied for each
        // use, so each use pays its full length.
        Spend(_textLeft, text.size(), place);
        return text;
    }

    static int64_t IntegerOf(Slot slot, const Place& place) {
        if (slot.Is != Slot::Kind::Integer) Fail(place, "a whole number must stand here");
        return slot.Number;
    }

    static double RealOf(Slot slot, const Place& place) {
        if (slot.Is != Slot::Kind::Real) Fail(place, "a floating-point number must stand here");
        return slot.Real;
    }

    static float FloatOf(Slot slot, const Place& place) {
        double number = RealOf(slot, place);
        // Infinity and NaN pass, since a float has them too. A finite number such as 1e39 is
        // refused, because a float ends at about 3.4e38.
        if (std::isfinite(number) && std::abs(number) > std::numeric_limits<float>::max()) {
            Fail(place, "the number is too great for this member");
        }
        return static_cast<float>(number);
    }

    static void Spend(size_t& left, size_t amount, const Place& place) {
        // Compared before subtracting, since the unsigned budget would wrap around to a huge
        // number.
        if (amount > left) Fail(place, "the same objects are referred to far too often");
        left -= amount;
    }

    const ParsedGraph _graph;
    const RecordTable* _classes;
    std::vector<Plan> _plans;  // one for each class of the stream, created on first use
    size_t _valuesLeft;
    size_t _textLeft;
};

}  // namespace
}  // namespace engine::graph

// Without classes, records and pointers accept only their declared types.
void engine::ReadObjectGraph(std::string_view bytes, const ValueType& type, void* value, const RecordTable* classes) {
    graph::GraphReader(bytes, classes).ReadRoot(type, value);
}
