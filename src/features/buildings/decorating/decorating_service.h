#pragma once

#include <string_view>
#include <vector>

#include "engine/container/injected.h"
#include "engine/container/lifecycle.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/i_decorating_service.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"

namespace game {

class AnalyticsService;
class DecoratingDataProvider;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class MapLevelDataProvider;
class MapLevelService;

class DecoratingService final : public IDecoratingService, public IConfigRequester, public engine::IDisposable {
public:
    DecoratingService(IConfigManager& configs, DecoratingDataProvider& section, MapLevelService& mapLevels,
                      MapLevelDataProvider& progress, engine::Lazy<ICommandsProcessor> commands, IEventRouter& events,
                      AnalyticsService& analytics);

    void LoadConfigs() override;
    void Dispose() override { _subscriptions.Dispose(); }
    // Gives each decoration its saved record. Throws when the save has two of one id.
    void AttachSave();
    // Opens the feature if the player has the level for it.
    void Init();

    const std::vector<DecorationGroup>& DecoratingGroups() const override { return _groups; }
    bool IsFeatureEnable() const override;
    bool IsDecoration(std::string_view id) const override;
    void OpenDecoration(std::string_view id) override;
    void ActivateDecoration(std::string_view id) override;
    Decoration GetActiveOrDefaultDecoration(std::string_view groupId) const override;
    static Decoration GetActiveOrDefaultDecoration(const DecorationGroup& group);

private:
    bool IsOpen() const;
    void OpenFeatureAt(int level);
    // With a record, and without a Config for an unknown id.
    Decoration GetDecorationWithData(std::string_view id);
    void OfferDefaultBeside(const Decoration& decoration);

    IConfigManager& _configs;
    DecoratingDataProvider& _section;
    MapLevelService& _mapLevels;
    MapLevelDataProvider& _progress;
    engine::Lazy<ICommandsProcessor> _commands;
    AnalyticsService& _analytics;
    std::vector<DecorationGroup> _groups;
    int _openLevel = 0;
    DisposableCollection _subscriptions;
};

}  // namespace game
