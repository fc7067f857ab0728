#pragma once

#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace game {

class IConfigManager;
struct DovoredoVaruLineConfig;

// One reel. What it shows depends on the reels before it.
struct DovoredoVaruNode {
    const DovoredoVaruLineConfig* Config = nullptr;
    std::map<std::string, DovoredoVaruNode*, std::less<>> NextNodes;  // by the symbol shown here; "ANY" is the fallback

    // Null when the symbol leads nowhere.
    DovoredoVaruNode* GetNextNode(std::string_view symbol) const;
};

// Which symbols a reel can show, and how likely, depends on the reels before it.
class DovoredoVaruGraph {
public:
    using Symbols = std::span<const std::string>;

    // Throws when a spin with these lines could get stuck.
    static DovoredoVaruGraph ConstructGraph(std::span<const std::string> lineIds, const IConfigManager& configs);

    // The config of the reel that follows these symbols.
    const DovoredoVaruLineConfig& GetResultConfig(Symbols symbolsSoFar, bool isFree) const;
    // The number of reels.
    int MaxDepth() const { return static_cast<int>(_defaultNodes.size()); }

private:
    using Chain = std::vector<DovoredoVaruNode*>;

    DovoredoVaruNode& NewNode(const DovoredoVaruLineConfig& line);
    void Append(Chain& chain, const DovoredoVaruLineConfig& line);
    void AddPrecondition(const DovoredoVaruLineConfig& line);
    void CheckReels(const DovoredoVaruNode& node, int reel) const;

    std::vector<std::unique_ptr<DovoredoVaruNode>> _nodes;
    Chain _defaultNodes, _freeNodes;  // one node for each reel
};

}  // namespace game
