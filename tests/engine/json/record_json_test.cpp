/*
 * Checks how records become JSON text and come back, in the form of saves and in the sparser form
 * of configs. Tests of success write with ToJson, read with FromJson and compare; tests of failure
 * hand a reading lambda to ErrorOf and compare the message as text, including line, column and
 * member path. Texts that name classes in "$type" are read with the table from AnimalTypes. The
 * last test edits a Json value directly, with no record involved.
 */
#include "engine/json/record_json.h"

#include <gtest/gtest.h>

#include "engine/records/damage.h"
#include "engine/records/every_kind.h"

namespace {

using namespace engine;
using namespace kinds;

// Only a DataError becomes text. Another exception passes through and fails the calling test, so
// each use also checks that the reader throws nothing else.
std::string ErrorOf(auto&& read) {
    try {
        read();
    } catch (const DataError& error) {
        return error.what();
    }
    return "no error";
}

TEST(RecordJson, EveryKindOfMemberComesBackEqual) {
    for (TypeNames names : {TypeNames::WhereDifferent, TypeNames::Everywhere}) {
        std::string text = ToJson(Filled(), {.Types = names});
        ExpectFilled(FromJson<EveryKind>(text, &AnimalTypes()));
        // A Json value must read and write the same text.
        EXPECT_EQ(Json::Parse(text).ToText(), text);
    }
}

TEST(RecordJson, SavesLookLikeThis) {
    Zebra zebra;
    zebra.Weight = 3;
    zebra.Parts = {{"ear", 2}};
    // A whole Weight keeps its ".0" while the integers Stripes and Count have none, so the kind of
    // number shows in the text.
    EXPECT_EQ(ToJson(zebra), R"({"Weight":3.0,"Stripes":0,"Parts":[{"Id":"ear","Count":2}]})");
    EveryKind all;
    all.Animals.push_back(std::make_shared<Zebra>());
    // With WhereDifferent the zebra gets a "$type" because it stands in a list of animals; the
    // plain zebra written above has none.
    std::string text = ToJson(all, {.Types = TypeNames::WhereDifferent});
    EXPECT_NE(text.find(R"("Nobody":null,"Animals":[{"$type":"Zoo.Zebra, Game","Weight":0.0,)"), std::string::npos);
    EXPECT_NE(text.find(R"("Date":"0001-01-01T00:00:00","Span":"00:00:00","Big":0,"Free":null)"), std::string::npos);
}

TEST(RecordJson, ConfigsLeaveOutWhatANewRecordHasAnyway) {
    // An empty Id is left out, yet the Count of a new Part is written, so equalling the default
    // isn't enough for every member to vanish.
    EXPECT_EQ(ToJson(Part(), kConfigJson), R"({"Count":1})");
    EXPECT_EQ(ToJson(Part{"x", 0}, kConfigJson), R"({"Id":"x","Count":0})");
    // Config numbers have at most four decimals, no trailing zeros and no exponent. The float
    // nearest to 0.00005 lies just below half of the last place and gives 0; the one nearest to
    // 0.00015 lies just above and gives 0.0002.
    for (auto [number, text] : {std::pair(1.0f / 3, "0.3333"),
                                {3.0f, "3"},
                                {-0.25f, "-0.25"},
                                {1e20f, "100000002004087734272"},
                                {0.00005f, "0"},
                                {0.00015f, "0.0002"},
                                {-12.5f, "-12.5"},
                                {100.01f, "100.01"}}) {
        Animal animal;
        animal.Weight = number;
        EXPECT_EQ(ToJson(animal, kConfigJson), "{\"Weight\":" + std::string(text) + "}");
    }
}

TEST(RecordJson, ReadingIsGenerous) {
    // The unknown member is skipped with all that is nested in it, and null leaves Number at its
    // default of 5. The escapes d83e and dd93 are two halves of one character, U+1F993, which
    // takes four bytes in UTF-8.
    auto read = FromJson<PlainKinds>(R"( {"Way" : "Down", "Unknown": [{"a":[1e5]}], "Number": null, "Float": 7,
        "Text": "\u0041\ud83e\udd93\/", "Byte": 255, "ByWay": {"Up": 1, "-4": 2}} )");
    EXPECT_EQ(read.Way, Direction::Down);
    EXPECT_EQ(read.Number, 5);
    EXPECT_EQ(read.Float, 7);
    EXPECT_EQ(read.Text, "A\xF0\x9F\xA6\x93/");
    // A key may be the number of an enum value instead of its name: "-4" is found again under
    // Down.
    EXPECT_EQ(read.ByWay.At(Direction::Down), 2);
}

