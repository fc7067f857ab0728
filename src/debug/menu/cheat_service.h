/*
 * Declares the service that owns the pages and entries of the debug menu, and a variant that is
 * given its container from outside. RegisterCheats throws until _container is set, which
 * ExtendedCheatService does in SetInjectionBinder. The base class then builds the pages and passes
 * each new page object to the ClassInstanceHandler hook.
 */
#pragma once

#include <deque>

#include "debug/i_cheat_service.h"

namespace engine {
class Preferences;
}

namespace game {

class CheatService : public ICheatService {
public:
    explicit CheatService(engine::Preferences& preferences) : _preferences(preferences) {}

    bool ShowOnStart() const override;
    void SetShowOnStart(bool show) override;

    const Register& CheatsRegister() const override { return _cheatsRegister; }
    const CheatGroups& CheatGroupsRegister() const override { return _cheatGroupsRegister; }
    CheatGroups RegisterCheats(std::string_view contextKey) override;
    CheatGroups UnregisterCheats(std::string_view contextKey) override;

protected:
    // Called once for each page, after its object is created and before its entries are made or
    // its enumerators run.
    virtual void ClassInstanceHandler(CheatSet&) {}

    engine::Container* _container = nullptr;  // creates the objects of the cheat classes

private:
    using Entries = std::vector<CheatMethodReference*>;

    const CheatClassReference& RegisterClass(const CheatClassBinding& binding);
    void ResolveDependencies(const Entries& group);
    const CheatMethodReference* Expand(const CheatMethodReference& pattern, const CheatValue& value, int linkId);
    CheatMethodReference* Keep(std::unique_ptr<CheatMethodReference> reference);

    engine::Preferences& _preferences;
    // A deque, because the registers use the addresses of its elements as keys, and push_back must
    // not move them. It is declared before _methods, so the entries are destroyed before the page
    // objects they refer to.
    std::deque<CheatClassReference> _classes;
    std::vector<std::unique_ptr<CheatMethodReference>> _methods;
    Register _cheatsRegister;
    CheatGroups _cheatGroupsRegister;
};

// Also binds each cheat object in the container, as a CheatSet.
class ExtendedCheatService final : public CheatService {
public:
    using CheatService::CheatService;

    // Call this before RegisterCheats.
    ICheatService& SetInjectionBinder(engine::Container& container) { return _container = &container, *this; }

private:
    // _container can't be null here, because RegisterCheats throws before it builds a page.
    void ClassInstanceHandler(CheatSet& instance) override { _container->BindInstance(instance); }
};

}  // namespace game
