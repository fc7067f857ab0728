/*
 * Ties one callback to the localization manager's OnLocaleChanged event. Start removes an earlier
 * callback first, so a watcher holds at most one.
 */
#include "ui/bindings/locale_watcher.h"

#include "ui/localization/localization_manager.h"

namespace game {

void LocaleWatcher::Start(const engine::Tracked& owner, std::function<void()> changed) {
    Stop();
    LocalizationManager& manager = LocalizationManager::Instance();
    _manager = manager;
    _listener = manager.OnLocaleChanged.Add(owner, std::move(changed));
}

void LocaleWatcher::Stop() {
    // The reference is null before Start and after Stop, so stopping twice does no harm.
    if (_manager) static_cast<LocalizationManager&>(*_manager).OnLocaleChanged.Remove(_listener);
    _manager = nullptr;
}

}  // namespace game
