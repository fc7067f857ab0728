#pragma once

#include <string>

namespace engine {

// What the game runs on, for reports.
struct Hardware {
    std::string System;  // "Linux 6.1.0"
    std::string Model;   // "x86_64"
    int Processors = 0;
    int MemoryMegabytes = 0;

    static Hardware OfThisDevice();
};

// The most that the first processor can do; 0 where the system doesn't tell.
int ProcessorMegahertz();
// What this process holds of the memory now.
int UsedMegabytes();
// What its heap has reserved; 0 where the system doesn't tell.
int HeapMegabytes();
// The processor time that the calling thread has used so far.
double ThreadSeconds();

}  // namespace engine
