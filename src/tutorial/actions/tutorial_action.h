#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/events/i_event_router.h"
#include "tutorial/actions/action_kinds.h"
#include "tutorial/helper/stage_data.h"

namespace game {

class TutorialAction;
class TutorialHelper;
class TutorialInfo;

enum class TutorialActionStage { None, Initialized, InProgress, Finished, Failed, Released };

// The runner that an action belongs to.
class ITutorialAwaiter {
public:
    virtual void OnFinish(TutorialAction& action) = 0;
    virtual void OnFail(TutorialAction& action) = 0;
    // Ends all other steps of the action's tutorial, without following their links.
    virtual void ReleaseOthers(TutorialAction& action) = 0;

protected:
    ~ITutorialAwaiter() = default;
};

// One step of a tutorial; define_action.h shows how a kind is written. Each activation works on a fresh copy, which
// ends only by calling Finish or Fail. Process may come several times a frame, and once more after the end.
class TutorialAction : public std::enable_shared_from_this<TutorialAction> {
public:
    TutorialAction();
    virtual ~TutorialAction();

    // ---- as authored
    const ActionKind* Kind = nullptr;
    std::string GUID;     // unique within the tutorial
    std::string StageID;  // not empty: a checkpoint, at which a restart resumes
    std::string Place;    // file and line
    std::string Name() const;
    ActionFields Fields();
    std::shared_ptr<TutorialAction> Copy();

    // ---- for the runner
    TutorialActionStage Stage = TutorialActionStage::None;
    const TutorialInfo* ParentInfo = nullptr;
    void Init(engine::Container& services, ITutorialAwaiter& awaiter, TutorialHelper& helper,
              const TutorialInfo& parentInfo);
    void Start();
    virtual void Process([[maybe_unused]] float deltaTime) {}
    // If true, this pass is the last of the frame, unless an older step finishes in it.
    virtual bool ShouldSkip() const { return false; }
    // Cleans up without changing the stage.
    void Release();
    // Called when the runner drops the action before it has ended. It gets no more events, and no link is followed.
    void Drop();
    bool IsDropped() const { return _isDropped; }
    ITutorialAwaiter& Awaiter() const { return *_awaiter; }

protected:
    // Called when the step is activated. OnStart may come some frames later.
    virtual void OnInit() {}
    virtual void OnStart() {}
    // Called whenever the action ends or is released, so it may come twice.
    virtual void OnCleanup() {}

    void Finish();
    // Failing is no error: the tutorial goes on with the step's fail links.
    void Fail();
    void FinishIf(bool isDone);
    void FinishOrFail(bool holds) { holds ? Finish() : Fail(); }
    // Logs an author's mistake, and lets the tutorial go on.
    void FinishWithError(std::string message);
    bool IsRunning() const { return Stage == TutorialActionStage::InProgress && !_isDropped; }
    // Whether the player has asked for this tutorial, as with "Show me".
    bool IsAnswer() const;

    // The tutorial's id.
    const std::string& ID() const;
    TutorialHelper& Helper() const { return *_helper; }
    engine::Container& Services() const { return *_services; }
    // Any service of the game scene. It is looked up at each call: keep what Process needs.
    template <class T>
    T& Get() const {
        return *engine::Lazy<T>(*_services);
    }
    // Keeps the copy alive for a task or a callback that may outlast its step.
    template <class T>
    static std::shared_ptr<T> Share(T* self) {
        return {self->shared_from_this(), self};
    }

    // ---- the data that the actions of one tutorial share
    void AddData(std::string_view key, TutorialDatum value, bool persistentData) const;
    TutorialDatum GetData(std::string_view key, bool persistentData) const;
    bool HasData(std::string_view key, bool persistentData) const;

    // ---- listening, which stops with the action
    template <class E>
    void On(std::function<void(typename E::Payload)> handler) {
        auto call = [this, handler = std::move(handler)](typename E::Payload payload) {
            std::shared_ptr<TutorialAction> alive = shared_from_this();  // the handler may reset the tutorial
            handler(payload);
        };
        Get<IEventRouter>().Get<E>().Subscribe(std::move(call)).AddTo(_subscriptions);
    }
    template <class E>
    void FinishOn() {
        On<E>([this](typename E::Payload) { Finish(); });
    }
    template <class... Args>
    void On(engine::Event<Args...>& event, std::type_identity_t<std::function<void(Args...)>> handler) {
        event.Add(Listener(), [this, handler = std::move(handler)](Args... args) {
            std::shared_ptr<TutorialAction> alive = shared_from_this();
            handler(args...);
        });
    }

    virtual ActionFields SharedFields() { return {}; }
    virtual ActionFields OwnFields() = 0;

private:
    void End(TutorialActionStage stage, std::string_view color, std::string_view verb);
    void Report(std::string_view color, std::string_view verb) const;
    const engine::Tracked& Listener();
    void StopListening();

    engine::Container* _services = nullptr;
    ITutorialAwaiter* _awaiter = nullptr;
    TutorialHelper* _helper = nullptr;
    bool _isDropped = false;
    DisposableCollection _subscriptions;
    std::unique_ptr<engine::Tracked> _listener;  // the listener of the engine's events
};

}  // namespace game
