/*
 * Registers the UI's services, settings and windows with dependency containers. The project's
 * container gets the few things that must not wait for a scene, and the other one gets the rest.
 * As lists the interfaces under which a class can be requested, so its users needn't know the
 * class.
 */
#include "ui/ui_installer.h"

#include "engine/host/bind.h"
#include "ui/canvas/device_orientation_handler.h"
#include "ui/dialogues/dialogue_settings.h"
#include "ui/dialogues/dialogues_service.h"
#include "ui/entity/entity_ui_installer.h"
#include "ui/icons/icon_helper_service.h"
#include "ui/icons/icon_settings.h"
#include "ui/layers/ui_background_service.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/localization/localization_manager.h"
#include "ui/localization/localization_proxy.h"
#include "ui/sequence/game_action_creator.h"
#include "ui/sequence/game_sequence_service.h"
#include "ui/sequence/news.h"
#include "ui/sequence/opened_panels.h"
#include "ui/sequence/player_pace.h"
#include "ui/sequence/ui_service.h"
#include "ui/settings/live_ops_ui_settings.h"
#include "ui/touch/zoom_handlers.h"
#include "ui/windows/ui_windows_service.h"
#include "ui/windows/window_bindings.h"

namespace game {

using namespace engine;

void InstallFrameworkUi(Container& project) {
    project.Bind<LocalizationManager>().As<ILocalizationManager, ILocalizationEditor>().Eager();
    BindOnNewObject<DeviceOrientationHandler>(project, "DeviceOrientationHandler").As<IDeviceOrientationHandler>();
    // This choice decides what ZoomHandlers receives: steps in inches of finger movement, not
    // wheel notches. Binding another handler changes the unit that its listeners get.
    project.Bind<MultiTouchZoomHandler>().As<IZoomHandler>();
    project.Bind<LocalizationProxy>();
    // Bound here and not through BindWindows, so that this window's binding doesn't depend on
    // InstallUi having run.
    BindWindow(project, TemplateRef("windows/error_network"));
}

void InstallUi(Container& container) {
    BindSettings<UILayerServiceSettings>(container);
    BindSettings<ChainIconSettings>(container);
    BindSettings<DialogueSettings>(container);
    // LoadAll supplies these settings, in place of the BindSettings that the other settings use.
    container.Bind<LiveOpsIconSettings>([] { return LiveOpsIconSettings::LoadAll(); });

    container.Bind<IconHelperService>();
    container.Bind<UIWindowsService>();
    container.Bind<UILayerService>();
    container.Bind<UIBackgroundService>();
    container.Bind<PlayerPace>();
    container.Bind<GameSequenceService>().As<IGameSequenceService>();
    container.Bind<GameActionCreator>().As<IGameActionCreator>();
    container.Bind<UIService>();
    container.Bind<News>();
    container.Bind<DialoguesService>().As<IConfigRequester>();
    container.Bind<OpenedPanels>();

    // Both calls add to the same container as the services above.
    BindWindows(container);
    InstallEntityUi(container);
}

}  // namespace game
