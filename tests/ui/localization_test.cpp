#include "engine/device/device.h"
#include "engine/files/preferences.h"
#include "engine/records/data_error.h"
#include "engine/scene/define_component.h"
#include "engine/strings/strings.h"
#include "engine/ui/widgets/dropdown.h"
#include "engine/ui/widgets/label.h"
#include "support/ui_fixture.h"
#include "ui/localization/localization_serializer.h"

using namespace engine;
using namespace game;

namespace localization_test {

struct Speaker : ViewModelBehaviour {
    Property<int> Count{this, 3};
    Property<std::string> Choice{this, "Plum"};
    std::vector<std::string> Choices{"Apple", "Pear"};
    BOUND(Count, Choice, Choices)
    RECORD_FROM(ViewModelBehaviour, Speaker)
};

}  // namespace localization_test

DEFINE_COMPONENT(localization_test::Speaker)

namespace localization_test {

class LocalizationTest : public UiTest {
protected:
    void SetUp() override {
        UiTest::SetUp();
        Texts().Load(LocalizationSerializer::Serialize(LocalizationSerializer::Load(R"({
            "English": {"hello": "Hello", "has": "{0} x {1}", "Plum": "plum", "fruit_apple": "apple", "fruit_pear": "pear"},
            "DE": {"hello": "Hallo", "has": "{1} mal {0}", "Plum": "Pflaume", "fruit_apple": "Apfel", "fruit_pear": "Birne"}})")),
                     "test");
    }
    LocalizationManager& Texts() { return Get<LocalizationManager>(); }
    std::string LocaleAfterRestart() { return Services.Build<LocalizationManager>()->Locale(); }
};

TEST_F(LocalizationTest, ASwitchChangesEveryLabelAtOnceAndSurvivesARestart) {
    Object& root = Make(R"(<Object> <Speaker/>
        <Object active="false"> <Label/> <LocalizedLabel LocalizationKey="hello"/> </Object>
        <Object> <Label/> <LocalizationTextBinding LocalizationKey="has" ViewModelProperties="Count; Choice"/> </Object>
        <Object> <Label Text="as written"/> <LocalizedLabel LocalizationKey=""/> </Object> </Object>)");
    auto shown = [&] {
        std::string text;
        for (Label* label : root.AllBelow<Label>(true)) text += label->Text + "|";
        return text;
    };
    EXPECT_EQ(shown(), "Hello|3 x plum|as written|");
    Texts().SetLocale("DE");
    EXPECT_EQ(shown(), "Hallo|Pflaume mal 3|as written|");
    root.Get<Speaker>()->Count = 4;
    EXPECT_EQ(shown(), "Hallo|Pflaume mal 4|as written|");
    EXPECT_EQ(LocaleAfterRestart(), "DE");
}

TEST_F(LocalizationTest, WhatIsMissingFallsBack) {
    Texts().SetLocale("FR");
    EXPECT_EQ(Texts().Converter().GetString("hello"), "Hello");
    EXPECT_EQ(Texts().Converter().GetString("unknown", 1), "unknown");
    EXPECT_EQ(Texts().Converter().GetString("has"), "{0} x {1}");
    EXPECT_EQ(Texts().Converter().GetString("10 %"), "10 %");
    EXPECT_FALSE(Contains(Log.Take(), "error"));
    EXPECT_EQ(Texts().Converter().GetString("fruit_plum"), "fruit_plum");
    EXPECT_TRUE(Contains(Log.Take(), "error: There is no text \"fruit_plum\""));
    for (const char* stored : {"{not json", R"({"Locale":null})", "null"}) {
        Get<Preferences>().SetText("SavedLanguage", stored);
        EXPECT_EQ(LocaleAfterRestart(), "English") << stored;
    }
}

TEST_F(LocalizationTest, ADamagedFileLeavesTheOldTexts) {
    EXPECT_THROW(Texts().Load("nonsense", ""), DataError);
    EXPECT_EQ(Texts().Locales(), (std::vector<std::string>{"English", "DE"}));
}

TEST_F(LocalizationTest, ATextThatLacksArgumentsSwitchesItsBindingOff) {
    Object& root = Make(
        R"(<Object> <Speaker/> <Label Text="old"/> <LocalizationTextBinding LocalizationKey="has" ViewModelProperties="Count"/> </Object>)");
    EXPECT_TRUE(Contains(Log.Take(), "warning: LocalizationException Locale=English Key=has Args='3'"));
    root.Get<Speaker>()->Count = 4;
    EXPECT_EQ(Log.Take() + root.Get<Label>()->Text, "old");
}

TEST_F(LocalizationTest, ADropdownShowsTextsAndWritesItsRawOption) {
    Object& root = Make(R"(<Object> <Speaker/> <Dropdown/>
        <LocalizedDropdownTextBinding _localePrefix="FRUIT_" ViewModelSelectionPropertyName="Choice" ViewModelOptionsPropertyName="Choices"/> </Object>)");
    Dropdown& dropdown = *root.Get<Dropdown>();
    EXPECT_EQ(dropdown.Index, -1);
    dropdown.SetIndex(1);
    Texts().SetLocale("DE");
    EXPECT_EQ(*root.Get<Speaker>()->Choice, "Pear");
    EXPECT_EQ(dropdown.Options[1], "Birne");
    root.Get<Speaker>()->Choice = "Apple";
    EXPECT_EQ(dropdown.Index, 0);
}

TEST(AuthoredTexts, AKeyStandsOnceAndHasEveryLanguage) {
    for (const char* second : {R"({"a": {"English": "", "DE": ""}})", R"({"b": {"English": ""}})"}) {
        TemporaryFolder folder;
        folder.Write("1.json", R"({"a": {"English": "", "DE": ""}})");
        EXPECT_NO_THROW(ReadAuthoredTexts(folder.Path()));
        folder.Write("2.json", second);
        EXPECT_THROW(ReadAuthoredTexts(folder.Path()), DataError) << second;
    }
}

}  // namespace localization_test
