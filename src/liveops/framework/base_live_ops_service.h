#pragma once

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/container/container.h"
#include "engine/strings/format.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_ops_service.h"

namespace game {

// Creates and finds the processors of one kind; the status machine owns them. The constructor of a processor takes its
// config first, then any services.
template <class T, LiveOpsType kType>
class BaseLiveOpsService : public ILiveOpsService {
public:
    explicit BaseLiveOpsService(engine::Container& container) : _container(container) {}

    LiveOpsType Type() const final { return kType; }
    // The name in the keys of its pages and templates, such as "TimeReduction".
    std::string GetName() const { return engine::ToText(kType); }

    std::unique_ptr<BaseLiveOpsProcessor> CreateProcessor(const LiveOpsConfig& config) final {
        const auto* own = dynamic_cast<const typename T::ConfigClass*>(&config);
        if (!own) throw std::invalid_argument(engine::Format("{0} is no config of the type {1}", config.Id, kType));
        std::unique_ptr<T> processor = _container.Build<T>(*own);
        _processors.push_back(processor.get());
        return processor;
    }
    void RemoveProcessor(const BaseLiveOpsProcessor& processor) final { std::erase(_processors, &processor); }

    // The oldest first.
    const std::vector<T*>& Processors() const { return _processors; }
    T* TryGetProcessor(std::string_view id) const {
        return First([id](const T* processor) { return processor->Id() == id; });
    }
    T* GetActiveProcessor() const { return First(&T::IsRunning); }
    // The list is a copy, because counting progress may start other live ops.
    std::vector<T*> PlayableProcessors() const {
        std::vector<T*> playable = _processors;
        std::erase_if(playable, [](const T* processor) { return !processor->IsPlayable(); });
        return playable;
    }

    bool IsActive() const {
        return First([this](const T* processor) { return CountsAsActive(*processor); });
    }
    bool IsActive(std::string_view id) const {
        const T* processor = TryGetProcessor(id);
        return processor && CountsAsActive(*processor);
    }

    // Whether its window also opens as a reminder that the end is near.
    static bool UseReminderWindow(const T& processor) {
        return processor.Data().FinishReminderShowed && processor.Data().Status == LiveOpsStatus::Active;
    }

protected:
    // Whether a processor counts for IsActive.
    virtual bool CountsAsActive(const T& processor) const {
        return processor.IsRunning() && processor.IsCurrentMapValid();
    }

private:
    T* First(auto accepts) const {
        auto found = std::ranges::find_if(_processors, accepts);
        return found == _processors.end() ? nullptr : *found;
    }

    engine::Container& _container;
    std::vector<T*> _processors;
};

}  // namespace game
