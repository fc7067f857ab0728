/*
 * Builds small object trees from template text and checks that bindings carry values between a
 * hero's properties and the widgets of a view. The fixture wraps a view snippet in a root object
 * with a Wizard component, so data flows from the hero's properties and methods through paths,
 * formats and adapters into widgets below View, and back for events and two-way bindings. Faults
 * met while running land in the captured log. The last test examines templates for the same faults
 * without copying them into live objects.
 */
#include "engine/binding/adapter.h"
#include "engine/binding/binding_check.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"
#include "engine/strings/strings.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/label.h"
#include "engine/ui/widgets/slider.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace binding_test {

enum class Mood { Calm, Wild };
ENUM_NAMES(Mood, Calm, Wild)

struct Perk : Tracked, PropertyNotifier {
    Property<std::string> Title{this};
    BOUND(Title)
    RECORD(Perk)
};

// The view model that the views bind to. Level starts at 1, and several expectations rest on that:
// rows end in "@1", a length reads "3 feet" and a fill bound once stays at 1.
struct Hero : Component, PropertyNotifier {
    Property<int> Level{this, 1};
    Property<Mood> State{this};
    Property<TimeSpan> Time{this};
    Property<Color> Shade{this};
    Property<std::string> Icon{this};
    Property<std::string> Problem{this};
    Property<float> Volume{this};
    Property<std::shared_ptr<Perk>> Best{this};
    ObservableList<Perk> Perks;
    int Purchases = 0;
    // Keeps Buy unfinished until a test ends it, which lets a test press the button while the
    // method is still running.
    TaskSource<> Payment;

    int Twice() const { return 2 * Level; }
    // Not virtual: Wizard hides it and binds the name again, so the case that expects "derived"
    // shows that the binding of the most derived class wins.
    std::string Name() const { return "base"; }
    void Pick(int level) { Level = level; }
    Task<> Buy() {
        ++Purchases;
        return Payment.Task();
    }

    BOUND(Level, State, Time, Shade, Icon, Problem, Volume, Best, Perks, Twice, Name, Pick, Buy)
    RECORD_FROM(Component, Hero)
};

struct Wizard : Hero {
    std::string Name() const { return "derived"; }
    BOUND(Name)
    RECORD_FROM(Hero, Wizard)
};

// Passes odd numbers through unchanged and throws on even ones. Level's starting value 1 therefore
// converts, 2 fails and 3 converts again.
struct OnlyOdd : Adapter {
    BoundValue Convert(const BoundValue& value) const override {
        if (value.As<int>() % 2 == 0) throw std::invalid_argument("even");
        return value;
    }
};

struct InFeet : Adapter {
    // Static, like the factor below, so a test can change the conversion and announce it without
    // holding the adapter object that the binding uses.
    static inline Event<> Remeasured;
    static inline int Foot = 3;
    BoundValue Convert(const BoundValue& value) const override { return value.As<int>() * Foot; }
    // Names the event after which a converted value is stale although its source property has not
    // changed.
    Event<>* Changed() const override { return &Remeasured; }
};

}  // namespace binding_test

DEFINE_VIEW_MODEL(binding_test::Perk)
DEFINE_COMPONENT(binding_test::Hero)
DEFINE_COMPONENT(binding_test::Wizard)
DEFINE_ADAPTER(binding_test::OnlyOdd)
DEFINE_ADAPTER(binding_test::InFeet)

namespace binding_test {

class BindingTest : public EngineTest {
protected:
    BindingTest() {
        // A row mixes two view models: Title belongs to the row's own perk, while Level is found
        // on the hero further up, giving texts such as "a@1".
        Content.Write("templates/perk.xml", R"(<Object> <Label/> <Bind Text="{Title}@{Level}"/> </Object>)");
    }

    // The two line breaks matter: they put the view on the third line, which is where the check's
    // messages such as "hero.xml:3" expect it.
    static std::string Around(const std::string& view) {
        return "<Object name='Hero'> <Wizard/>\n<Object name='View'>\n" + view + "</Object> </Object>";
    }
    // Returns the copy's Wizard through its base class. A further call replaces both Source and
    // View, so tests that loop destroy the previous hero's owner before they call again.
    Hero& Make(const std::string& view) {
        Source = std::make_unique<Template>("hero", Around(view));
        Hero& hero = Source->CopyAs<Hero>();
        View = hero.Owner().FindBelow("View");
        return hero;
    }
    std::string Text() const { return View->Get<Label>()->Text; }
    // Joins the label texts below View with spaces; without rows the result is an empty string.
    std::string Rows() const {
        std::vector<std::string> texts;
        for (Label* label : View->AllBelow<Label>()) texts.push_back(label->Text);
        return Join(texts, " ");
    }

