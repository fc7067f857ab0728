#pragma once

#include <functional>
#include <map>
#include <mutex>
#include <string_view>

#include "support/commands/command.h"

// View models of this library: ViewModel<> without a model, ViewModel<TModel> with one. The game's are in
// ui/view_models.
namespace game::support {

// Tells its listeners, in the order in which they were added, which property has changed. Any thread may add or remove
// a listener.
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
    // Sets the model without a refresh or a notification.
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
    // Copies the values from the model; the next function copies them back.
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

// The parameter is the sender of the change. A view model isn't refreshed for changes that it sent itself.
template <class TViewModel>
class RefreshViewModelCommand : public SyncCommand<const void*> {
public:
    explicit RefreshViewModelCommand(TViewModel& viewModel) : _viewModel(viewModel) {}

private:
    ResultCode OnExecute(const void* sender) override {
        // Listeners get the address of the notifier, which differs from that of the view model.
        const void* notifier = dynamic_cast<const PropertyChangeNotifier*>(&_viewModel);
        if (!sender || (sender != &_viewModel && sender != notifier)) _viewModel.Refresh();
        return Results::kDone;
    }

    TViewModel& _viewModel;
};

}  // namespace game::support
