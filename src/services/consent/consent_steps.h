#pragma once

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace engine {
class IConsentPlatform;
class INetwork;
}  // namespace engine

namespace game {

class UserConsentContext;
class UserConsentManager;
struct UserConsentSettings;

// One step of the consent flow.
class BaseStep {
public:
    virtual ~BaseStep() = default;
    virtual bool IsStepReadyToDo() const { return true; }
    virtual engine::Task<> DoStep() = 0;
};

// Starts the consent platform, without waiting for it.
class InitStep final : public BaseStep, public engine::Tracked {
public:
    InitStep(const UserConsentSettings& settings, UserConsentContext& context, engine::IConsentPlatform& platform)
        : _settings(settings), _context(context), _platform(platform) {}

    engine::Task<> DoStep() override;

private:
    engine::Task<> StartPlatform();

    const UserConsentSettings& _settings;
    UserConsentContext& _context;
    engine::IConsentPlatform& _platform;
};

// Asks the game's own question until the player has agreed.
class GdprStep final : public BaseStep {
public:
    GdprStep(UserConsentContext& context, engine::Lazy<UserConsentManager> manager)
        : _context(context), _manager(manager) {}

    engine::Task<> DoStep() override;

private:
    UserConsentContext& _context;
    engine::Lazy<UserConsentManager> _manager;
};

// Shows the platform's banner when the player asks for it.
class SettingsCmpStep final : public BaseStep {
public:
    SettingsCmpStep(UserConsentContext& context, engine::IConsentPlatform& platform)
        : _context(context), _platform(platform) {}

    bool IsStepReadyToDo() const override;
    engine::Task<> DoStep() override;

private:
    UserConsentContext& _context;
    engine::IConsentPlatform& _platform;
};

// Shows the same banner at the start, if the platform is ready in time and needs it.
class CmpStep final : public BaseStep {
public:
    CmpStep(UserConsentContext& context, SettingsCmpStep& banner, engine::INetwork& network)
        : _context(context), _banner(banner), _network(network) {}

    engine::Task<> DoStep() override;

private:
    UserConsentContext& _context;
    SettingsCmpStep& _banner;
    engine::INetwork& _network;
};

// Asks for the permission to track. None of our platforms needs this.
class AttStep final : public BaseStep {
public:
    bool IsStepReadyToDo() const override { return false; }
    engine::Task<> DoStep() override { return engine::DoneTask(); }
};

}  // namespace game
