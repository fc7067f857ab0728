/*
 * Keeps a record for each sheet of the library and assigns the sheets room on pages. For each
 * frame, Place notes what is shown and finds room, Send passes on pixels, and Locate rewrites
 * quads with the places found. Pixels take one of two ways: pictures in _due are unpacked and sent
 * within the frame, while those in _wanted are unpacked on another thread, one portion at a time
 * through _fetched, and get room only when they arrive. A sheet's index in the library is also its
 * index in _pictures; in a quad it is offset by kRunningPages.
 */
#include "engine/render/art_pages.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/render/art_file.h"
#include "engine/render/shown_level.h"
#include "engine/render/sprite_library.h"

namespace engine {
namespace {

// Pictures that are loaded in advance are sent to the card in portions that don't delay any frame.
constexpr int kPixelsInAPortion = 512 * 1024;
// For pictures that a frame needs at once: one thread for this many bytes. All unpacked pictures use memory at the same
// time, so a small screen uses only one thread.
constexpr size_t kBytesForAThread = 5 * 1024 * 1024;
// Includes the calling thread, so at most three others are started.
constexpr size_t kMostThreads = 4;

// "events/park/" for "events/park/ui/liana_wide"; empty for common art.
std::string_view GroupFolderOf(std::string_view name) {
    if (!name.starts_with("maps/") && !name.starts_with("events/") && !name.starts_with("windows/")) return {};
    // The inner search finds the first slash, the outer one the second. With only one slash, npos
    // + 1 is 0, so the name counts as common art.
    return name.substr(0, name.find('/', name.find('/') + 1) + 1);
}

std::string_view WithoutNumber(std::string_view name) {
    return name.substr(0, name.find_last_not_of("0123456789") + 1);
}

std::vector<uint8_t> LevelsOf(const SpriteLibrary& sprites, size_t index, int firstLevel) {
    const SpriteLibrary::ArtSheet& sheet = sprites.Sheets()[index];
    try {
        return ReadSheet(sprites.Folder() / sheet.File, sheet.Size, firstLevel);
    } catch (const std::exception& error) {
        LogError("The picture \"" + std::string(sheet.Name) + "\" stays empty: " + error.what());
        // Zeros are transparent pixels. Each level takes a quarter of the bytes of the one before,
        // so all levels together stay below 4/3 of the first, and twice its size is enough for
        // whoever reads them.
        return std::vector<uint8_t>(2 * SheetBytes(sheet.Size, firstLevel));
    }
}

}  // namespace

// A sheet's folder is compared only with the last group, so the sheets of a folder must be
// neighbours in the library.
ArtPages::ArtPages(const SpriteLibrary& sprites, int pages) : _sprites(sprites), _pages(pages) {
    for (const SpriteLibrary::ArtSheet& sheet : sprites.Sheets()) {
        std::string_view folder = GroupFolderOf(sheet.Name);
        if (!folder.empty() && (_groups.empty() || _groups.back().Folder != folder)) _groups.push_back({folder});
        _pictures.push_back({.Group = folder.empty() ? -1 : static_cast<int>(_groups.size()) - 1});
    }
}

// Returns a half-open range. The binary search compares only the beginnings of the names, which
// works because the sheets are expected in the order of their names.
std::pair<size_t, size_t> ArtPages::IndicesIn(std::string_view folder) const {
    const auto& sheets = _sprites.Sheets();
    auto found = std::ranges::equal_range(sheets, folder, {},
                                          [&](const auto& sheet) { return sheet.Name.substr(0, folder.size()); });
    return {found.begin() - sheets.begin(), found.end() - sheets.begin()};
}

void ArtPages::FetchAhead(std::string_view folder) {
    // Goes backwards because StartFetching takes from the end of _wanted: the first sheet of the
    // folder is then loaded first.
    for (auto [first, end] = IndicesIn(folder); end > first;) Want(--end);
}

void ArtPages::Want(size_t index) {
    Picture& picture = _pictures[index];
    // The flag stays set while the picture is being unpacked, so asking again doesn't queue it
    // twice.
    if (!IsPlaced(index) && !std::exchange(picture.IsWanted, true)) _wanted.push_back(index);
}

void ArtPages::Free(std::string_view folder) {
    for (auto [index, end] = IndicesIn(folder); index < end; ++index) {
        Picture& picture = _pictures[index];
        // Also cancels a picture that is just being unpacked: TakeFetched drops those whose flag
        // is no longer set.
        picture.IsWanted = false;
        if (IsPlaced(index)) GiveRoomBack(index);
    }
    std::erase_if(_wanted, [this](size_t index) { return !_pictures[index].IsWanted; });
}

bool ArtPages::IsLoaded(std::string_view picture) const {
    const Sprite* sprite = _sprites.TryFind(picture);
    return sprite && (sprite->Sheet < kRunningPages || IsPlaced(sprite->Sheet - kRunningPages));
}

// ---- places

void ArtPages::Reset(int firstLevel) {
    // Waits for the running portion and queues its pictures again, since its pixels may start at
    // another level. Their flags are still set, except for those freed in the meantime, which
    // StartFetching skips.
    if (_fetched.valid()) {
        for (const Fetched& fetched : _fetched.get()) _wanted.push_back(fetched.Index);
    }
    if (std::exchange(_firstLevel, firstLevel) != firstLevel) _readAhead.clear();
    std::ranges::fill(_pages, PageRoom());
    for (Picture& picture : _pictures) picture.Where = {};
}

void ArtPages::Place(std::span<const Quad> frame) {
    ++_frame;
    _due.clear();
    _moves.clear();
    for (const Quad& quad : frame) {
        if (quad[0].Sheet < kRunningPages) continue;
        size_t index = quad[0].Sheet - kRunningPages;
        if (_pictures[index].LastShown != _frame) NoteShown(index);
    }
    // Groups are freed before the search for room, so that this frame can already use their
    // places. A group with a picture in the frame has just been noted and stays.
    for (Group& group : _groups) {
        if (!group.IsInUse || _frame - group.LastShown < kFramesUntilLeft) continue;
        group.IsInUse = false;
        Free(group.Folder);
    }
    SortByHeight(_due);
    // When the first attempt fails, FindRoom has already removed everything that this frame
    // doesn't show. For the loop to end, each picture must fit on an empty page.
    if (!PlaceDue()) CloseUp();
    while (!PlaceDue()) _pages.emplace_back();
}

Vector2Int ArtPages::SizeOf(size_t index) const { return _sprites.Sheets()[index].Size; }

// The tallest come first, since they then fit most closely.
void ArtPages::SortByHeight(std::vector<size_t>& indices) const {
    std::ranges::sort(indices, std::greater(), [this](size_t index) { return SizeOf(index).Y; });
}

bool ArtPages::PlaceDue() {
    // Stops at the first picture without room. It can be called again, as it passes over those
    // already placed.
    return std::ranges::all_of(_due, [this](size_t index) { return IsPlaced(index) || FindRoom(index, _frame); });
}

void ArtPages::NoteShown(size_t index) {
    Picture& picture = _pictures[index];
    // Must run once per picture and frame. On a second call LastShown would already be _frame, and
    // the picture would seem to have appeared anew.
    const bool hasAppeared = std::exchange(picture.LastShown, _frame) != _frame - 1;
    if (!IsPlaced(index)) _due.push_back(index);
    if (picture.Group >= 0) {
        Group& group = _groups[picture.Group];
        group.LastShown = _frame;
        // Queues this picture too if it isn't placed yet; StartFetching drops it once it has a
        // place.
        if (!std::exchange(group.IsInUse, true)) FetchAhead(group.Folder);
    }
    const auto& sheets = _sprites.Sheets();
    // "leaf_1" and "leaf_2" both shorten to "leaf_", so the second is queued when the first
    // appears, but not again in each frame that follows.
    if (hasAppeared && index + 1 < sheets.size() &&
        WithoutNumber(sheets[index].Name) == WithoutNumber(sheets[index + 1].Name))
        Want(index + 1);
}

bool ArtPages::TakeRoom(size_t index, int page) {
    std::optional<Vector2Int> corner = _pages[page].Take(SizeOf(index));
    if (corner) _pictures[index].Where = {page, *corner};
    return corner.has_value();
}

void ArtPages::GiveRoomBack(size_t index) {
    // Needs a placed picture, since the page is used as an index. Resetting the place makes
    // IsPlaced false.
    const Spot left = std::exchange(_pictures[index].Where, {});
    _pages[left.Page].GiveBack(left.Corner, SizeOf(index));
}

// Finds a place for the picture. If necessary, removes pictures that were last shown before the given frame, the oldest
// first.
bool ArtPages::FindRoom(size_t index, int64_t shownBefore) {
    for (int page = 0; page < PageCount(); ++page) {
        if (TakeRoom(index, page)) return true;
    }
    std::vector<size_t> idle;
    for (size_t other = 0; other < _pictures.size(); ++other) {
        if (IsPlaced(other) && _pictures[other].LastShown < shownBefore) idle.push_back(other);
    }
    std::ranges::stable_sort(idle, {}, [this](size_t other) { return _pictures[other].LastShown; });
    for (size_t other : idle) {
        // Has to be read before the room is given back, which resets it. Only this page is tried
        // again, because the others have refused the picture and haven't changed since. Pictures
        // removed in vain stay removed.
        const int page = _pictures[other].Where.Page;
        GiveRoomBack(other);
        if (TakeRoom(index, page)) return true;
    }
    return false;
}

// Called when only the frame's own pictures are left, without a gap that is large enough. Moves them closer together,
// page after page, starting with the emptiest.
void ArtPages::CloseUp() {
    struct Page {
        int64_t Taken = 0;
        std::vector<size_t> Pictures;
    };
    // The lists are made before the first move, so a picture that lands on a later page isn't
    // moved a second time.
    std::vector<Page> pages(PageCount());
    for (size_t index = 0; index < _pictures.size(); ++index) {
        if (!IsPlaced(index)) continue;
        Page& page = pages[_pictures[index].Where.Page];
        page.Taken += int64_t{SizeOf(index).X} * SizeOf(index).Y;
        page.Pictures.push_back(index);
    }
    std::ranges::sort(pages, {}, &Page::Taken);
    for (Page& page : pages) {
        SortByHeight(page.Pictures);
        for (size_t index : page.Pictures) MoveIntoAGap(index);
        if (PlaceDue()) return;
    }
}

// Moves the picture to another page, or further up on its own, where at least its old place is free.
void ArtPages::MoveIntoAGap(size_t index) {
    const Spot from = _pictures[index].Where;
    GiveRoomBack(index);
    // With four pages and a picture on page 2, the order is 3, 0, 1, 2: its own page comes last.
    for (int page = from.Page + 1; !TakeRoom(index, page % PageCount());) ++page;
    const Spot to = _pictures[index].Where;
    // Pictures in _due have no pixels on the card yet, so they need no move; they are sent to
    // their final place.
    if (to != from && !std::ranges::count(_due, index)) _moves.push_back({from, to, SizeOf(index)});
}

void ArtPages::Locate(Quad& quad) const {
    if (quad[0].Sheet < kRunningPages) return;
    const Spot where = _pictures[quad[0].Sheet - kRunningPages].Where;
    // Computed before the loop changes the corners. The card's level 0 is _firstLevel, hence the
    // subtraction; finer levels than that aren't there, hence the limit. Page 3 at level 2 gives
    // kRunningPages + 3 + 2 * 4096. Afterwards Sheet no longer holds an index, so a quad may be
    // converted only once.
    const int level = std::max(0, ShownLevel(quad) - _firstLevel);
    for (Vertex& corner : quad) {
        corner.U = static_cast<uint16_t>(corner.U + where.Corner.X * static_cast<int>(kTexelSteps));
        corner.V = static_cast<uint16_t>(corner.V + where.Corner.Y * static_cast<int>(kTexelSteps));
        corner.Sheet = static_cast<uint16_t>(kRunningPages + where.Page + level * kLevelStep);
    }
}

// ---- pixels

void ArtPages::ReadAhead(std::span<const Quad> frame, int firstLevel) {
    _firstLevel = firstLevel;
    std::vector<bool> isRead(_pictures.size());
    for (const Quad& quad : frame) {
        if (quad[0].Sheet < kRunningPages || isRead[quad[0].Sheet - kRunningPages]) continue;
        const size_t index = quad[0].Sheet - kRunningPages;
        isRead[index] = true;
        _readAhead.push_back({index, LevelsOf(_sprites, index, firstLevel)});
    }
}

void ArtPages::Send(FunctionRef<void(const Upload&)> upload) {
    // Loading for this frame was enough work.
    if (!_due.empty()) return SendDue(upload);
    // Waiting for zero seconds only asks for the state and doesn't hold up the frame. TakeFetched
    // leaves the future invalid, so the next portion can start in the same call.
    if (_fetched.valid() && _fetched.wait_for(std::chrono::seconds(0)) == std::future_status::ready)
        TakeFetched(upload);
    if (!_fetched.valid() && !_wanted.empty()) StartFetching();
}

void ArtPages::SendDue(FunctionRef<void(const Upload&)> upload) {
    // Empties _readAhead in any case; what isn't due now is dropped.
    for (const auto& [index, levels] : std::exchange(_readAhead, {})) {
        if (std::erase(_due, index) > 0) SendOne(index, levels, upload);
    }
    size_t bytes = 0;
    for (size_t index : _due) bytes += SheetBytes(SizeOf(index), _firstLevel);
    // The largest pictures come first, so that taking turns gives each thread about the same amount.
    std::vector<std::vector<Fetched>> shares(std::min(bytes / kBytesForAThread + 1, kMostThreads));
    for (size_t i = 0; i < _due.size(); ++i) shares[i % shares.size()].push_back({_due[i], {}});
    std::vector<std::future<std::vector<Fetched>>> others;
    for (size_t i = 1; i < shares.size(); ++i) others.push_back(Unpack(std::move(shares[i])));
    // The other threads are already running while this one works on its own share. Only this
    // thread calls `upload`.
    for (const Fetched& own : shares[0]) SendOne(own.Index, LevelsOf(_sprites, own.Index, _firstLevel), upload);
    for (auto& other : others) {
        for (const auto& [index, levels] : other.get()) SendOne(index, levels, upload);
    }
}

void ArtPages::SendOne(size_t index, const std::vector<uint8_t>& levels,
                       FunctionRef<void(const Upload&)> upload) const {
    // The pointer leads into the caller's vector, which may be a temporary, so `upload` must be
    // done with the pixels when it returns.
    upload({_pictures[index].Where, SizeOf(index), levels.data()});
}

void ArtPages::TakeFetched(FunctionRef<void(const Upload&)> upload) {
    for (const auto& [index, levels] : _fetched.get()) {
        Picture& picture = _pictures[index];
        // Clears the flag first, so that a picture without room can be queued again later. Skips
        // what was freed meanwhile or was placed because a frame needed it.
        if (!std::exchange(picture.IsWanted, false) || IsPlaced(index)) continue;
        // At frame 10000 only pictures last shown before 9400 may be removed, while one placed
        // here counts as shown at 9700 or later.
        if (!FindRoom(index, _frame - kFramesUntilLeft)) continue;
        // So it is removed before anything that was shown recently, but not for the next picture that is loaded in
        // advance.
        picture.LastShown = std::max(picture.LastShown, _frame - kFramesUntilLeft / 2);
        SendOne(index, levels, upload);
    }
}

void ArtPages::StartFetching() {
    std::vector<Fetched> portion;
    // The limit is checked before a picture is added, so the last one may exceed it. The entry is
    // also popped after `continue`.
    for (int pixels = 0; pixels < kPixelsInAPortion && !_wanted.empty(); _wanted.pop_back()) {
        const size_t index = _wanted.back();
        if (IsPlaced(index)) _pictures[index].IsWanted = false;
        if (!_pictures[index].IsWanted) continue;
        portion.push_back({index, {}});
        pixels += SizeOf(index).X * SizeOf(index).Y;
    }
    if (!portion.empty()) _fetched = Unpack(std::move(portion));
}

std::future<std::vector<ArtPages::Fetched>> ArtPages::Unpack(std::vector<Fetched> portion) const {
    // Captures no `this`, so the thread doesn't touch the members that change meanwhile. The
    // library must outlive it.
    auto unpack = [&sprites = _sprites, level = _firstLevel, portion = std::move(portion)]() mutable {
        for (Fetched& fetched : portion) fetched.Levels = LevelsOf(sprites, fetched.Index, level);
        return std::move(portion);
    };
    // Without the explicit policy the work could be deferred; Send would then never see it as
    // ready.
    return std::async(std::launch::async, std::move(unpack));
}

}  // namespace engine
