#pragma once

#include <functional>
#include <map>
#include <mutex>
#include <string_view>

#include "support/commands/command.h"

// The library's own view models: ViewModel<> alone, ViewModel<TModel> over a model. The game's are in ui/view_models.
namespace game::support {

// Tells its listeners, in the order of their coming, which property has changed. Any thread may add or remove one.
class PropertyChangeNotifier {
public:
    using Listener = std::function<void(PropertyChangeNotifier& sender, std::string_view propertyName)>;

    virtual ~PropertyChangeNotifier() = default;
    engine::ListenerId AddPropertyChanged(Listener listener) {
        std::lock_guard lock(_mutex);
        _listeners[++_last] = std::move(listener);
        return _last;
    }
    void RemovePropertyChanged(engine::ListenerId id) {
        std::lock_guard lock(_mutex);
        _listeners.erase(id);
    }

protected:
    void OnPropertyChanged(std::string_view propertyName) {
        std::unique_lock lock(_mutex);
        auto listeners = _listeners;
        lock.unlock();
        for (const auto& [id, listener] : listeners) listener(*this, propertyName);
    }

private:
    std::mutex _mutex;
    std::map<engine::ListenerId, Listener> _listeners;
    engine::ListenerId _last = 0;
};

template <class TModel = void>
class IViewModel {
public:
    virtual ~IViewModel() = default;
    virtual TModel* Model() const = 0;
    // Neither refreshes nor notifies.
    virtual void SetModel(TModel* model) = 0;
    virtual void Refresh() = 0;
};

template <>
class IViewModel<void> {
public:
    virtual ~IViewModel() = default;
    virtual void Refresh() = 0;
};

template <class TModel = void>
class ViewModel : public IViewModel<TModel>, public PropertyChangeNotifier {
public:
    TModel* Model() const final { return _model; }
    void SetModel(TModel* model) final { _model = model; }
    // Both do nothing without a model.
    void Refresh() final {
        if (_model) UpdateProperties();
    }
    void ApplyChanges() {
        if (_model) UpdateModel();
    }

protected:
    // From the model, and back into it.
    virtual void UpdateProperties() {}
    virtual void UpdateModel() {}

private:
    TModel* _model = nullptr;
};

template <>
class ViewModel<void> : public IViewModel<>, public PropertyChangeNotifier {
public:
    void Refresh() override {}
};

// Its parameter is the sender of a change. A view model isn't refreshed for its own.
template <class TViewModel>
class RefreshViewModelCommand : public SyncCommand<const void*> {
public:
    explicit RefreshViewModelCommand(TViewModel& viewModel) : _viewModel(viewModel) {}

private:
    ResultCode OnExecute(const void* sender) override {
        // As a listener hears of it, the sender has another address.
        const void* notifier = dynamic_cast<const PropertyChangeNotifier*>(&_viewModel);
        if (!sender || (sender != &_viewModel && sender != notifier)) _viewModel.Refresh();
        return Results::kDone;
    }

    TViewModel& _viewModel;
};

}  // namespace game::support
