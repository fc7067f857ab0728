/*
 * Builds a graph that tells which line of symbols a reel uses, given what the reels before it
 * show. ConstructGraph first makes two default chains, one for paid and one for free spins, then
 * hangs the lines with particular preconditions on them, and last checks that no path ends early.
 * GetResultConfig relies on that check when it walks the graph.
 */
#include "liveops/events/sweets/dovoredo_varu_graph.h"

#include <algorithm>
#include <stdexcept>

#include "engine/strings/format.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/need_config.h"
#include "save/constants.h"

namespace game {

using namespace engine;

namespace {

constexpr const char* kAny = Constants::kDovoredoVaruAnyRewardKeyword;

// A line whose precondition is empty or all ANY is no branch, and gets into the graph only if it
// is in lineIds.
bool HasPrecondition(const DovoredoVaruLineConfig& line) {
    return std::ranges::any_of(line.AutoPrecondition, [](const std::string& symbol) { return symbol != kAny; });
}

void Link(DovoredoVaruNode& from, const std::string& symbol, DovoredoVaruNode& to) {
    // One symbol can't lead to two lines, as the walk would have no way to choose.
    if (!from.NextNodes.emplace(symbol, &to).second)
        throw std::invalid_argument(
            Format("After {0}, '{1}' leads to {2} and to another line", from.Config->Id, symbol, to.Config->Id));
}

}  // namespace

DovoredoVaruNode* DovoredoVaruNode::GetNextNode(std::string_view symbol) const {
    // An exact match goes before ANY.
    auto next = NextNodes.find(symbol);
    if (next == NextNodes.end()) next = NextNodes.find(kAny);
    return next == NextNodes.end() ? nullptr : next->second;
}

DovoredoVaruGraph DovoredoVaruGraph::ConstructGraph(std::span<const std::string> lineIds,
                                                    const IConfigManager& configs) {
    DovoredoVaruGraph graph;
    for (const std::string& id : lineIds) {
        const auto& line = NeedConfig<DovoredoVaruLineConfig>(configs, id, "The machine");
        graph.Append(line.IsForFreeSpins ? graph._freeNodes : graph._defaultNodes, line);
    }
    if (graph._defaultNodes.empty() || graph._freeNodes.size() != graph._defaultNodes.size())
        throw std::invalid_argument("Each reel needs one line for paid spins and one for free ones");
    // Goes through all line configs, not just lineIds, once the chains that the branches start
    // from are complete.
    for (const DovoredoVaruLineConfig* line : configs.Get<DovoredoVaruLineConfig>()) {
        if (HasPrecondition(*line)) graph.AddPrecondition(*line);
    }
    graph.CheckReels(*graph._defaultNodes.front(), 0);
    graph.CheckReels(*graph._freeNodes.front(), 0);
    return graph;
}

DovoredoVaruNode& DovoredoVaruGraph::NewNode(const DovoredoVaruLineConfig& line) {
    if (line.RewardIds.empty() || line.RewardIds.size() != line.RewardWeights.size())
        throw std::invalid_argument(line.Id + " needs a weight for each of its symbols");
    // Each node has its own allocation, so the pointers in NextNodes and the chains hold while
    // _nodes grows.
    _nodes.push_back(std::make_unique<DovoredoVaruNode>(&line));
    return *_nodes.back();
}

void DovoredoVaruGraph::Append(Chain& chain, const DovoredoVaruLineConfig& line) {
    DovoredoVaruNode& node = NewNode(line);
    if (!chain.empty()) {
        if (line.AutoPrecondition.size() < chain.size())
            throw std::invalid_argument(line.Id + " doesn't say what leads to it from the reel before");
        // For the third line the chain has 2 nodes, so entry 1 is read: the symbol on the second
        // reel.
        Link(*chain.back(), line.AutoPrecondition[chain.size() - 1], node);
    }
    chain.push_back(&node);
}

void DovoredoVaruGraph::AddPrecondition(const DovoredoVaruLineConfig& line) {
    const Chain& chain = line.IsForFreeSpins ? _freeNodes : _defaultNodes;
    const std::vector<std::string>& symbols = line.AutoPrecondition;
    // The number of symbols is the index of the line's reel, so 3 reels allow at most 2.
    if (symbols.size() >= chain.size()) throw std::invalid_argument(line.Id + " comes after the last reel");
    DovoredoVaruNode* before = chain.front();
    // For {A, B} this follows A from the first line, and B then links to the new node on the third
    // reel.
    for (size_t i = 0; i + 1 < symbols.size(); ++i) {
        before = before->GetNextNode(symbols[i]);
        if (!before) throw std::invalid_argument(Format("No line before {0} follows '{1}'", line.Id, symbols[i]));
    }
    Link(*before, symbols.back(), NewNode(line));
    // Other symbols fall back to the default line of that reel. An ANY link already there is kept,
    // including one just made by Link.
    before->NextNodes.try_emplace(kAny, chain[symbols.size()]);
}

void DovoredoVaruGraph::CheckReels(const DovoredoVaruNode& node, int reel) const {
    if (reel + 1 == MaxDepth()) return;
    // With an ANY link on each node before the last reel, GetNextNode can't return null there.
    if (!node.NextNodes.contains(kAny)) throw std::invalid_argument("Nothing follows ANY symbol of " + node.Config->Id);
    for (const auto& [symbol, next] : node.NextNodes) CheckReels(*next, reel + 1);
}

// Takes fewer symbols than there are reels, since nothing follows the last one. With none it gives
// the first reel's line.
const DovoredoVaruLineConfig& DovoredoVaruGraph::GetResultConfig(Symbols symbolsSoFar, bool isFree) const {
    const DovoredoVaruNode* node = (isFree ? _freeNodes : _defaultNodes).front();
    for (const std::string& symbol : symbolsSoFar) node = node->GetNextNode(symbol);
    return *node->Config;
}

}  // namespace game
