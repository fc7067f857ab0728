/*
 * Puts a switch in the debug menu that turns showing it on start on and off. Describe ties the
 * toggle to a getter and a listener by their method names. The state stays in the service, so the
 * page has no copy that could differ from it.
 */
#pragma once

#include "debug/i_cheat_service.h"
#include "debug/menu/cheat_page.h"

namespace game {

// The page with the settings of the menu itself.
class CheatSettings final : public CheatSet {
public:
    explicit CheatSettings(ICheatService& service) : _service(service) {}

    static void Describe(CheatPage<CheatSettings>& page) {
        using enum CheatMethodTypes;
        page.Name = "Cheat Settings";
        page.SortingOrder = 99999;
        // Names are resolved once the whole page is described, so the toggle can refer to entries
        // added below it.
        page.Add(Toggle, "Show On Start", &CheatSettings::ToggleShowOnStart)
            .DependsOn({"GetShowOnStart", "ShowOnStartHandler"});
        page.Add(DataGetter, "", &CheatSettings::GetShowOnStart).Named("GetShowOnStart").Hidden();
        page.Add(Listener, "", &CheatSettings::ShowOnStartHandler).Named("ShowOnStartHandler");
    }

    void ToggleShowOnStart() { _service.SetShowOnStart(!_service.ShowOnStart()); }
    bool GetShowOnStart() const { return _service.ShowOnStart(); }
    void ShowOnStartHandler(CheatCallback callback, bool subscribe) {
        _service.OnShowOnStartChanged.Listen(callback, subscribe);
    }

private:
    ICheatService& _service;
};

}  // namespace game
