/*
 * Measures the UI: a whole frame of the gallery, its layout alone, a ray through it, and the
 * layout of a thousand labels. Each benchmark creates a GalleryRun first, since its engine has to
 * exist before the gallery is shown or a template is copied.
 */
#include "allocations.h"
#include "engine/gallery/gallery.h"
#include "engine/graphics/graphics.h"
#include "engine/render/draw_list.h"
#include "engine/ui/canvas.h"
#include "engine/ui/ui.h"
#include "engine/ui/widgets/label.h"
#include "support/temporary_folder.h"

using namespace engine;

namespace {

struct GalleryRun {
    TemporaryFolder Data;
    Engine Run{{.DataFolder = Data.Path(), .ExtraContent = {kGalleryContent}, .ScreenSize = {1080, 1920}}};
    // Kept between the frames, so that its memory is reused and only a frame with more quads than
    // before allocates here.
    std::vector<Quad> Sorted;

    // Our whole work for a frame, up to the quads that the driver gets.
    void RunFrame() {
        Run.Loop().RunFrame(0);
        DrawList& list = Graphics::Current().Collect();
        Sorted.resize(list.QuadCount());
        list.WriteSorted(Sorted.data());
    }
};

void FrameOfTheGallery(benchmark::State& state) {
    GalleryRun gallery;
    ShowGallery();
    // The frames before the count let the gallery settle and fill Sorted, whose size is reported
    // below.
    for (int i = 0; i < 3; ++i) gallery.RunFrame();
    state.counters["quads"] = static_cast<double>(gallery.Sorted.size());
    CountedAllocations allocations(state);
    for (auto _ : state) gallery.RunFrame();
}
BENCHMARK(FrameOfTheGallery)->Unit(benchmark::kMicrosecond);

void LayoutOfTheWholeGallery(benchmark::State& state) {
    GalleryRun gallery;
    Object& panel = *ShowGallery().FindBelow("Panel");
    CountedAllocations allocations(state);
    for (auto _ : state) {
        // A panel without a change might have nothing to lay out, so it is touched in each round.
        panel.MoveToLast();
        LayOutNow(panel);
    }
}
BENCHMARK(LayoutOfTheWholeGallery)->Unit(benchmark::kMicrosecond);

void RayThroughTheGallery(benchmark::State& state) {
    GalleryRun gallery;
    ShowGallery();
    // Lives outside the loop, so that later rounds can reuse its memory.
    std::vector<RaycastHit> hits;
    CountedAllocations allocations(state);
    for (auto _ : state) Ui::Current().Raycast({300, 900}, hits);
}
BENCHMARK(RayThroughTheGallery)->Unit(benchmark::kMicrosecond);

// The layout of every label is calculated again.
void TextLayoutOfAThousandLabels(benchmark::State& state) {
    const std::string texts[] = {"Merge <color=berry>three</color> berries to get a bigger one", "Собери пять цветов"};
    GalleryRun gallery;
    Object& column = Template("labels", R"(<Object> <Canvas/> <Column Padding="300 0"/> </Object>)").Copy();
    // The labels belong to the column. These are only references, so that the loop needn't search
    // for them.
    std::vector<Ref<Label>> labels;
    for (int i = 0; i < 1000; ++i) labels.emplace_back(column.AddChild("Label").Add<Label>());
    size_t turn = 0;
    CountedAllocations allocations(state);
    for (auto _ : state) {
        ++turn;
        // The turn shifts the choice by one, so that each label gets the other text in each round:
        // label 0 takes texts[1] in the first and texts[0] in the second. Setting the same text
        // again might leave nothing to calculate.
        for (size_t i = 0; i < labels.size(); ++i) labels[i]->Text = texts[(i + turn) % 2];
        LayOutNow(column);
    }
}
BENCHMARK(TextLayoutOfAThousandLabels)->Unit(benchmark::kMillisecond);

}  // namespace
