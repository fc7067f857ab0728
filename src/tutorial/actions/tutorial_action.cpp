/*
 * Takes an action from activation to its end. Init stores the services, the awaiter and the helper
 * and has to come first, since Start already reports through that helper. Finish and Fail both go
 * through End, which reports, sets the stage and then releases the listeners; the awaiter isn't
 * called there, so the outcome is left in Stage. The data methods pass everything on to the
 * scene's StageData under the tutorial's id.
 */
#include "tutorial/actions/tutorial_action.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/utils/colored.h"
#include "tutorial/assets/tutorial_info.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/tutorial_find_service.h"

namespace game {

using namespace engine;

TutorialAction::TutorialAction() = default;
TutorialAction::~TutorialAction() = default;

std::string TutorialAction::Name() const { return Format("{0} ({1})", Kind->Name, Place); }

const std::string& TutorialAction::ID() const { return ParentInfo->ID; }

ActionFields TutorialAction::Fields() {
    ActionFields fields = SharedFields();
    for (const ActionField& field : OwnFields()) fields.push_back(field);
    return fields;
}

std::shared_ptr<TutorialAction> TutorialAction::Copy() {
    std::shared_ptr<TutorialAction> copy = Kind->Make();
    copy->GUID = GUID;
    copy->StageID = StageID;
    copy->Place = Place;
    // Both lists come from the same kind, so index i means the same field in each. The stage, the
    // listeners and the data set by Init aren't copied.
    const ActionFields from = Fields(), to = copy->Fields();
    for (size_t i = 0; i < from.size(); ++i) from[i].Type->Copy(from[i].Value, to[i].Value);
    return copy;
}

// ---- from activation to end

void TutorialAction::Init(Container& services, ITutorialAwaiter& awaiter, TutorialHelper& helper,
                          const TutorialInfo& parentInfo) {
    _services = &services;
    _awaiter = &awaiter;
    _helper = &helper;
    ParentInfo = &parentInfo;
    Stage = TutorialActionStage::Initialized;
    OnInit();
}

void TutorialAction::Start() {
    Report("green", "started");
    // Set before OnStart, which may finish the step at once; set afterwards, it would overwrite
    // Finished.
    Stage = TutorialActionStage::InProgress;
    OnStart();
}

void TutorialAction::Finish() { End(TutorialActionStage::Finished, "yellow", "finished"); }

void TutorialAction::Fail() { End(TutorialActionStage::Failed, "red", "failed"); }

void TutorialAction::FinishIf(bool isDone) {
    // Process may come again after the end, so a second finish is ignored here.
    if (isDone && Stage != TutorialActionStage::Finished) Finish();
}

void TutorialAction::FinishWithError(std::string message) {
    LogError(std::move(message), Place);
    Finish();
}

bool TutorialAction::IsAnswer() const { return _awaiter == &Get<TutorialFindService>(); }

void TutorialAction::End(TutorialActionStage stage, std::string_view color, std::string_view verb) {
    Report(color, verb);
    // Set before Release, so that OnCleanup already sees how the action ended.
    Stage = stage;
    Release();
}

void TutorialAction::Release() {
    StopListening();
    OnCleanup();
}

void TutorialAction::Drop() {
    // The stage stays as it was and OnCleanup isn't called; IsRunning turns false through this
    // flag.
    _isDropped = true;
    StopListening();
}

void TutorialAction::Report(std::string_view color, std::string_view verb) const {
    _helper->Log(Format("Action {0} {1}. Tutorial: {2}", Colored(Name(), color), verb, ID()),
                 TutorialLogLevel::Actions);
}

const Tracked& TutorialAction::Listener() {
    if (!_listener) _listener = std::make_unique<Tracked>();
    return *_listener;
}

void TutorialAction::StopListening() {
    _subscriptions.Dispose();
    _listener = nullptr;
}

// ---- data

void TutorialAction::AddData(std::string_view key, TutorialDatum value, bool persistentData) const {
    Get<StageData>().AddData(ID(), key, std::move(value), persistentData);
}

TutorialDatum TutorialAction::GetData(std::string_view key, bool persistentData) const {
    return Get<StageData>().GetData(ID(), key, persistentData);
}

bool TutorialAction::HasData(std::string_view key, bool persistentData) const {
    return Get<StageData>().HasData(ID(), key, persistentData);
}

}  // namespace game
