#pragma once

#include <future>
#include <span>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/render/page_room.h"
#include "engine/render/quad.h"

namespace engine {

class SpriteLibrary;

inline constexpr int kLevelStep = 4096;

// Which pictures lie on the graphics card, and where. What a frame shows is loaded before that frame is drawn, in the
// place of what hasn't been shown for longest; so memory follows the fullest screen, not the amount of art. What is
// shown is never loaded again to make room: it moves together on the card, and if that isn't enough, there is one more
// page.
//
// The rest is foresight, on another thread and only where there is room. The first picture of a group (a folder in
// maps/, events/ or windows/) fetches the others, and a group that is no longer shown is freed. A picture that ends in
// a number fetches the next one: what it will merge into.
class ArtPages {
public:
    // All in pixels of the finest level.
    struct Spot {
        int Page = -1;  // none
        Vector2Int Corner;
        bool operator==(const Spot&) const = default;
    };
    struct Upload {
        Spot Where;
        Vector2Int Size;
        const uint8_t* Levels;
    };
    struct Move {
        Spot From, To;
        Vector2Int Size;
    };
    // So many frames unseen, and it counts as left.
    static constexpr int64_t kFramesUntilLeft = 600;

    explicit ArtPages(const SpriteLibrary& sprites, int pages = 4);

    // Everything whose name begins so: "maps/ZooLevel/".
    void FetchAhead(std::string_view folder);
    void Free(std::string_view folder);
    bool IsLoaded(std::string_view picture) const;
    bool IsFetching() const { return !_wanted.empty() || _fetched.valid(); }

    // Reads what the first frame will show while the card isn't ready.
    void ReadAhead(std::span<const Quad> frame, int firstLevel);

    // ---- for the renderer
    // The card is empty, and takes the levels from this one on.
    void Reset(int firstLevel);
    // Finds places for all that the frame shows, on more pages if need be.
    void Place(std::span<const Quad> frame);
    int PageCount() const { return static_cast<int>(_pages.size()); }
    // What has to move on the card for that, one after the other, before anything is sent.
    std::span<const Move> Moves() const { return _moves; }
    // Hands over the pixels of those, and of some that were fetched ahead.
    void Send(FunctionRef<void(const Upload&)> upload);
    // Turns the corners of a placed frame's quad from their sheet to the texture's page, and adds the level times
    // kLevelStep.
    void Locate(Quad& quad) const;

private:
    struct Picture {
        Spot Where;
        int64_t LastShown = -kFramesUntilLeft;
        int Group = -1;  // common
        bool IsWanted = false;
    };
    struct Group {
        std::string_view Folder;
        int64_t LastShown = 0;
        bool IsInUse = false;
    };
    struct Fetched {
        size_t Index;
        std::vector<uint8_t> Levels;
    };

    std::pair<size_t, size_t> IndicesIn(std::string_view folder) const;
    void NoteShown(size_t index);
    void Want(size_t index);
    Vector2Int SizeOf(size_t index) const;
    bool IsPlaced(size_t index) const { return _pictures[index].Where.Page >= 0; }
    bool TakeRoom(size_t index, int page);
    bool FindRoom(size_t index, int64_t shownBefore);
    void GiveRoomBack(size_t index);
    void SortByHeight(std::vector<size_t>& indices) const;
    bool PlaceDue();
    void CloseUp();
    void MoveIntoAGap(size_t index);
    void SendDue(FunctionRef<void(const Upload&)> upload);
    void SendOne(size_t index, const std::vector<uint8_t>& levels, FunctionRef<void(const Upload&)> upload) const;
    void TakeFetched(FunctionRef<void(const Upload&)> upload);
    void StartFetching();
    // On another thread.
    std::future<std::vector<Fetched>> Unpack(std::vector<Fetched> portion) const;

    const SpriteLibrary& _sprites;
    std::vector<Picture> _pictures;  // like the library's sheets
    std::vector<Group> _groups;
    std::vector<PageRoom> _pages;
    int _firstLevel = 0;
    int64_t _frame = 0;
    std::vector<size_t> _due;     // in this frame
    std::vector<Move> _moves;     // likewise
    std::vector<size_t> _wanted;  // ahead; the latest wish comes first, from the end
    std::future<std::vector<Fetched>> _fetched;
    std::vector<Fetched> _readAhead;
};

}  // namespace engine
