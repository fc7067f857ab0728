#include "startup/installers/framework_installer.h"

#include "framework/commands/i_commands_processor.h"
#include "framework/commands/template_command.h"
#include "framework/loggers/i_simple_logger.h"
#include "framework/updates/update_services.h"
#include "save/store/file_data_storage.h"
#include "save/store/i_data_saver.h"
#include "save/store/preference_data_storage.h"
#include "save/wallet/core_wallets.h"
#include "save/wallet/i_inventory.h"
#include "support/engine_fixture.h"
#include "ui/windows/i_ui_manager.h"

namespace game {
namespace {

class FrameworkInstallerTest : public EngineTest {
protected:
    engine::Container& Services = Engine.Project();
    FrameworkSettings Settings;
};

TEST_F(FrameworkInstallerTest, TheShippedSwitchesGiveWhatTheGameNeeds) {
    InstallFramework(Services);
    Services.Start();
    EXPECT_EQ(&Services.Resolve<UpdateService>(), &Services.Resolve<GeneralUpdateService>());
    EXPECT_EQ(&Services.Resolve<core::IWallet>(), &Services.Resolve<core::InventoryWallet>());
    EXPECT_EQ(&Services.Resolve<IDataStorage>(), &Services.Resolve<FileDataStorage>());
    EXPECT_TRUE(Services.TryResolve<IUiManager>());
    EXPECT_FALSE(Services.TryResolve<ICommandsProcessor>());

    auto& logger = Services.Resolve<ISimpleLogger>("CMD");
    EXPECT_FALSE(logger.IsOn(LogLevel::Info));
    Services.Resolve<ISimpleLogger>("CMD").SetLogLevel(LogLevel::None);
    EXPECT_TRUE(logger.IsOn(LogLevel::Warning)) << "each consumer has its own";
}

TEST_F(FrameworkInstallerTest, ItsOwnProcessorWritesTheSaveAtOnce) {
    InstallFramework(Services, Settings);
    Services.Start();
    EXPECT_TRUE(Services.TryResolve<PreferenceDataStorage>());
    auto& saver = Services.Resolve<IDataSaver>();
    EXPECT_TRUE(saver.LoadAsync().Failure());
    EXPECT_FALSE(Services.Resolve<ICommandsProcessor>().Execute(TemplateCommand()).Failure());
    EXPECT_FALSE(saver.LoadAsync().Failure());
}

TEST_F(FrameworkInstallerTest, WithoutTheInventoryThereIsAWalletButNoCommandContext) {
    Settings.useInventory = false;
    InstallFramework(Services, Settings);
    EXPECT_EQ(&Services.Resolve<core::IWallet>(), &Services.Resolve<core::PlayerWallet>());
    EXPECT_THROW(Services.Resolve<ICommandsProcessor>(), engine::ContainerError);
}

}  // namespace
}  // namespace game
