#pragma once

#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/ui/windows/base_live_ops_window.h"

namespace game {

class IBattlePassProcessor;
class IBattlePassService;
class IEventRouter;
class IMainLiveOpsItemBookService;
class IMainLiveOpsProcessor;
class IMainLiveOpsService;

// The window of a main event. It knows the battle pass that belongs to the event, and whether a reward waits there.
class BaseMainLiveOpsWindow : public BaseLiveOpsWindow {
public:
    // In the battle pass, or in the event's items book.
    engine::Property<bool> HasUnclaimedBattlePassReward{this};

    void Construct(IBattlePassService& battlePasses, IMainLiveOpsItemBookService& itemBooks, IEventRouter& events,
                   IMainLiveOpsService& mainLiveOps);

    // Binds the main event that is running, if there is one, and then calls OnInit.
    void Init(const std::string& id);
    void Init(IMainLiveOpsProcessor& processor);
    virtual void OpenBattlePass();

    BOUND(HasUnclaimedBattlePassReward, OpenBattlePass)
    RECORD_FROM(BaseLiveOpsWindow, BaseMainLiveOpsWindow)

protected:
    using BaseLiveOpsWindow::OnInit;
    virtual void OnInit(const std::string& id) = 0;
    void OnDestroyed() override { _subscriptions.Dispose(); }

    // May be null.
    IBattlePassProcessor* BattlePass() const { return _battlePass; }

    DisposableCollection _subscriptions;

private:
    void BindBattlePass();
    void CheckUnclaimedRewards();

    IBattlePassService* _battlePasses = nullptr;
    const IMainLiveOpsItemBookService* _itemBooks = nullptr;
    IMainLiveOpsService* _mainLiveOps = nullptr;
    IMainLiveOpsProcessor* _processor = nullptr;
    IBattlePassProcessor* _battlePass = nullptr;
    engine::ListenerId _battlePassListener = 0;
};

}  // namespace game
