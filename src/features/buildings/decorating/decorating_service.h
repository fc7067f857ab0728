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
    // Gives each decoration its record in the save. Throws when the save has two records with the same id.
    void AttachSave();
    // Makes the feature available if the player's level is high enough.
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
    // The decoration with its record. For an unknown id it has no Config.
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
