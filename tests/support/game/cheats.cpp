#include "support/game/cheats.h"

#include "debug/debug_mode.h"
#include "debug/i_cheat_service.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

namespace {

const CheatMethodReference& FindCheat(const ICheatService& service, std::string_view label) {
    const CheatMethodReference* found = nullptr;
    std::vector<std::string> paths;
    for (const auto& [page, entries] : service.CheatsRegister()) {
        auto consider = [&, pageName = page->Data.Name](const CheatMethodReference* entry) {
            std::string path = pageName + "/" + entry->Data.Name;
            if (label != entry->Data.Name && label != path) return;
            found = entry;
            paths.push_back(path);
        };
        for (const CheatMethodReference* entry : entries) {
            consider(entry);
            if (entry->Data.MethodType == CheatMethodTypes::Enumerator)
                std::ranges::for_each(entry->Dependencies, consider);
        }
    }
    if (!found) throw std::runtime_error(Format("the debug menu has no \"{0}\"", label));
    if (paths.size() > 1) throw std::runtime_error(Format("say which one: \"{0}\"", Join(paths, "\", \"")));
    return *found;
}

}  // namespace

void RunCheat(GameRun& run, std::string_view label, const std::vector<std::string>& values) {
    const CheatMethodReference& cheat = FindCheat(run.Get<ICheatService>(), label);
    CheatValue::List arguments(values.begin(), values.end());
    while (arguments.size() < cheat.Inputs().size()) {
        const CheatParameter& parameter = cheat.Inputs()[arguments.size()];
        if (parameter.Default.IsEmpty()) throw std::runtime_error(Format("\"{0}\" needs {1}", label, parameter.Name));
        arguments.push_back(parameter.Default);
    }
    cheat.Execute(std::move(arguments));

    constexpr int kMostFrames = 60 * 300;
    for (int frame = 0; cheat.Instance().IsBusy(); ++frame) {
        if (frame == kMostFrames) throw std::runtime_error(Format("\"{0}\" doesn't end", label));
        run.Frames(1);
    }
    run.Frames(2);
}

AT_LAUNCH("debug mode") {
    if (!run.Options().HasDebugMenu) return;
    Engine::Current().Project().BindInstance(std::make_unique<DebugMode>(DebugMode{run.Options().ChecksPositions}));
}
