/*
 * Fills a record with values that are easily lost or changed when they are written and read back,
 * and checks such a copy. What a reader made of Filled goes to ExpectFilled, which builds the same
 * values anew to compare with. AnimalTypes gives the table of classes that an Animal pointer in
 * the record may point to.
 */
#include "engine/records/every_kind.h"

#include <gtest/gtest.h>

#include "engine/records/define.h"

DEFINE_RECORD(kinds::Part)
DEFINE_NAMED_RECORD(kinds::Animal, "Zoo.Animal")
DEFINE_NAMED_RECORD(kinds::Zebra, "Zoo.Zebra")
DEFINE_RECORD(kinds::PlainKinds)
DEFINE_RECORD(kinds::EveryKind)

namespace kinds {

using namespace engine;

const RecordTable& AnimalTypes() {
    static const RecordTable types = RecordTable::Of<Animal, Zebra>();
    return types;
}

EveryKind Filled() {
    EveryKind all;
    all.Flag = true;
    all.Tiny = -128;
    all.Unsigned = UINT32_MAX;
    all.Number = -7;
    all.Long = INT64_MIN;
    all.Float = 0.1f;
    // Too small for a float, in which it would become 0.
    all.Double = 1e-300;
    all.Text = "\"Zo\xC3\xAB\"\\\n\x01 \xF0\x9F\xA6\x93, sixteen plain characters";
    all.Way = Direction::Down;
    all.Byte = Small::Most;
    all.Inner = {"inner", 2};
    all.Numbers = {1, -2, 2147483647};
    all.Flags = {true, false, true};
    all.Texts = {"", "a", "a"};
    // 99 has no name in ENUM_NAMES, so it has to come through without one.
    all.Ways = {Direction::Up, static_cast<Direction>(99)};
    all.Parts = {{"p", 0}, {}};
    all.Set = {3, 1, 2};
    all.Names = {{"z", "last letter"}, {"", "no key"}, {"a", "first letter"}};
    all.Tables = {{"English", {{"yes", "Yes"}}}, {"DE", {}}};
    all.ByNumber = {{-3, {"minus", 3}}};
    all.ByWay = {{Direction::Down, 1.5f}, {static_cast<Direction>(99), 3}};
    all.Empty = "";
    // Present but empty, while Absent stays unset; the comparison tells the two apart.
    all.EmptyList.emplace();
    // The last tick is lost if the number passes through a double, whose neighbours are 128 apart
    // at this size.
    all.Date = DateTime(638'000'000'000'000'001, DateTimeKind::Utc);
    all.Span = TimeSpan{-5};
    all.Big = *BigInteger::Parse("-123456789012345678901234567890");
    all.Free = Json::Parse(R"({"b":[1,1.0,null,{}],"a":{"x":true}})");
    auto zebra = std::make_shared<Zebra>();
    zebra->Weight = 300;
    zebra->Stripes = 40;
    zebra->Parts = {{"tail", 1}};
    all.Animals = {std::make_shared<Animal>(), nullptr, zebra};
    all.Owned = std::make_unique<Part>(Part{"owned", 9});
    return all;
}

void ExpectFilled(const EveryKind& read) {
    // Pointers compare by address, so only the plain part is compared as a whole. The objects
    // behind the pointers follow one by one.
    EXPECT_EQ(static_cast<const PlainKinds&>(read), static_cast<const PlainKinds&>(Filled()));
    EXPECT_EQ(read.Nobody, nullptr);
    ASSERT_EQ(read.Animals.size(), 3u);
    // Asks for exactly an Animal; a dynamic_cast would accept a Zebra as well.
    EXPECT_EQ(typeid(*read.Animals[0]), typeid(Animal));
    EXPECT_EQ(read.Animals[1], nullptr);
    auto* zebra = dynamic_cast<Zebra*>(read.Animals[2].get());
    ASSERT_NE(zebra, nullptr);
    EXPECT_EQ(zebra->Weight, 300);
    EXPECT_EQ(zebra->Stripes, 40);
    EXPECT_EQ(zebra->Parts, (std::vector<Part>{{"tail", 1}}));
    ASSERT_NE(read.Owned, nullptr);
    EXPECT_EQ(*read.Owned, (Part{"owned", 9}));
}

}  // namespace kinds
