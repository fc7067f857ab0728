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

// Decides which pictures are on the graphics card, and where. The pictures of a frame are loaded before it is drawn,
// and replace those that haven't been shown for the longest time. So the memory depends on the fullest screen and not
// on the amount of art. To make room, visible pictures are never loaded again, but moved closer together on the card.
// If that isn't enough, another page is added.
// Other pictures are loaded in advance, on another thread and only if there is room. The first picture of a group (a
// folder in maps/, events/ or windows/) loads the others of the group. A group that is no longer shown is freed. A
// picture whose name ends in a number loads the next one, into which it will merge.
class ArtPages {
public:
    // A place, in pixels of the finest level.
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
    // A group that wasn't shown for this many frames is freed.
    static constexpr int64_t kFramesUntilLeft = 600;

    explicit ArtPages(const SpriteLibrary& sprites, int pages = 4);

    // Loads all pictures whose name begins like this: "maps/ZooLevel/".
    void FetchAhead(std::string_view folder);
    void Free(std::string_view folder);
    bool IsLoaded(std::string_view picture) const;
    bool IsFetching() const { return !_wanted.empty() || _fetched.valid(); }

    // Reads the pictures of the first frame while the card isn't ready.
    void ReadAhead(std::span<const Quad> frame, int firstLevel);

    // ---- for the renderer
    // The card is empty, and takes the levels from this one on.
    void Reset(int firstLevel);
    // Finds places for all pictures of the frame, with more pages if necessary.
    void Place(std::span<const Quad> frame);
    int PageCount() const { return static_cast<int>(_pages.size()); }
    // The pictures that must be moved on the card for that, in this order, before anything is sent.
    std::span<const Move> Moves() const { return _moves; }
    // Passes on the pixels of the new pictures, and of some that were loaded in advance.
    void Send(FunctionRef<void(const Upload&)> upload);
    // Converts the corners of a quad from positions on its sheet to positions on the page, and adds the level times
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
    std::vector<Picture> _pictures;  // in the order of the library's sheets
    std::vector<Group> _groups;
    std::vector<PageRoom> _pages;
    int _firstLevel = 0;
    int64_t _frame = 0;
    std::vector<size_t> _due;     // in this frame
    std::vector<Move> _moves;     // likewise
    std::vector<size_t> _wanted;  // to be loaded in advance; the last one comes first
    std::future<std::vector<Fetched>> _fetched;
    std::vector<Fetched> _readAhead;
};

}  // namespace engine