TEST(RecordJson, ErrorsNamePlacePathAndReason) {
    struct Case {
        std::string_view Json;
        std::string_view Error;
    };
    // Columns count from 1. A value that reads well but doesn't suit its member is reported just
    // behind it: the digits of 200 fill columns 9 to 11, and the message says 12. A number of the
    // wrong form, such as 1.5, is reported at its first digit.
    for (auto [json, expected] : {
             Case{R"({"Parts":[{"Id":"a"},{"Count":1.5}]})",
                  "line 1, column 31, Parts[1].Count: expected a whole number"},
             {R"({"Tiny":200})", "line 1, column 12, Tiny: 200 is too great for this member"},
             {"{\"Way\":\n \"Left\"}", "line 2, column 8, Way: \"Left\" is none of the names that this member takes"},
             {R"({"Date":"2024-13-01T00:00:00"})",
              "line 1, column 30, Date: \"2024-13-01T00:00:00\" has not the form of this member"},
             {R"({"Number":1}x)", "line 1, column 13: something follows where the text should end"},
             {R"({"Number":1,})", "line 1, column 13: expected a member's name"},
             {R"({"Number":01})", "line 1, column 11, Number: expected a whole number"},
             {R"({"Long":9223372036854775808})", "line 1, column 9, Long: the number is too great"},
             {"{\"Text\":\"\xC3\"}", "line 1, column 10, Text: a character that may not stand there"},
             {R"({"Text":"\ud800"})", "line 1, column 16, Text: half of a character behind \\u"},
             {R"({"Text":"abc)", "line 1, column 13, Text: the text ends inside of quotes"},
             {"", "line 1, column 1: the text ends where a value should stand"},
         }) {
        EXPECT_EQ(ErrorOf([json = json] { FromJson<PlainKinds>(json); }), expected) << json;
    }
}

TEST(RecordJson, OnlyClassesOfTheTableAreMade) {
    auto read = [](std::string_view animals) { FromJson<EveryKind>(animals, &AnimalTypes()); };
    EXPECT_EQ(ErrorOf([&] { read(R"({"Animals":[{"$type":"Zoo.Lion, Game"}]})"); }),
              "line 1, column 38, Animals[0].$type: \"Zoo.Lion\" is none of the classes that can stand here");
    // The part behind the comma and the namespace before the name must match too. The wording of
    // these two refusals is left open.
    EXPECT_NE(ErrorOf([&] { read(R"({"Animals":[{"$type":"Zoo.Zebra, Other"}]})"); }), "no error");
    EXPECT_NE(ErrorOf([&] { read(R"({"Animals":[{"$type":"Zebra, Game"}]})"); }), "no error");
}

TEST(RecordJson, WhatIsWrittenCanAlwaysBeRead) {
    // The byte C3 begins a character of two bytes whose second is missing. It comes back as EF BF
    // BD, the replacement character U+FFFD.
    Part cut{"Zo\xC3", 1};
    EXPECT_EQ(FromJson<Part>(ToJson(cut)).Id, "Zo\xEF\xBF\xBD");
    PlainKinds numbers;
    // JSON has no number for infinity, so writer and reader must agree on some other way to put
    // it.
    numbers.Float = std::numeric_limits<float>::infinity();
    EXPECT_EQ(FromJson<PlainKinds>(ToJson(numbers)).Float, numbers.Float);
}

TEST(RecordJson, DeepNestingIsHarmless) {
    // Without a limit on depth, a reader that calls itself for each bracket would run out of
    // stack. The second text checks the same limit where the value of an unknown member is
    // skipped.
    std::string lists(1'000'000, '[');
    EXPECT_NE(ErrorOf([&] { Json::Parse(lists); }).find("nested too deeply"), std::string::npos);
    EXPECT_NE(ErrorOf([&] { FromJson<Part>("{\"x\":" + lists); }).find("nested too deeply"), std::string::npos);
}

TEST(RecordJson, DamagedTextIsRefusedOrReadNeverMore) {
    std::string text = ToJson(Filled(), {.Types = TypeNames::Everywhere});
    std::mt19937 random(11);
    int refused = 0;
    for (int i = 0; i < 5'000; ++i) {
        std::string damaged = Damage(text, random);
        std::string error = ErrorOf([&] { FromJson<EveryKind>(damaged, &AnimalTypes()); });
        // Damage can also leave a readable text, for instance by changing a letter within a name,
        // so success is allowed here.
        if (error == "no error") continue;
        ++refused;
        ASSERT_TRUE(error.starts_with("line ")) << error;
        ASSERT_NE(error.find(": "), std::string::npos) << error;
    }
    // Guards the test itself: if most damaged texts were accepted, the checks in the loop would
    // prove little.
    EXPECT_GT(refused, 3'500);
}

TEST(Json, IsEditedInPlace) {
    Json state = Json::Parse(R"({"ID":"MainLevel","Areas":[],"Size":2.0})");
    state["Areas"].AsList().push_back(Json::Object{{"Index", 7}, {"IsRevealed", false}});
    state.At("ID") = "ZooLevel";
    // Asking for a missing member by index creates it, here on two levels, and it lands behind the
    // existing ones, which keep their order.
    state["New"]["Inner"] = 1;
    EXPECT_EQ(state.ToText(),
              R"({"ID":"ZooLevel","Areas":[{"Index":7,"IsRevealed":false}],"Size":2.0,"New":{"Inner":1}})");
    EXPECT_EQ(ErrorOf([&] { state["ID"].AsInteger(); }), "expected a whole number of 64 bits, found a text");
}

}  // namespace
