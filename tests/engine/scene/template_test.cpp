/*
 * Tests how XML templates become live object trees: text is read into recorded members, references
 * written with "#" are tied up inside each copy, services are injected, and mistakes are reported
 * with file and line. The components and records declared here are registered with the DEFINE
 * macros, which lets the reader find them by class name. Their callbacks append to one shared
 * string, and the tests read the order of the steps from it. The fixture gives templates that
 * refer to each other by name a folder on disk, and removes it afterwards.
 */
#include "engine/scene/template.h"

#include <filesystem>
#include <fstream>

#include "engine/container/container.h"
#include "engine/resources/resources.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "support/scene_fixture.h"

namespace template_test {

using namespace engine;

enum class Size { Small, Large };
ENUM_NAMES(Size, Small, Large)

struct Wallet {
    int Coins = 12;
};

// Shared by all components of this file, so leftovers of one test would spoil the next; the
// fixture's constructor empties it. Each entry ends in "; ", which lets a whole sequence be
// compared as one string.
std::string calls;

class Caption : public Component {
public:
    std::string Text;
    Color Tint;
    // The leading underscore is deliberate: the name must reach the member like any other
    // attribute and not be kept by the reader for its own use.
    int _at = 0;
    RECORD_FROM(Component, Caption, Text, Tint, _at)
    void OnCreated() override { calls += "created " + Text + "; "; }
    void OnEnabled() override { calls += "enabled " + Text + "; "; }
};

struct Row {
    std::string Id;
    std::vector<int> Prices;
    // A reference inside a record inside a list; it has to be tied to the copy just as a
    // component's direct member is.
    Ref<Caption> Target;
    RECORD(Row, Id, Prices, Target)
};

// The virtual destructor makes the type polymorphic, which the dynamic_cast to a derived record in
// the tests relies on.
struct Deal {
    virtual ~Deal() = default;
    RECORD(Deal)
};
namespace daily {
// Shares its short name with the record in weekly. Both are therefore registered under a full
// name, and the bare "Sale" is ambiguous.
struct Sale : Deal {
    RECORD_FROM(Deal, Sale)
};
}  // namespace daily
namespace weekly {
struct Sale : Deal {
    int Days = 0;
    RECORD_FROM(Deal, Sale, Days)
};
}  // namespace weekly

class Shop : public Component {
public:
    // Takes its service as a parameter, and the container finds it by that type. It runs after the
    // values are set and before OnCreated.
    void Construct(Wallet& wallet) { calls += "injected " + std::to_string(wallet.Coins) + "; "; }
    void OnCreated() override { calls += "created shop; "; }
    const Ref<Caption>& Title() const { return _title; }

    Size ShopSize = Size::Small;
    Vector2 Offset;
    std::vector<Row> Rows;
    OrderedMap<std::string, float> Weights;
    Ref<Object> Panel;
    std::vector<std::shared_ptr<Deal>> Deals;
    RECORD_FROM(Component, Shop, ShopSize, Offset, Rows, Weights, Panel, Deals, _title)

private:
    Ref<Caption> _title;
};

}  // namespace template_test

DEFINE_COMPONENT(template_test::Caption)
DEFINE_RECORD(template_test::Row)
DEFINE_RECORD(template_test::Deal)
DEFINE_NAMED_RECORD(template_test::daily::Sale, "Daily.Sale")
DEFINE_NAMED_RECORD(template_test::weekly::Sale, "Weekly.Sale")
DEFINE_COMPONENT(template_test::Shop)

namespace template_test {

// Panel and Title are referred to before they appear in the text, so references can only be
// resolved once the whole tree exists. "#Title" finds an object at any depth, "#Panel/Title"
// follows a path. Panel starts inactive, which holds back OnEnabled of the caption below it.
constexpr std::string_view kShop = R"(<Object name="ShopWindow" layer="UI" position="1 2">
    <Shop ShopSize="Large" Offset="0.5 -3" Panel="#Panel" _title="#Title">
        <Rows>
            <Row Id="a" Prices="1; 2"/>
            <Row Id="b" Target="#Panel/Title"/>
        </Rows>
        <Weights><Weight key="x">0.25</Weight></Weights>
    </Shop>
    <Object name="Panel" active="false">
        <Object name="Title"><Caption Text="Shop" Tint="#FF0000"/></Object>
    </Object>
</Object>)";

