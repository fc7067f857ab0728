#include <gtest/gtest.h>

#include <climits>

#include "engine/records/data_error.h"
#include "save/wallet/core_wallets.h"
#include "save/wallet/inventory.h"
#include "save/wallet/item_property.h"
#include "save/wallet/player_wallet.h"
#include "support/recorded_log.h"

using namespace engine;
using namespace game;

namespace {

class WalletTest : public testing::Test {
protected:
    WalletTest() {
        Wallet.OnCurrencyChanged.Add([this](const std::string& id) { Changed += id + ";"; });
    }

    RecordedLog Log;
    PlayerWallet Wallet;
    std::string Changed;
};

}  // namespace

TEST_F(WalletTest, RefusedAndEmptyChangesLeaveNoTrace) {
    Wallet.SetCurrency("Soft", 3);
    EXPECT_THROW(Wallet.SetCurrency("Soft", -1), std::invalid_argument);
    EXPECT_THROW(Wallet.AddCurrency("Soft", -1), std::invalid_argument);
    EXPECT_THROW(Wallet.RemoveCurrency("Soft", -1), std::invalid_argument);
    EXPECT_THROW(Wallet.RemoveCurrency("Soft", 5), std::invalid_argument);
    Wallet.AddCurrency("Hard", 0);
    Wallet.RemoveCurrency("Hard", 0);
    EXPECT_EQ(Log.Take(), "warning: You trying to add 0\nwarning: You trying to remove 0 or less\n");
    EXPECT_EQ(Wallet.GetData(), R"({"Soft":3})");
    EXPECT_EQ(Changed, "Soft;");
}

TEST_F(WalletTest, ACurrencyAtZeroIsStillThere) {
    Wallet.AddCurrency("Hard", 2);
    Wallet.RemoveCurrency("Hard", 2);
    EXPECT_TRUE(Wallet.HasCurrency("Hard"));
    EXPECT_FALSE(Wallet.HasEnough("Hard", 1));
    EXPECT_FALSE(Wallet.HasCurrency("Soft"));
}

TEST_F(WalletTest, AdditionsStopAtTheGreatestAmount) {
    Wallet.SetCurrency("Soft", INT_MAX - 5);
    Wallet.AddCurrency("Soft", INT_MAX);
    EXPECT_EQ(Wallet.GetCurrencyAmount("Soft"), INT_MAX);
}

TEST_F(WalletTest, ALoadReplacesAllAndReportsInOrder) {
    Wallet.SetCurrency("Wands", 1);
    Wallet.SetData(R"({"Soft":10,"Hard":2})");
    EXPECT_EQ(Changed, "Wands;Soft;Hard;");
    EXPECT_FALSE(Wallet.HasCurrency("Wands"));
    Wallet.SetData("null");
    EXPECT_EQ(Wallet.GetData(), "{}");
}

TEST_F(WalletTest, TheFrameworksWalletHoldsAnyAmountButNeverSetsZero) {
    core::PlayerWallet wallet;
    wallet.SetData(R"({"Soft":99999999999999999999999})");
    wallet.AddCurrency("Soft", 1);
    wallet.SetCurrency("Soft", 0);
    EXPECT_EQ(Log.Take(), "warning: You trying to set 0\n");
    EXPECT_EQ(wallet.GetData(), R"({"Soft":100000000000000000000000})");
}

TEST(Inventory, TheLockGuardsOnlyNewCurrencies) {
    Inventory inventory;
    core::InventoryWallet wallet(inventory);
    wallet.AddCurrency("Soft", 5);
    inventory.SetLocked(true);
    wallet.RemoveCurrency("Soft", 2);
    EXPECT_THROW(wallet.AddCurrency("Hard", 1), InventoryLockedError);
    EXPECT_THROW(inventory.Remove("Soft"), InventoryLockedError);
    EXPECT_EQ(wallet.GetCurrencyAmount("Soft"), 3);
    EXPECT_EQ(inventory.Get("Soft"), nullptr);
}

TEST(Inventory, ItemsComeBackAsTheirClassesAndNoOthers) {
    Inventory inventory;
    auto sword = std::make_shared<InventoryItem>("sword");
    sword->SetProperty("Level", "2");
    inventory.Add(sword);
    core::InventoryWallet(inventory).AddCurrency("Soft", 5);

    Inventory loaded;
    loaded.SetLocked(true);
    loaded.SetData(inventory.GetData());
    EXPECT_EQ(loaded.Get("sword")->Properties, sword->Properties);
    EXPECT_EQ(loaded.Get<WalletCurrencyData>("Soft")->Amount, 5);
    EXPECT_EQ(loaded.GetAll().size(), 1u);
    EXPECT_THROW(loaded.SetData("null"), DataError);
    EXPECT_THROW(loaded.SetData(R"({"a":{"$type":"Model.LiveOps.LotteryData, Game"}})"), DataError);
}

TEST(Inventory, PropertiesReadAndWriteTexts) {
    auto item = std::make_shared<InventoryItem>("sword");
    IntProperty level(item, "Level");
    EXPECT_FALSE(level.HasValue());
    EXPECT_THROW(level.Value(), std::out_of_range);
    level.SetValue(2);
    level += 3;
    FloatProperty(item, "Level") -= 3.5f;
    EXPECT_EQ(item->Property("Level"), "1.5");
    EXPECT_THROW(level.Value(), FormatError);
    EXPECT_FALSE(BigIntProperty(item, "Level").HasValue());
    item->SetProperty("IsNew", "tRUE");
    EXPECT_TRUE(BoolProperty(item, "IsNew").Value());
}
