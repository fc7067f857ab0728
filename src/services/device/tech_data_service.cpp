/*
 * Reports the hardware once, from the constructor, and afterwards the frame rate for each sending
 * period. The constructor also joins the update queue, which drives DoUpdate. EnterScene supplies
 * the screen's name and its starting time for these reports.
 */
#include "services/device/tech_data_service.h"

#include "engine/device/hardware.h"
#include "engine/loop/frame_loop.h"
#include "engine/render/texture_pages.h"
#include "engine/time/date_time.h"
#include "engine/time/time_span.h"
#include "framework/updates/update_service.h"
#include "services/analytics/dispatch/i_analytics_service.h"

namespace game {

using namespace engine;

namespace {

constexpr float kSendingPeriod = 5;

}  // namespace

TechDataService::TechDataService(IAnalyticsService& analytics, UpdateService& updates) : _analytics(analytics) {
    updates.AddToUpdateQueue(*this);
    const Hardware hardware = Hardware::OfThisDevice();
    // The renderer has no shaders or cube maps of its own, and doesn't know the size of the graphics memory.
    analytics.SendEvent("tech_data",
                        {{"shader_level", 0},
                         {"cpu_freq", ProcessorMegahertz()},
                         {"cpu_cores", hardware.Processors},
                         {"npot_support", "Full"},
                         {"little_endian", true},
                         {"max_texture", kPageSize},
                         {"max_cube", 0},
                         {"ram", hardware.MemoryMegabytes},
                         {"gpu_mem", 0}},
                        true);
}

void TechDataService::EnterScene(std::string scene) {
    _screen = std::move(scene);
    // SendPerformance subtracts this from the same unscaled clock, so both ends must keep using
    // it. Entering the same scene again restarts the time.
    _enteredAt = FrameLoop::Current().Clock().UnscaledTime;
}

void TechDataService::DoUpdate(float delta) {
    ++_frames;
    // The remainder is kept, so 5.01 seconds leave 0.01 for the next period. One long frame can
    // complete several periods: 12 seconds from zero run the loop twice and leave 2, and the
    // second report has a frame rate of 0 because the first used up the count.
    for (_seconds += delta; _seconds >= kSendingPeriod; _seconds -= kSendingPeriod) {
        SendPerformance();
        _frames = 0;
    }
}

void TechDataService::SendPerformance() {
    // Before the first EnterScene there is no name to report under. The caller still clears the
    // frame count.
    if (!_screen) return;
    const double seconds = FrameLoop::Current().Clock().UnscaledTime - _enteredAt;
    // The rate is an average over the period: 300 frames in 5 seconds give 60.
    _analytics.SendEvent("scene_performance",
                         {{"screen", *_screen},
                          {"frame_rate", static_cast<float>(_frames) / kSendingPeriod},
                          {"time_from_location_enter", seconds},
                          {"ticks_from_location_enter", static_cast<int64_t>(seconds * TimeSpan::kTicksPerSecond)}},
                         true);
}

}  // namespace game