    std::unique_ptr<Template> Source;
    Ref<Object> View;
};

TEST_F(BindingTest, APropertyNotifiesOnChangeAlwaysOrNotAtAll) {
    Hero& hero = Make("");
    std::string heard;
    hero.PropertyChanged.Add([&](PropertyNotifier&, std::string_view name) { heard += std::string(name) + " "; });
    // Level is 1 already, so an equal value stays quiet. SetSilently stores 2 without a notice,
    // and SetAndNotify later reports that same 2 although nothing changes.
    hero.Level = 1;
    hero.Level.SetSilently(2);
    EXPECT_EQ(heard, "");
    hero.State = Mood::Wild;
    hero.Level.SetAndNotify(2);
    EXPECT_EQ(heard, "State Level ");
}

TEST_F(BindingTest, ValuesBecomeTexts) {
    // Pairs of expression and expected text. Level 7 counts as true, so its negation is "False"; a
    // path through the unset Best gives an empty text and no error. Doubled braces stand for
    // literal ones: 65 seconds become "01:05" and then "{01:05}".
    const std::pair<std::string, std::string> cases[] = {
        {"Level", "7"},
        {"Twice", "14"},
        {"State", "Wild"},
        {"!Level", "False"},
        {"State==Wild", "True"},
        {"Name", "derived"},
        {"@Hero.Level", "7"},
        {"Best.Title", ""},
        {"Perks.Count", "0"},
        {"{Level:00}/{Twice}", "07/14"},
        {"{{{Time:mm\\:ss}}}", "{01:05}"},
    };
    for (const auto& [expression, shown] : cases) {
        Hero& hero = Make("<Label/> <Bind Text='" + expression + "'/>");
        // The values are set without notices and announced together afterwards, which also
        // refreshes expressions such as Twice that no property of that name would announce.
        hero.Level.SetSilently(7);
        hero.State.SetSilently(Mood::Wild);
        hero.Time.SetSilently(TimeSpan::FromSeconds(65));
        hero.OnAllPropertiesChanged();
        EXPECT_EQ(Text(), shown) << expression;
        hero.Owner().Destroy();
    }
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(BindingTest, AnAdapterThatHasChangedConvertsAnew) {
    Hero& hero = Make("<Label/> <Bind Text='{Level|InFeet} feet'/>");
    EXPECT_EQ(Text(), "3 feet");
    InFeet::Foot = 4;
    InFeet::Remeasured();
    EXPECT_EQ(Text(), "4 feet");
    hero.Owner().Destroy();
    // Raised once more with the bound object destroyed: the static event outlives it, so the
    // binding must have unsubscribed.
    InFeet::Remeasured();
}

TEST_F(BindingTest, IconPathsAndColoursBindAsTheyAre) {
    // The "once" mode reads Level at the start, so Fill keeps 1 when Level later becomes 0.
    Hero& hero = Make("<Image/> <Bind Sprite='Icon' Tint='Shade' Fill='Level, once'/>");
    hero.Icon = "white";
    hero.Shade = Color{1, 0, 0};
    hero.Level = 0;
    const Image& image = *View->Get<Image>();
    EXPECT_EQ(image.Sprite.Name(), "white");
    EXPECT_EQ(image.Tint, (Color{1, 0, 0}));
    EXPECT_EQ(image.Fill, 1);
}

TEST_F(BindingTest, ABindingShowsTheObjectThatItHidAndEndsWithIt) {
    // State starts as Calm, so the binding hides the very object it sits on. It has to keep
    // listening while inactive, or nothing could show the object again.
    Hero& hero = Make("<Bind Active='State==Wild'/>");
    EXPECT_FALSE(View->IsActive());
    hero.State = Mood::Wild;
    EXPECT_TRUE(View->IsActive());
    View->Destroy();
    EXPECT_FALSE(hero.PropertyChanged.HasListeners());
}

TEST_F(BindingTest, APathFollowsTheChildThatIsThereNow) {
    // Both views reach the perk's title, one by a dotted path and one through a data context whose
    // model is itself bound.
    for (const char* view : {"<Label/> <Bind Text='Best.Title'/>",
                             "<Label/> <DataContext Class='Perk'/> <Bind Model='Best' Text='Title'/>"}) {
        Hero& hero = Make(view);
        auto first = std::make_shared<Perk>();
        hero.Best = first;
        // Set after the perk was assigned, so the label is right only if the binding also listens
        // to the perk itself.
        first->Title = "swift";
        EXPECT_EQ(Text(), "swift");
        hero.Best = std::make_shared<Perk>();
        EXPECT_EQ(Text(), "");
        // The test still holds the replaced perk, so a leftover subscription would show here.
        EXPECT_FALSE(first->PropertyChanged.HasListeners());
        hero.Owner().Destroy();
    }
}

TEST_F(BindingTest, RowsFollowTheirListAndSeeTheViewModelsAbove) {
    Hero& hero = Make("<ItemList Row='perk'/> <Bind Items='Perks'/>");
    hero.Perks.Add().Title = "a";
    hero.Perks.Add().Title = "c";
    hero.Perks.Insert(1, std::make_shared<Perk>()).Title = "b";
    EXPECT_EQ(Rows(), "a@1 b@1 c@1");
    hero.Perks.RemoveAt(0);
    // Changes the hero and no perk; the remaining rows still turn from "@1" to "@2" because they
    // listen to the view model above them.
    hero.Level = 2;
    EXPECT_EQ(Rows(), "b@2 c@2");
    hero.Perks.Clear();
    EXPECT_EQ(Rows(), "");
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(BindingTest, AButtonIgnoresPressesWhileItsMethodRuns) {
    Hero& hero = Make("<Button/> <Bind Clicked='Buy'/>");
    Button& button = *View->Get<Button>();
    button.Click();
    // The first press left Buy's task unfinished, so this one must not count as a purchase.
    button.Click();
    EXPECT_EQ(hero.Purchases, 1);
    // The exchange installs a fresh source before the old one fails. The next press thus gets an
    // unfinished task, and a failed method leaves the button usable.
    std::exchange(hero.Payment, {}).TryFail(std::make_exception_ptr(std::runtime_error("declined")));
    EXPECT_TRUE(Contains(Log.Take(), "declined"));
    button.Click();
    EXPECT_EQ(hero.Purchases, 2);
}

TEST_F(BindingTest, AMethodTakesTheEventsArgumentOrItsOwn) {
    // With "Pick(4)" the argument comes from the view; plain "Pick" receives the slider's new
    // value, here 6.
    Hero& hero = Make("<Button/> <Slider Max='9'/> <Bind Clicked='Pick(4)' ValueChanged='Pick'/>");
    View->Get<Button>()->Click();
    EXPECT_EQ(*hero.Level, 4);
    View->Get<Slider>()->SetValue(6);
    EXPECT_EQ(*hero.Level, 6);
}

TEST_F(BindingTest, BothWays) {
    Hero& hero = Make("<Slider/> <Bind Value='Volume, both'/>");
    hero.Volume = 0.25f;
    EXPECT_EQ(View->Get<Slider>()->Value, 0.25f);
    View->Get<Slider>()->SetValue(0.5f);
    EXPECT_EQ(*hero.Volume, 0.5f);
}

TEST_F(BindingTest, AFailingBindingIsLoggedAndOffWhileTheOthersGoOn) {
    Hero& hero = Make("<Label/> <Bind Text='Level|OnlyOdd' VisibleCharacters='Level'/>");
    hero.Level = 2;
    EXPECT_TRUE(Contains(Log.Take(), "Level|OnlyOdd of " + View->Path()));
    // 3 would convert, but the text binding went off at 2, so the label keeps "1" while the other
    // binding moves on to 3.
    hero.Level = 3;
    EXPECT_EQ(Text(), "1");
    EXPECT_EQ(View->Get<Label>()->VisibleCharacters, 3);
}

TEST_F(BindingTest, AFailedConversionGoesToThePropertyNamedForIt) {
    // With a property named for errors the binding stays on: 2 puts the exception's text into
    // Problem, and 3 both updates the label and empties Problem, so the joined text is "3".
    Hero& hero = Make("<Label/> <Bind Text='Level|OnlyOdd, errors=Problem'/>");
    hero.Level = 2;
    EXPECT_EQ(*hero.Problem, "even");
    hero.Level = 3;
    EXPECT_EQ(Text() + *hero.Problem, "3");
}

TEST_F(BindingTest, TheCheckNamesFileAndLine) {
    // The faulty binding stands on the second line, so its message has to name the row's own file
    // and line and not those of the list that uses it.
    Content.Write("templates/bad_row.xml", "<Object> <Label/>\n<Bind Text='Titel'/> </Object>");
    const std::pair<std::string, std::string> cases[] = {
        {"<Label/> <Bind Text='Levle'/>", "hero.xml:3: Wizard binds no Levle"},
        {"<Label/> <Bind Txet='Level'/>", "hero.xml:3: no component of View has a bound Txet"},
        {"<Label/> <Bind Text='Best.Titel'/>", "Perk binds no Titel"},
        {"<Label/> <Bind Text='Perks.0.Titel'/>", "Perk binds no Titel"},
        {"<Label/> <Bind Text='Level|Nothing'/>", "there is no adapter Nothing"},
        {"<Label/> <Bind Text='Buy'/>", "Buy is no property"},
        {"<Bind Active='State==Wlid'/>", "State is never Wlid"},
        {"<Button/> <Bind Clicked='Level'/>", "Level is no method"},
        {"<Slider/> <Bind Value='Twice, both'/>", "Twice can't be written"},
        {"<ItemList Row='bad_row'/> <Bind Items='Perks'/>", "bad_row.xml:2: Perk binds no Titel"},
    };
    // The expected text may be any part of the joined faults, since one view can give several.
    for (const auto& [view, fault] : cases) {
        std::string faults = Join(CheckBindings(Template("hero", Around(view))), "\n");
        EXPECT_TRUE(Contains(faults, fault)) << view << " gave " << faults;
    }
    EXPECT_TRUE(CheckBindings(Template("hero", Around("<ItemList Row='perk'/> <Bind Items='Perks'/>"))).empty());
    // An unknown mode makes the template itself invalid: Check throws for it.
    EXPECT_THROW(Template("hero", Around("<Bind Active='Level, twice'/>")).Check(), TemplateError);
}

}  // namespace binding_test
