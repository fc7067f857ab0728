/*
 * Tells the date, the time since the device started and whether the date comes from the network.
 * While a SetClock exists, it answers all three instead of the system, and its methods move the
 * date and the uptime together or apart.
 */
#include "engine/time/world_clock.h"

#include <sys/timex.h>

#include <charconv>
#include <ctime>
#include <stdexcept>

#include "engine/files/files.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

SetClock* setClock = nullptr;

// Not std::chrono, whose clock counts nanoseconds and so ends in the year 2262.
TimeSpan Read(clockid_t clock) {
    timespec time{};
    clock_gettime(clock, &time);
    return TimeSpan{time.tv_sec * TimeSpan::kTicksPerSecond} + TimeSpan{time.tv_nsec / 100};
}

int64_t ReadStartId() {
    // Not on virtual machines: their uptime doesn't include the time for which the host sleeps.
    const std::string processors = ReadSystemFile("/proc/cpuinfo");
    if (processors.empty() || Contains(processors, " hypervisor")) return 0;
    constexpr size_t kDigits = 8;
    const std::string text = ReadSystemFile("/proc/sys/kernel/random/boot_id");
    int64_t id = 0;
    // The first eight hexadecimal digits, so at most 2^32 - 1. A shorter text leaves 0.
    if (text.size() >= kDigits) std::from_chars(text.data(), text.data() + kDigits, id, 16);
    return id;
}

}  // namespace

DateTime UtcNow() { return setClock ? setClock->_now : DateTime::FromUnixSeconds(0) + Read(CLOCK_REALTIME); }

DeviceUptime UptimeNow() {
    if (setClock) return setClock->_uptime;
    static const int64_t startId = ReadStartId();
    // Unlike CLOCK_MONOTONIC, this clock also counts while the device sleeps.
    return {startId, Read(CLOCK_BOOTTIME)};
}

bool IsDateFromNetwork() {
    if (setClock) return setClock->_isFromNetwork;
    // With its modes at 0, adjtimex changes nothing and only reports the state.
    timex kernel{};
    return adjtimex(&kernel) >= 0 && (kernel.status & STA_UNSYNC) == 0;
}

SetClock::SetClock(DateTime utc) : _now(utc.WithKind(DateTimeKind::Utc)) {
    // After a throw here the destructor doesn't run, so the first clock stays set.
    if (setClock) throw std::logic_error("the world's clock is set already");
    setClock = this;
    _uptime.StartId = _now.Ticks();
}

SetClock::~SetClock() { setClock = nullptr; }

void SetClock::Move(TimeSpan span) {
    // Without this, an empty span would still clear _isFromNetwork.
    if (span == TimeSpan()) return;
    _now += span;
    // The id follows the date, so this looks like another start of the device. SetAhead keeps the
    // id and the uptime, and RunOn adds to the uptime.
    _uptime.StartId = _now.Ticks();
    _isFromNetwork = false;
}

void SetClock::SetAhead(TimeSpan span, DateSource source) {
    _now += span;
    _isFromNetwork = source == DateSource::Network;
}

void SetClock::RunOn(TimeSpan span) {
    _now += span;
    _uptime.Length += span;
}

void SetClock::PassFrame(float seconds) {
    if (setClock) setClock->RunOn(TimeSpan::FromSeconds(seconds));
}

}  // namespace engine
