/*
 * Checks that an object can be read and filled through the description of its class, with only
 * void pointers to the object itself. The macros describe three small classes, RecordOf hands out
 * a description, and the tests follow its members into a live Zebra and compare the result with
 * what plain C++ sees there.
 */
#include <gtest/gtest.h>

#include "engine/records/define.h"

namespace {

enum class Direction { Up = 1, Down = 4 };
ENUM_NAMES(Direction, Up, Down)

struct Part {
    std::string Id;
    int Count = 1;
    RECORD(Part, Id, Count)
};

struct Animal {
    virtual ~Animal() = default;
    float Weight = 2.5f;
    RECORD(Animal, Weight)
};

// Has no description, and RECORD_FROM names only Animal as the base, so Tag is not among the
// described members of a Zebra.
struct Tagged {
    int Tag = 7;
};

struct Zebra : Tagged, Animal {
    std::vector<Part> Parts;
    std::vector<bool> Flags;
    std::set<int> Numbers;
    std::optional<std::string> Name;
    engine::OrderedMap<std::string, Direction> Ways;
    std::shared_ptr<Animal> Friend;
    RECORD_FROM(Animal, Zebra, Parts, Flags, Numbers, Name, Ways, Friend)
};

}  // namespace

DEFINE_RECORD(Part)
DEFINE_RECORD(Animal)
DEFINE_NAMED_RECORD(Zebra, "Zoo.Zebra")

namespace {

using namespace engine;

TEST(Describe, MembersOfTheBaseComeFirstAndFindTheirPlace) {
    const RecordType& type = RecordOf<Zebra>::Get();
    EXPECT_EQ(type.FullName, "Zoo.Zebra");
    EXPECT_EQ(type.Members.front().Name, "Weight");
    Zebra zebra;
    zebra.Weight = 300;
    // In gets the address of the whole Zebra as a void pointer, so the member has to find the
    // Animal part in it without help from the compiler.
    EXPECT_EQ(*static_cast<const float*>(type.Find("Weight")->In(static_cast<const void*>(&zebra))), 300);
}

TEST(Describe, AListIsFilledThroughItsDescription) {
    Zebra zebra;
    const RecordType& type = RecordOf<Zebra>::Get();
    const Member& flags = *type.Find("Flags");
    // A vector of bool has no real bool to point at, so the callback writes to one whose value
    // then ends up in the list.
    static_cast<const ListType&>(flags.Type()).Add(flags.In(&zebra), [](void* flag) {
        *static_cast<bool*>(flag) = true;
    });
    EXPECT_EQ(zebra.Flags, std::vector<bool>{true});
}

TEST(Describe, APointerTellsTheClassItReallyHas) {
    Zebra zebra;
    const Member& friendMember = *RecordOf<Zebra>::Get().Find("Friend");
    const auto& pointer = static_cast<const PointerType&>(friendMember.Type());
    pointer.Emplace(friendMember.In(&zebra), RecordOf<Zebra>::Get());
    EXPECT_EQ(pointer.Get(friendMember.In(&zebra)).Type, &RecordOf<Zebra>::Get());
    EXPECT_NE(dynamic_cast<Zebra*>(zebra.Friend.get()), nullptr);
    // A Part is no Animal, so a pointer to Animal can't hold it.
    EXPECT_THROW(pointer.Emplace(friendMember.In(&zebra), RecordOf<Part>::Get()), std::invalid_argument);
}

}  // namespace