class TemplateTest : public SceneTest {
protected:
    TemplateTest() {
        std::filesystem::create_directories(_folder / "templates");
        calls.clear();
    }
    ~TemplateTest() override { std::filesystem::remove_all(_folder); }
    void Write(const std::string& path, std::string_view xml) {
        std::ofstream(_folder / "templates" / (path + ".xml")) << xml;
    }
    // Returns the message of the first fault, or "none" if the template is sound. The template is
    // called "bad", hence the "bad.xml" in the expected texts, although no such file is written.
    std::string Fault(std::string_view xml) {
        try {
            Template("bad", xml).Check();
        } catch (const TemplateError& error) {
            return error.what();
        }
        return "none";
    }
    // The process id keeps test processes that run side by side out of each other's folders. This
    // member must stay above Content, which is initialised from it.
    const std::filesystem::path _folder =
        std::filesystem::temp_directory_path() / ("template_test_" + std::to_string(::getpid()));
    Resources Content{{_folder}};
};

TEST_F(TemplateTest, ACopyHasItsValuesAndItsReferencesPointIntoIt) {
    Template shop("shop", kShop);
    Shop& first = shop.CopyAs<Shop>();
    Shop& second = shop.CopyAs<Shop>();
    EXPECT_EQ(first.ShopSize, Size::Large);
    EXPECT_EQ(first.Offset, Vector2(0.5f, -3));
    EXPECT_EQ(first.Rows[0].Prices, (std::vector<int>{1, 2}));
    EXPECT_EQ(*first.Weights.Find("x"), 0.25f);
    EXPECT_EQ(first.Title()->Tint, (Color{1, 0, 0, 1}));
    // The component reference and the object reference were written separately but must lead to
    // the same Title object of this copy.
    EXPECT_EQ(&first.Title()->Owner(), first.Panel->FindBelow("Title"));
    EXPECT_EQ(first.Rows[1].Target, first.Title());
    // References belong to one copy; if they were resolved once per template, both shops would
    // share a title.
    EXPECT_NE(first.Title(), second.Title());
    EXPECT_EQ(first.Owner().Position(), Vector3(1, 2));
    // Title names no layer itself; it takes "UI" from ShopWindow two levels above.
    EXPECT_EQ(first.Title()->Owner().DrawLayer, Layer::UI);
    EXPECT_EQ(shop.RootClass(), &RecordOf<Shop>::Get());
}

TEST_F(TemplateTest, ValuesThenInjectionThenCreatedThenEnabled) {
    Wallet wallet;
    Container container;
    container.BindInstance(wallet);
    Template shop("shop", kShop);
    // A hidden copy is created but not enabled, so the creation steps can be checked apart from
    // the enabling.
    Object& copy = shop.Copy({.Injector = &container, .Hidden = true});
    EXPECT_EQ(calls, "injected 12; created shop; created Shop; ");
    calls.clear();
    // Panel is still switched off below the root, so the caption stays disabled until Panel is
    // activated too.
    copy.SetActive(true);
    EXPECT_EQ(calls, "");
    copy.FindBelow("Panel")->SetActive(true);
    EXPECT_EQ(calls, "enabled Shop; ");
}

TEST_F(TemplateTest, ARecordsClassIsNamedAndNeverGuessed) {
    auto shopWith = [](std::string_view deal) {
        return Format("<Object><Shop><Deals>{0}</Deals></Shop></Object>", deal);
    };
    Template shop("shop", shopWith("<Deal type='Weekly.Sale' Days='7'/>"));
    // Makes a new copy at each call and returns a reference into it. The scene keeps the copy
    // alive after the call.
    auto daysOfACopy = [&shop]() -> int& { return dynamic_cast<weekly::Sale&>(*shop.CopyAs<Shop>().Deals.at(0)).Days; };
    // Changes the first copy only. The next call must read 7 from the template again, which fails
    // if copies share their Deal objects.
    daysOfACopy() = 1;
    EXPECT_EQ(daysOfACopy(), 7) << "each copy has records of its own";
    EXPECT_EQ(Fault(shopWith("<Deal type='Sale'/>")),
              "bad.xml:1: several classes are called Sale; use the full name of one");
}

