#pragma once

#include <string>

namespace engine {

// The hardware and system, for reports.
struct Hardware {
    std::string System;  // "Linux 6.1.0"
    std::string Model;   // "x86_64"
    int Processors = 0;
    int MemoryMegabytes = 0;

    static Hardware OfThisDevice();
};

// The highest frequency of the first processor; 0 where the system doesn't tell.
int ProcessorMegahertz();
// The memory that this process uses now.
int UsedMegabytes();
// The memory that its heap has reserved; 0 where the system doesn't tell.
int HeapMegabytes();
// The processor time that the calling thread has used so far.
double ThreadSeconds();

}  // namespace engine
