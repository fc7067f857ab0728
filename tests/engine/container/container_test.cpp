/*
 * Checks how a dependency injection container picks, creates, shares and destroys what
 * constructors and Construct methods ask for. The small classes here each pose a question through
 * their parameters, and the recorders append to one shared list of events, so that tests can
 * compare exact orders of creation, start-up and disposal. The fixture empties that list before a
 * test runs. Requests begin at Resolve, Build or Inject and pull in further objects from there;
 * later tests add child and scene containers to see which bindings are visible from where.
 */
#include "engine/container/container.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/container/lifecycle.h"
#include "engine/container/scene_container.h"
#include "engine/records/describe.h"

namespace {

using namespace engine;
using Texts = std::vector<std::string>;

// What happened, in order.
Texts events;

class ContainerTest : public testing::Test {
protected:
    void SetUp() override { events.clear(); }

    // The message of the error that a request ends with.
    template <class T>
    std::string ErrorOf(std::string_view id = {}) {
        // Only container errors become text; another exception would fail the test. A request that
        // succeeds gives "no error", which then shows up in the failed comparison.
        try {
            container.Resolve<T>(id);
        } catch (const ContainerError& e) {
            return e.what();
        }
        return "no error";
    }

    Container container;
};

struct IWallet {
    virtual ~IWallet() = default;
    virtual int Coins() const = 0;
};
struct ILimiter {
    virtual ~ILimiter() = default;
    virtual int Limit() const = 0;
};
// The pointer to the second base differs from that to the object.
struct Wallet : ILimiter, IWallet {
    Wallet() = default;
    // Used by factories and by hand-made instances; a plain binding takes the default constructor
    // and so holds 3 coins.
    explicit Wallet(int coins) : MyCoins(coins) {}
    int Coins() const override { return MyCoins; }
    int Limit() const override { return 1; }
    int MyCoins = 3;
};

// The number makes each recorder a type of its own to the container and marks its entries in the
// event list.
template <int N>
struct Recorder : ILimiter, IInitializable, IDisposable {
    Recorder() { events.push_back("new " + std::to_string(N)); }
    ~Recorder() override { events.push_back("delete " + std::to_string(N)); }
    void Initialize() override { events.push_back("initialize " + std::to_string(N)); }
    void Dispose() override { events.push_back("dispose " + std::to_string(N)); }
    int Limit() const override { return N; }
};

enum class Level { Low = 1, High = 7 };

// Asks for one thing in each supported way: by reference, by constant reference, by value, lazily,
// as a list, by id, optionally and as the container itself.
struct Shop {
    Shop(IWallet& wallet, const Wallet& sameWallet, Level level, Lazy<Recorder<9>> late, All<ILimiter> limiters,
         Named<IWallet, "Bank"> bank, Optional<IWallet> present, Optional<Shop> absent, Container& container)
        : Purse(wallet),
          SamePurse(sameWallet),
          MyLevel(level),
          Late(late),
          Limiters(std::move(limiters)),
          Bank(bank),
          Present(present),
          Absent(absent),
          From(container) {}
    IWallet& Purse;
    const Wallet& SamePurse;
    Level MyLevel;
    Lazy<Recorder<9>> Late;
    All<ILimiter> Limiters;
    IWallet& Bank;
    Optional<IWallet> Present;
    // Stays empty, because Shop is built without being bound.
    Optional<Shop> Absent;
    Container& From;
};

TEST_F(ContainerTest, FillsEveryKindOfParameter) {
    // As adds interfaces and leaves Wallet itself resolvable, which the shop's second parameter
    // needs; OnlyAs below takes the class's own name away.
    container.Bind<Wallet>().As<IWallet, ILimiter>();
    container.Bind<Recorder<5>>().OnlyAs<ILimiter>();
    container.Bind<Recorder<9>>();
    container.BindInstance(std::make_unique<Level>(Level::High));
    // The id keeps this wallet apart from the one above, so a request for IWallet without an id
    // stays unambiguous.
    container.Bind<IWallet>([] { return std::make_unique<Wallet>(100); }).Id("Bank");

    std::unique_ptr<Shop> shop = container.Build<Shop>();
    EXPECT_EQ(shop->Purse.Coins(), 3);
    EXPECT_EQ(&shop->Purse, &shop->SamePurse);
    EXPECT_EQ(shop->MyLevel, Level::High);
    EXPECT_EQ(shop->Bank.Coins(), 100);
    EXPECT_EQ(&*shop->Present, &shop->Purse);
    EXPECT_FALSE(shop->Absent);
    EXPECT_EQ(&shop->From, &container);

    std::vector<int> limits;
    for (ILimiter& limiter : shop->Limiters) limits.push_back(limiter.Limit());
    // Follows the order of binding: 1 from the wallet, 5 from the recorder. The ninth recorder
    // implements the interface too but isn't bound as it.
    EXPECT_EQ(limits, (std::vector{1, 5}));
    EXPECT_EQ(container.TryResolve<Recorder<5>>(), nullptr) << "bound only as its interface";

    // The list needed the fifth recorder, while the lazy ninth is created at its first use in the
    // next line.
    EXPECT_EQ(events, (Texts{"new 5"}));
    EXPECT_EQ(shop->Late->Limit(), 9);
    EXPECT_EQ(events, (Texts{"new 5", "new 9"}));
}

TEST_F(ContainerTest, CreatesEagerInstancesInOrderThenStartsUpThenEndsNewestFirst) {
    {
        Container scene(&container);
        // Needs the third recorder, which is therefore created first.
        scene.Bind<Recorder<1>>([](Container& c) { return c.Resolve<Recorder<3>>(), std::make_unique<Recorder<1>>(); })
            .As<IInitializable, IDisposable>()
            .Eager();
        scene.Bind<Recorder<2>>().Eager();
        scene.Bind<Recorder<3>>().As<IDisposable>().Eager();
        // Not eager, but bound as initializable, so Start creates it when its turn to initialize
        // comes, after the first recorder has been initialized.
        scene.Bind<Recorder<4>>().As<IInitializable>();
        // Neither eager nor asked for, so it never appears among the events.
        scene.Bind<Recorder<5>>();
        scene.Start();
    }
    // Creation runs 3, 1, 2, 4. Disposal goes backwards through those bound as disposable, giving
    // 1 and 3, and is complete before the first deletion; deletion then goes backwards through all
    // four: 4, 2, 1, 3. The second recorder is neither initialized nor disposed, since it is bound
    // as neither interface.
    EXPECT_EQ(events, (Texts{"new 3", "new 1", "new 2", "initialize 1", "new 4", "initialize 4",  //
                             "dispose 1", "dispose 3", "delete 4", "delete 2", "delete 1", "delete 3"}));
}

// Mixes references and lists, so an order that favours one kind of parameter would show.
// Construct's parameters are resolved after the constructor's.
struct TakesInOrder {
    TakesInOrder(Recorder<1>&, Recorder<2>&, const Recorder<3>&, All<Recorder<4>>, Recorder<5>&) {}
    void Construct(Recorder<6>&, All<Recorder<7>>, Recorder<8>&) { events.push_back("construct"); }
};

TEST_F(ContainerTest, ResolvesParametersFromLeftToRight) {
    // Bound in reverse, so that the expected order can't come from the order of binding.
    container.Bind<Recorder<8>>();
    container.Bind<Recorder<7>>();
    container.Bind<Recorder<6>>();
    container.Bind<Recorder<5>>();
    container.Bind<Recorder<4>>();
    container.Bind<Recorder<3>>();
    container.Bind<Recorder<2>>();
    container.Bind<Recorder<1>>();
    container.Bind<TakesInOrder>();
    container.Resolve<TakesInOrder>();
    EXPECT_EQ(events, (Texts{"new 1", "new 2", "new 3", "new 4", "new 5", "new 6", "new 7", "new 8", "construct"}));
}

// A service that wraps another one of the same interface: its only parameter isn't the object to copy.
struct Savings : IWallet {
    explicit Savings(Wallet& wallet) : From(wallet) {}
    int Coins() const override { return From.Coins() * 2; }
    IWallet& From;
};
struct Bank {
    explicit Bank(IWallet& wallet) : From(wallet) {}
    IWallet& From;
};
struct Cashier {
    explicit Cashier(Bank& bank) : From(bank) {}
    Bank& From;
};

TEST_F(ContainerTest, ErrorsNameWhatIsMissingAndWhoAsks) {
    container.Bind<Bank>();
    container.Bind<Cashier>();
    std::string missing = ErrorOf<Cashier>();
    EXPECT_NE(missing.find("Nothing is bound as {anonymous}::IWallet, which {anonymous}::Bank asks for"),
              std::string::npos)
        << missing;
    // The chain leads from the class first requested to the one that is missing.
    EXPECT_NE(missing.find("Cashier > {anonymous}::Bank > {anonymous}::IWallet"), std::string::npos) << missing;

    // A failed request leaves nothing half-made behind.
    container.Bind<Wallet>().As<IWallet>();
    EXPECT_EQ(container.Resolve<Cashier>().From.From.Coins(), 3);

    // A second class for the same interface makes a plain request ambiguous; the container reports
    // both instead of choosing one.
    container.Bind<Savings>().As<IWallet>();
    std::string ambiguous = ErrorOf<IWallet>();
    EXPECT_NE(ambiguous.find("Wallet and {anonymous}::Savings are both bound as {anonymous}::IWallet"),
              std::string::npos)
        << ambiguous;

    // Adds a named wallet beside the nameless one, so the error for an unknown id can list an id
    // that does exist.
    container.Bind<Wallet>().Id("Main");
    std::string otherId = ErrorOf<Wallet>("Zoo");
    EXPECT_NE(otherId.find("with the id \"Zoo\""), std::string::npos) << otherId;
    EXPECT_NE(otherId.find("\"Main\""), std::string::npos) << otherId;
}

struct Hen;
// Egg and Hen need each other in their constructors, so neither can be created first.
struct Egg {
    explicit Egg(Hen& hen) : From(hen) {}
    Hen& From;
};
struct Hen {
    explicit Hen(Egg& egg) : From(egg) {}
    Egg& From;
};
struct LateHen {
    // Keeps the lazy handle without reading it; reading it here would ask for the egg while that
    // is still being created. The inline declaration also introduces LateEgg for the field below.
    explicit LateHen(Lazy<struct LateEgg> egg) : From(egg) {}
    Lazy<LateEgg> From;
};
struct LateEgg {
    explicit LateEgg(LateHen& hen) : From(hen) {}
    LateHen& From;
};
// Left and Right ask for each other in Construct, which runs once the object exists, so the
// container can hand out a reference to it.
struct Left {
    void Construct(struct Right& right) { Other = &right; }
    Right* Other = nullptr;
};
struct Right {
    void Construct(Left& left) { Other = &left; }
    Left* Other = nullptr;
};

TEST_F(ContainerTest, ReportsCyclesUnlessLazyOrConstructBreaksThem) {
    container.Bind<Hen>();
    container.Bind<Egg>();
    std::string cycle = ErrorOf<Hen>();
    EXPECT_NE(cycle.find("Hen > {anonymous}::Egg > {anonymous}::Hen"), std::string::npos) << cycle;

    container.Bind<LateHen>();
    container.Bind<LateEgg>();
    // Creating the egg creates the hen, which keeps its handle unread. Followed afterwards, the
    // handle leads to this same egg.
    LateEgg& egg = container.Resolve<LateEgg>();
    EXPECT_EQ(&*egg.From.From, &egg);

    container.Bind<Left>();
    container.Bind<Right>();
    Left& left = container.Resolve<Left>();
    EXPECT_EQ(left.Other->Other, &left);
}

struct Logger {
    explicit Logger(std::string tag) : Tag(std::move(tag)) {}
    std::string Tag;
};
struct Speaker {
    explicit Speaker(Named<Logger, "CMD"> logger) : Log(logger) {}
    Logger& Log;
};
struct Listener {
    // The speaker comes first and gets a logger of its own while the listener is still being
    // built. The listener's logger must name the listener all the same, so the container has to
    // return to the outer consumer after the nested request.
    Listener(Speaker&, Named<Logger, "CMD"> logger) : Log(logger) {}
    Logger& Log;
};

TEST_F(ContainerTest, PerInjectionFactoriesLearnWhoAsks) {
    // PerInjection runs the factory for each asker; one shared logger would carry the name of
    // whoever came first. OnCreated then adds the "!" to the finished object.
    container
        .Bind<Logger>([](Container&, const InjectionContext& context) {
            return std::make_unique<Logger>(std::string(context.Id) + " of " + context.Consumer->Name());
        })
        .Id("CMD")
        .PerInjection()
        .OnCreated([](Logger& logger) { logger.Tag += "!"; });
    container.Bind<Speaker>();
    container.Bind<Listener>();
    EXPECT_EQ(container.Resolve<Listener>().Log.Tag, "CMD of {anonymous}::Listener!");
    EXPECT_EQ(container.Resolve<Speaker>().Log.Tag, "CMD of {anonymous}::Speaker!");
}

struct Offer {
    // The price and the name come from the arguments given to Build, the rest from the container.
    // The price can only be moved, so it must be passed on without a copy. No limiter is bound
    // here, and a list accepts that by being empty.
    Offer(std::unique_ptr<int> price, std::string_view name, IWallet& wallet, All<ILimiter>)
        : Text(std::string(name) + " " + std::to_string(*price) + " of " + std::to_string(wallet.Coins())) {}
    std::string Text;
};

TEST_F(ContainerTest, BuildsUnboundClassesWithGivenArguments) {
    container.Bind<Wallet>().As<IWallet>();
    EXPECT_EQ(container.Build<Offer>(std::make_unique<int>(2), "egg")->Text, "egg 2 of 3");
}

TEST_F(ContainerTest, AChildSeesItsParentAndHidesWhatItBindsAnew) {
    Wallet wallet(1);
    // Binds the test's own object, so resolving gives back its address.
    container.BindInstance(wallet).As<IWallet, ILimiter>();
    container.Bind<Bank>();
    Container child(&container);
    EXPECT_EQ(&child.Resolve<IWallet>(), &wallet);

    Wallet other(2);
    child.BindInstance(other).As<IWallet, ILimiter>();
    EXPECT_EQ(child.Resolve<IWallet>().Coins(), 2);
    EXPECT_EQ(container.Resolve<IWallet>().Coins(), 1);
    // Bank is bound in the parent and therefore built there, out of reach of the child's wallet.
    EXPECT_EQ(child.Resolve<Bank>().From.Coins(), 1) << "what the parent builds gets what the parent knows";
    EXPECT_EQ(child.ResolveAll<ILimiter>().size(), 2u);
    // ResolveAll joins both levels, the parent's first, although a single request in the child
    // sees the child's own binding.
    EXPECT_EQ(&child.ResolveAll<ILimiter>()[0], &wallet);
    EXPECT_EQ(container.ResolveAll<ILimiter>().size(), 1u);
}

struct Entry {
    // Holds a handle and not a wallet: the entry is created before a scene exists, and Get looks
    // anew when called.
    explicit Entry(InScene<IWallet> wallet) : Wallet(wallet) {}
    InScene<IWallet> Wallet;
};

TEST_F(ContainerTest, OutlivingServicesFindWhatLoadedScenesBind) {
    container.Bind<Entry>();
    Entry& entry = container.Resolve<Entry>();
    EXPECT_EQ(entry.Wallet.Get(), nullptr);
    {
        // Binds nothing, so the search has to go past this scene to the next one.
        SceneContainer boot(container);
        SceneContainer game(container);
        game.Bind<Wallet>().As<IWallet>();
        game.Bind<Wallet>([] { return std::make_unique<Wallet>(8); }).Id("Zoo");
        EXPECT_EQ(entry.Wallet.Get(), &game.Resolve<Wallet>());
        // Needs no container at hand, and the id picks the wallet of 8 coins over the nameless
        // one.
        EXPECT_EQ(SceneContainer::Find<Wallet>("Zoo")->Coins(), 8);
    }
    EXPECT_EQ(entry.Wallet.Get(), nullptr);
}

struct Lesson {
    void Construct(IWallet&) { events.push_back("lesson"); }
    RECORD(Lesson)
};
// Adds no Construct of its own. The inherited one must still run, and just once, not a second time
// for this class.
struct PlainLesson : Lesson {
    RECORD_FROM(Lesson, PlainLesson)
};
struct PaidLesson : PlainLesson {
    void Construct(IWallet&) { events.push_back("paid lesson"); }
    RECORD_FROM(PlainLesson, PaidLesson)
};

TEST_F(ContainerTest, InjectsBaseClassesFirstAndEachOnce) {
    container.Bind<Wallet>().As<IWallet>();
    container.Bind<PlainLesson>();
    container.Resolve<IWallet>();
    events.clear();
    PaidLesson lesson;
    // Injects into an object that the test owns; the container neither created it nor will destroy
    // it.
    container.Inject(lesson);
    container.Resolve<PlainLesson>();
    EXPECT_EQ(events, (Texts{"lesson", "paid lesson", "lesson"}));
}

TEST_F(ContainerTest, FindsBoundClassesByName) {
    container.Bind<Wallet>().As<IWallet>();
    container.Bind<Recorder<1>>();
    EXPECT_EQ(container.TryResolveClass<IWallet>("Wallet"), &container.Resolve<Wallet>());
    // Part of a class name isn't enough, though the namespace may be left out.
    EXPECT_EQ(container.TryResolveClass<IWallet>("allet"), nullptr);
    EXPECT_EQ(container.TryResolveClass<ILimiter>("Wallet"), nullptr) << "not bound as that";
    EXPECT_EQ(container.TryResolveClass<IWallet>("Wallet", "Zoo"), nullptr);
}

}  // namespace
