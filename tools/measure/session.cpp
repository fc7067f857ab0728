#include "session.h"

#include <cstdio>

#include "engine/device/reports.h"
#include "engine/graphics/graphics.h"
#include "engine/loop/frame_loop.h"
#include "engine/memory/heap.h"
#include "engine/render/art_pages.h"
#include "engine/render/draw_list.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/sprite_library.h"
#include "engine/resources/settings.h"
#include "full_island.h"
#include "map/grid/level.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "map/map_controller.h"
#include "meter.h"
#include "support/game/game_run.h"
#include "ui/windows/i_ui_manager.h"
#include "ui/windows/window_bindings.h"

using namespace engine;
using namespace game;

namespace {

class Session {
public:
    Session(const std::filesystem::path& data, Vector2Int screen)
        : _run({.DataFolder = data,
                .Output = Display::Window,
                .ScreenSize = screen,
                .Now = UtcNow(),
                .HasTutorials = false,
                .HasDebugMenu = false}) {
        _run.Get<RecordedReports>().MostKept = RecordedReports().MostKept;
        _run.Load();
        for (const WindowList& list : LoadAllSettings<WindowList>())
            _windows.insert(_windows.end(), list.Windows.begin(), list.Windows.end());
        CloseWindows(_run);
        ZoomOut(_run);
        _run.Frames(60);
    }

    void MeasureWindows() {
        struct Opening {
            std::string Path;
            Cost First, Again;
        };
        std::vector<Opening> openings;
        for (const TemplateRef& window : _windows) {
            openings.push_back({window.Path(), Open(window), Open(window)});
            FrameLoop::Current().RunFor(3 * kLongFrame, kLongFrame);  // until the last one is gone
        }
        std::ranges::sort(openings, std::greater(), [](const Opening& opening) { return opening.First.Wall; });
        std::printf("  longest frame of a new window (goal: under 33 ms above a bare panel), the dearest of %zu\n",
                    openings.size());
        const Cost floor = BareFrame();
        std::printf("    %-36s %5.1f ms (processor %5.1f)\n", "a bare panel over the same island", floor.Wall,
                    floor.Processor);
        for (const auto& [path, first, again] : std::span(openings).first(std::min<size_t>(4, openings.size()))) {
            std::printf("    %-36s %5.1f ms (processor %5.1f); of its second %5.1f (%5.1f)\n", path.c_str(), first.Wall,
                        first.Processor, again.Wall, again.Processor);
        }
    }

    void MeasureRounds(int rounds, double bareMemory, std::string_view figure) {
        // Pools and caches fill in the first rounds.
        const int warm = std::min(10, rounds / 2);
        std::vector<Cost> away, home;
        double warmMemory = 0;
        for (int round = 0; round < rounds; ++round) {
            if (round == warm) warmMemory = ResidentMemory();
            (round % 2 == 0 ? away : home).push_back(Travel(round % 2 == 0 ? "ZooLevel" : "MainLevel"));
            if (figure != "travel") {
                for (const TemplateRef& window : _windows) Open(window, 1);
            }
            _run.Log.clear();
            _run.Errors.clear();
        }
        if (figure != "memory") ReportTravels(away, home);
        if (figure == "travel") return;
        std::printf("  memory (goal: at most 90 MiB above the bare window at 540x960, under 350 at 1080x1920)\n");
        std::printf("    peak %.0f MiB, %.0f above the bare window; %d pages of art\n", PeakMemory(),
                    PeakMemory() - bareMemory, Graphics::Current().Art().PageCount());
        std::printf("    %.1f MiB after %d rounds of a travel and every window, %.1f after %d\n", warmMemory, warm,
                    ResidentMemory(), rounds);
    }

private:
    static constexpr float kLongFrame = 0.15f;

    static void ReportTravels(const std::vector<Cost>& away, const std::vector<Cost>& home) {
        std::printf("  travel without its transition (goal: under 250 ms)\n");
        for (const auto& [way, costs] : {std::pair("to the zoo", away), {"home", home}}) {
            std::printf("    %-10s first %4.0f ms (processor %4.0f), median %4.0f (%4.0f)\n", way, costs[0].Wall,
                        costs[0].Processor, Median(costs).Wall, Median(costs).Processor);
        }
    }

    // Opens a window directly, so its lists are empty. Creating it counts as part of its first frame, as after a tap.
    Cost Open(const TemplateRef& source, int frames = 3) {
        Ref<UiWindowBase> window;
        std::vector<Cost> costs;
        for (int i = 0; i < frames; ++i) {
            costs.push_back(CostOf([&] {
                if (i == 0) Guarded("measure", [&] { window = Show(source); });
                FrameLoop::Current().RunFrame(kLongFrame);
            }));
        }
        if (window) Guarded("measure", [&] { window->HandleClose(); });
        return Dearest(costs);
    }

    // Measures what every window costs on this screen with this driver: a fading dimming and one plain quad.
    static Cost BareFrame() {
        const Sprite& white = *Graphics::Current().Sprites().White();
        float opacity = 0.5f;
        const ListenerId panel = Graphics::Current().Drawing.Add([&](DrawList& list) {
            const Vector2 size = Graphics::Current().ScreenPixels();
            opacity += 0.01f;
            DrawStretched(list, {.Layer = 127}, {}, {0, 0, size.X, size.Y}, white, Color{0, 0, 0, opacity});
            DrawStretched(list, {.Layer = 127}, {}, {size.X / 4, size.Y / 4, size.X / 2, size.Y / 2}, white, Color{});
        });
        std::vector<Cost> costs;
        for (int i = 0; i < 20; ++i) costs.push_back(CostOf([] { FrameLoop::Current().RunFrame(kLongFrame); }));
        Graphics::Current().Drawing.Remove(panel);
        return Median(costs);
    }

    Ref<UiWindowBase> Show(const TemplateRef& source) {
        return _run.Get<IUiManager>().ShowInstanceAsync(WindowTypeOf(source)).Result();
    }

    // Measures the frame in which the level changes, and the two in which its views appear.
    Cost Travel(const std::string& levelId) {
        _run.Get<IMapLoadingQueueService>().Load(levelId).Forget();
        auto frame = [] { return CostOf([] { FrameLoop::Current().RunFrame(kLongFrame); }); };
        Cost cost;
        for (int frames = 0; _run.Get<MapController>().Level().Config.Id != levelId; cost = frame()) {
            if (++frames > 100) throw std::runtime_error("the travel to " + levelId + " doesn't arrive");
        }
        for (Cost next : {frame(), frame()}) cost = {cost.Wall + next.Wall, cost.Processor + next.Processor};
        FrameLoop::Current().RunFor(2, 0.5f);
        return cost;
    }

    GameRun _run;
    std::vector<TemplateRef> _windows;
};

}  // namespace

void MeasureSession(const std::filesystem::path& data, Vector2Int screen, int rounds, double bareMemory,
                    std::string_view figure) {
    SetUpHeap();  // like the game's main
    Session session(data, screen);
    if (figure.empty() || figure == "windows") session.MeasureWindows();
    if (figure != "windows") session.MeasureRounds(rounds, bareMemory, figure);
}
