#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

class DovoredoVaruProcessor;

// Tokens for the sweet machine, and what its next spins show.
class DovoredoVaruCheats final : public CheatSet {
public:
    static void Describe(CheatPage<DovoredoVaruCheats>& page);

    void AddDovoredoVaruTickets(int count);
    void RemoveTickets(int amount);
    void RemoveAllTickets();
    void AddDovoredoVaruFreespins(int count);
    void AddDovoredoVaruLogs(int count);
    void SetRecord(int currentRecord, int previousRecord);
    void SetAsNextResult(const std::string& resultIds);
    void SetSpinSpeedScale(float speedScale);

private:
    static DovoredoVaruProcessor& ActiveProcessor();
};

}  // namespace game
