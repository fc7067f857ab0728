#pragma once

#include <memory>
#include <span>
#include <unordered_set>

#include "engine/strings/strings.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "liveops/framework/obsolete/obsolete_records.h"

namespace engine {
class Container;
}

namespace game {

class EntityChainService;
class EntityObsoleteHandler;
class GameState;

// Two things make an entity obsolete: a saved record for this entity, or its id. The obsolete ids aren't saved, but
// found anew at each start.
class ObsoleteEntitiesService final : public IObsoleteEntitiesService {
public:
    ObsoleteEntitiesService(GameState& state, ObsoleteRecords& records, EntityChainService& chains,
                            engine::Container& container);
    ~ObsoleteEntitiesService() override;

    void Initialize();

    bool IsEntityObsolete(const GameEntity& entity) const override;
    void Forget(const GameEntity& entity) override;
    bool IsEntityObsolete(int index) const { return _records.Find(index); }
    bool IsEntityObsolete(std::string_view entityId) const { return _obsoleteEntityIds.contains(entityId); }

    void AddObsoleteEntityIDs(std::span<const std::string> entityIds);
    // Called when an event brings the chain back.
    void RemoveChainFromObsoleteList(std::string_view chainId);
    void UpdateObsoleteEntitiesViews() const;

    // Null before Initialize.
    template <class T>
    T* GetHandler() const {
        for (const auto& handler : _handlers) {
            if (T* typed = dynamic_cast<T*>(handler.get())) return typed;
        }
        return nullptr;
    }

private:
    GameState& _state;
    ObsoleteRecords& _records;
    const EntityChainService& _chains;
    engine::Container& _container;
    std::unordered_set<std::string, engine::TextHash, std::equal_to<>> _obsoleteEntityIds;
    std::vector<std::unique_ptr<EntityObsoleteHandler>> _handlers;
};

}  // namespace game