TEST_F(TemplateTest, NoMemberNameIsTakenByTheReader) {
    EXPECT_EQ(Template("caption", "<Object><Caption _at='3'/></Object>").CopyAs<Caption>()._at, 3);
}

TEST_F(TemplateTest, AMissingServiceNamesTheComponentThatAsks) {
    Container empty;
    try {
        Template("shop", kShop).Copy({.Injector = &empty});
        FAIL();
    } catch (const ContainerError& error) {
        EXPECT_NE(std::string(error.what()).find("which template_test::Shop asks for"), std::string::npos);
    }
}

TEST_F(TemplateTest, AnObjectCanStartAsAnotherTemplate) {
    Write("title",
          R"(<Object name="Any" scale="2 2"><Caption Text="?" Tint="#00FF00"/><Object name="Icon"/></Object>)");
    // Head starts with all that "title" holds, then its own content is laid over it: the caption
    // gets a new Text but keeps its Tint, Icon is matched by name and switched off, and Extra is
    // added. That leaves two children, not three.
    Write("window", R"(<Object name="Window"><Object name="Head" template="title"><Caption Text="Hello"/>
        <Object name="Icon" active="false"/><Object name="Extra"/></Object></Object>)");
    Object& copy = Content.FindTemplate("window")->Copy();
    Object& head = *copy.FindBelow("Head");
    EXPECT_EQ(head.Get<Caption>()->Text, "Hello");
    EXPECT_EQ(head.Get<Caption>()->Tint, (Color{0, 1, 0, 1}));
    EXPECT_EQ(head.LocalScale(), Vector3(2, 2));
    ASSERT_EQ(head.Children().size(), 2u);
    EXPECT_FALSE(head.Children()[0]->IsSwitchedOn());
    EXPECT_EQ(Content.FindTemplate("nowhere"), nullptr);

    // The inner Icon is already there from the outer template and now takes on "title" itself,
    // which is how it comes to have a caption.
    Write("other", R"(<Object template="title"><Object name="Icon" template="title"/></Object>)");
    EXPECT_TRUE(Content.FindTemplate("other")->Copy().Children()[0]->Get<Caption>());
}

TEST_F(TemplateTest, FaultsNameFileLineAndMember) {
    // These two stand on each other. Starting at "bad", the chain runs hen, egg, hen, and the
    // fault is reported in egg.xml, where the circle closes.
    Write("hen", "<Object template='egg'/>");
    Write("egg", "<Object template='hen'/>");
    const std::pair<const char*, const char*> cases[] = {
        {"<Object>\n <Labl/></Object>", "bad.xml:2: there is no component class Labl; has it a DEFINE_COMPONENT line?"},
        {"<Object>\n\n <Caption Txt='a'/></Object>",
         "bad.xml:3: Caption has no member Txt; is it in its RECORD_FROM line?"},
        {"<Object><Caption Tint='#12'/></Object>", "bad.xml:1: \"#12\" does not fit Tint"},
        {"<Object><Shop _title='#Gone'/></Object>", "bad.xml:1: _title refers to #Gone, which is not in this tree"},
        {"<Object name='a'><Shop _title='#a'/></Object>",
         "bad.xml:1: _title refers to #a, which has no such component"},
        {"<Object><Caption enabled='ture'/></Object>", "bad.xml:1: \"ture\" does not fit enabled"},
        {"<Object layer='Top'/>",
         "bad.xml:1: \"Top\" does not fit layer: it is one of Default, Board, UI, Overlay, Hidden"},
        {"<Object pos='1 2'/>", "bad.xml:1: an Object has no attribute pos"},
        {"<Object template='nowhere'/>", "bad.xml:1: there is no template nowhere"},
        {"<Object template='hen'/>", "egg.xml:1: in the end this stands on itself: hen"},
    };
    for (const auto& [xml, fault] : cases) EXPECT_EQ(Fault(xml), fault);
    // Broken XML: the wrong closing tag is in the second line. Only the beginning is compared, so
    // the wording of the syntax error may change.
    EXPECT_TRUE(Fault("<Object>\n<a></Object>").starts_with("bad.xml:2: "));
}

}  // namespace template_test
