#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/binding/member_binding.h"
#include "framework/routes/app_path.h"

namespace game {

// Runs a route whenever an event of its object fires, without waiting for the run before:
//
//     <AppRouterBinding viewEventName="Click" controller="Entity" target="UnlockArea"
//                       parameters="areaIndex" values="Index" isVm="true"/>
class AppRouterBinding final : public engine::MemberBinding {
public:
    std::string viewEventName;
    std::string controller;
    std::string target;
    // One item per argument: its name; its text, or the view model's property that holds it; which of the two that is.
    std::vector<std::string> parameters;
    std::vector<std::string> values;
    std::vector<bool> isVm;

    void Check(engine::BindingCheck& check) const override;

    RECORD_FROM(engine::MemberBinding, AppRouterBinding, viewEventName, controller, target, parameters, values, isVm)

private:
    void Connect() override;
    void Disconnect() override;
    void ThrowIfUneven() const;
    AppPath CurrentPath() const;
    engine::Task<> Sync();

    std::vector<engine::EndPoint> _viewModelEndPoints;
    std::unique_ptr<engine::Tracked> _eventWatcher;  // keeps the subscription to the event alive
};

}  // namespace game
