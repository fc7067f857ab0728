/*
 * Damages an answer by dice: To may drop, repeat or replace its messages, change its status and
 * delay it, and Change spoils the bytes of one message.
 */
#include "damage.h"

#include <thread>

void Damage::To(Answer& answer) {
    std::chrono::milliseconds wait;
    {
        std::lock_guard lock(_mutex);
        // Done first, so that the undamaged messages are remembered for later calls.
        _earlier.insert(_earlier.end(), answer.Messages.begin(), answer.Messages.end());
        wait = std::chrono::milliseconds(Below(4) == 0 ? Below(400) : 0);
        if (Below(12) == 0) answer.Messages.clear();
        if (Below(12) == 0) answer.Messages.insert(answer.Messages.end(), 2, _earlier[Below(_earlier.size())]);
        if (Below(12) == 0) answer.Status = Below(20);
        for (std::string& message : answer.Messages) {
            if (Below(4) == 0) message = _earlier[Below(_earlier.size())];
            for (unsigned changes = Below(5); changes > 0; --changes) Change(message);
        }
    }
    // Sleeps after the lock is released, so that other calls can overtake this one.
    std::this_thread::sleep_for(wait);
}

void Damage::Change(std::string& message) {
    if (message.empty()) return message.push_back(static_cast<char>(Below(256)));
    size_t at = Below(message.size());
    // Stays within the message and 32 bytes: at position 10 of 12, the length is 0 to 2.
    size_t length = Below(std::min<size_t>(message.size() - at, 32) + 1);
    switch (Below(6)) {
        case 0: message[at] = static_cast<char>(Below(256)); break;
        case 1: message[at] ^= static_cast<char>(1 << Below(8)); break;
        case 2: message.erase(at, length); break;
        case 3: message.insert(Below(message.size()), message.substr(at, length)); break;
        case 4: message.resize(at); break;
        // Read as a number, this is huge or negative.
        default: message.replace(at, length, std::string(9, '\xff') + '\x01');
    }
}
