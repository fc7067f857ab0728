/*
 * Checks the binary object graph format of .NET, in which records refer to each other by id. Round
 * trips use ToObjectGraph and FromObjectGraph. For content that the writer wouldn't produce, small
 * helpers put streams together byte by byte: Stream wraps a body whose object 1 is the root, and
 * ListOf and LinkWith begin that object. Refusal turns the outcome of reading into text, either
 * "accepted" or the message of the DataError.
 */
#include "engine/object_graph/object_graph.h"

#include <gtest/gtest.h>

#include "engine/records/damage.h"
#include "engine/records/data_error.h"
#include "engine/records/define.h"
#include "engine/records/every_kind.h"

namespace graphs {

// The defaults let a test tell a missing member from a stored one, and the pointers allow circles.
struct Link {
    std::string Name = "unnamed";
    std::optional<int> Number;
    std::shared_ptr<Link> Left, Right;
    RECORD(Link, Name, Number, Left, Right)
};

}  // namespace graphs

DEFINE_RECORD(graphs::Link)

namespace {

using namespace engine;
using graphs::Link;
using namespace std::string_literals;

// Creates streams by hand, following the published format.
std::string Int(int32_t number) { return {reinterpret_cast<const char*>(&number), 4}; }
// The length takes a single byte, which the format allows only below 128; longer texts need more
// bytes.
std::string Text(const std::string& text) { return static_cast<char>(text.size()) + text; }
// The suffix s keeps the zero byte; as a plain literal, "\0" would count as empty.
std::string Stream(const std::string& body) { return "\0"s + Int(1) + Int(-1) + Int(1) + Int(0) + body + "\x0B"; }
std::string RefTo(int id) { return "\x09" + Int(id); }
const std::string kNull = "\x0A";

// Object 1, a list whose items are object 2.
std::string ListOf(int size) {
    // The items are only referred to here. A body must supply object 2 itself, and its array may
    // be longer than the size given.
    return "\x04" + Int(1) + Text("System.Collections.Generic.List`1[[System.String]]") + Int(3) + Text("_items") +
           Text("_size") + Text("_version") + "\x06\0\0\x08\x08"s + RefTo(2) + Int(size) + Int(7);
}

// Object 1, a Link of which only the two named members are stored.
std::string LinkWith(const std::string& first, const std::string& second, const std::string& values) {
    return "\x0C" + Int(99) + Text("Any") + "\x05" + Int(1) + Text("Link") + Int(2) + Text(first) + Text(second) +
           "\x02\x02" + Int(99) + values;
}

// Only DataError is caught, so another exception fails the test that calls this.
template <class T>
std::string Refusal(const std::string& bytes, const RecordTable* classes = nullptr) {
    try {
        FromObjectGraph<T>(bytes, classes);
        return "accepted";
    } catch (const DataError& error) {
        return error.what();
    }
}

TEST(ObjectGraph, EveryKindOfMemberComesBackEqual) {
    std::string bytes = ToObjectGraph(kinds::Filled());
    // Bytes behind the end of the stream are ignored.
    auto read = FromObjectGraph<kinds::EveryKind>(bytes + "\0\0 anything"s, &kinds::AnimalTypes());
    kinds::ExpectFilled(read);
    EXPECT_EQ(ToObjectGraph(read), bytes);
}

TEST(ObjectGraph, EmptyAndZeroDoNotTurnIntoDefaults) {
    Link read = FromObjectGraph<Link>(ToObjectGraph(Link{"", 0}));
    EXPECT_EQ(read.Name, "");
    EXPECT_EQ(read.Number, 0);
}

TEST(ObjectGraph, KeepsTablesOfLongTextsInTheirOrder) {
    using Tables = OrderedMap<std::string, OrderedMap<std::string, std::string>>;
    // Lengths of 128 and 70,000 need two and three bytes at seven bits each. Neither level of keys
    // is sorted, so a reader that sorts them would be noticed.
    Tables tables{{"English", {{"z", std::string(128, 'z')}, {"a", std::string(70'000, 'a')}}}, {"DE", {}}};
    EXPECT_EQ(FromObjectGraph<Tables>(ToObjectGraph(tables)), tables);
}

TEST(ObjectGraph, ReadsSharedTextsAndSpareRoomOfOtherWriters) {
    // The array has room for 8: the text "a", a reference back to it, a reference to object 4,
    // which follows only later, and five nulls. The list's size of 3 cuts off the nulls.
    std::string items = "\x11" + Int(2) + Int(8) + "\x06" + Int(3) + Text("a") + RefTo(3) + RefTo(4) + "\x0D\x05";
    std::string later = "\x06" + Int(4) + Text("b");
    EXPECT_EQ(FromObjectGraph<std::vector<std::string>>(Stream(ListOf(3) + items + later)),
              (std::vector<std::string>{"a", "a", "b"}));
}

TEST(ObjectGraph, SkipsUnknownMembersAndKeepsDefaultsOfMissingOnes) {
    // The first value belongs to the unknown member "Gone" and must be read past to reach the 12
    // for Number.
    std::string values = "\x06" + Int(2) + Text("old") + "\x08\x08" + Int(12);
    Link read = FromObjectGraph<Link>(Stream(LinkWith("Gone", "Number", values)));
    EXPECT_EQ(read.Number, 12);
    EXPECT_EQ(read.Name, "unnamed");
}

TEST(ObjectGraph, RefusesBrokenListsWithPlaceAndReason) {
    // Sizes of two billion in a few bytes must be checked against the data at hand, or a tiny
    // stream could claim gigabytes of memory.
    const std::pair<std::string, std::string> cases[] = {
        {ListOf(1) + "\x11" + Int(2) + Int(2'000'000'000) + "\x0E" + Int(2'000'000'000), "more than the data can hold"},
        {ListOf(1) + "\x11" + Int(2) + Int(-1), "negative"},
        {ListOf(2'000'000'000) + "\x11" + Int(2) + Int(1) + kNull, "has room for 1"},
        {ListOf(1) + "\x11" + Int(2) + Int(1) + "\x0D\x02", "longer than its array"},
        {ListOf(1) + "\x11" + Int(2) + Int(1) + "\x06" + Int(3) + "\xFF\xFF\xFF\xFF\x07", "longer than the rest"},
        {ListOf(1) + "\x11" + Int(2) + Int(1) + RefTo(2), "a text must stand here"},
        {ListOf(1) + "\x11" + Int(1) + Int(0), "a second object has the id 1"},
        {ListOf(1), "no object has the id 2"},
        {"\x04" + Int(1) + Text("X") + Int(2'000'000'000), "more than the data can hold"},
        {"\x01" + Int(1) + Int(1), "the class of one that isn't there"},
        {"", "the root object is missing"},
    };
    for (const auto& [body, reason] : cases) {
        std::string refusal = Refusal<std::vector<std::string>>(Stream(body));
        EXPECT_TRUE(refusal.starts_with("byte ") && refusal.find(reason) != std::string::npos)
            << reason << ": " << refusal;
    }
}

TEST(ObjectGraph, RefusesClassesOutsideTheTable) {
    EXPECT_NE(
        Refusal<kinds::EveryKind>(ToObjectGraph(kinds::Filled())).find("EveryKind.Animals: \"Zoo.Zebra\" is none"),
        std::string::npos);
}

TEST(ObjectGraph, RefusesCirclesAndGraphsThatUnfoldWithoutEnd) {
    EXPECT_NE(Refusal<Link>(Stream(LinkWith("Left", "Right", RefTo(1) + kNull))).find("circle"), std::string::npos);

    // Each object refers twice to the next, so a reader that copies shared objects would meet
    // object 50 2^49 times, although the stream is small.
    std::string doubling = LinkWith("Left", "Right", RefTo(2) + RefTo(2));
    for (int id = 2; id < 50; ++id) doubling += "\x01" + Int(id) + Int(1) + RefTo(id + 1) + RefTo(id + 1);
    doubling += "\x01" + Int(50) + Int(1) + kNull + kNull;
    EXPECT_NE(Refusal<Link>(Stream(doubling)).find("too often"), std::string::npos);

    std::string nested;
    // Each array holds the next one, nearly 100,000 levels deep, which would exhaust the stack of
    // a reader that calls itself.
    for (int id = 1; id < 100'000; ++id) nested += "\x10" + Int(id) + Int(1);
    EXPECT_NE(Refusal<Link>(Stream(nested)).find("too deeply"), std::string::npos);

    auto link = std::make_shared<Link>();
    link->Left = link;
    EXPECT_THROW(ToObjectGraph(*link), DataError);
    // Breaks the circle; otherwise the link would own itself and never be freed.
    link->Left = nullptr;
}

TEST(ObjectGraph, RefusesEveryCutAndSurvivesRandomDamage) {
    const std::string whole = ToObjectGraph(kinds::Filled());
    // Covers every length short of the whole, so even a stream that lacks just its last byte must
    // be refused.
    for (size_t size = 0; size < whole.size(); ++size) {
        ASSERT_TRUE(Refusal<kinds::EveryKind>(whole.substr(0, size), &kinds::AnimalTypes()).starts_with("byte "))
            << size;
    }
    // A change inside a number or text may just give other content, which isn't an error.
    std::mt19937 random(17);
    for (int round = 0; round < 4000; ++round) {
        std::string answer = Refusal<kinds::EveryKind>(Damage(whole, random), &kinds::AnimalTypes());
        ASSERT_TRUE(answer == "accepted" || answer.starts_with("byte ")) << answer;
    }
}

}  // namespace
