/*
 * Asks the system for figures about the machine, this process and the calling thread, through
 * POSIX calls, /proc, /sys and glibc. Sizes are rounded down to whole megabytes.
 */
#include "engine/device/hardware.h"

#include <sys/utsname.h>
#include <unistd.h>

#include <ctime>
#ifdef __GLIBC__
#include <malloc.h>
#endif

#include "engine/files/files.h"
#include "engine/strings/strings.h"

namespace engine {
namespace {

// Multiplies as long and narrows only after the shift: 1000 pages of 4096 bytes are 4096000 bytes,
// which gives 3.
int MegabytesOf(long pages) { return static_cast<int>(pages * sysconf(_SC_PAGESIZE) >> 20); }

}  // namespace

Hardware Hardware::OfThisDevice() {
    utsname system{};
    uname(&system);
    return {std::string(system.sysname) + " " + system.release, system.machine,
            static_cast<int>(sysconf(_SC_NPROCESSORS_ONLN)), MegabytesOf(sysconf(_SC_PHYS_PAGES))};
}

int ProcessorMegahertz() {
    std::string kilohertz = ReadSystemFile("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq");
    // "3600000" kilohertz gives 3600; text that isn't a number gives 0.
    return ParseNumber<int>(kilohertz.substr(0, kilohertz.find('\n'))).value_or(0) / 1000;
}

int UsedMegabytes() {
    std::vector<std::string> pages = Split(ReadSystemFile("/proc/self/statm"), ' ');
    // The second field counts the resident pages; the first is the whole address space.
    return pages.size() < 2 ? 0 : MegabytesOf(ParseNumber<long>(pages[1]).value_or(0));
}

int HeapMegabytes() {
#ifdef __GLIBC__
    // Large blocks are mapped outside the arena, so both are added.
    struct mallinfo2 heap = mallinfo2();
    return static_cast<int>((heap.arena + heap.hblkhd) >> 20);
#else
    return 0;
#endif
}

double ThreadSeconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

}  // namespace engine
