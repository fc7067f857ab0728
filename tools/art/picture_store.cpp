#include "picture_store.h"

#include <zstd.h>

#include <cstring>
#include <fstream>
#include <iterator>
#include <stdexcept>
#include <unordered_set>

namespace fs = std::filesystem;

namespace {

// The numbers of a picture as they stand before its pixels in a stored file.
struct Header {
    int Numbers[6];
    float Floats[7];
    decltype(Picture::EmptyCorners) EmptyCorners;
};

Header ToHeader(const Picture& p) {
    return {{p.FullWidth, p.FullHeight, p.Left, p.Top, p.Width, p.Height},
            {p.PivotX, p.PivotY, p.PixelsPerUnit, p.Border[0], p.Border[1], p.Border[2], p.Border[3]},
            p.EmptyCorners};
}

Picture FromHeader(const Header& h) {
    const auto& [n, f, corners] = h;
    return {n[0], n[1], n[2], n[3], n[4], n[5], f[0], f[1], f[2], {f[3], f[4], f[5], f[6]}, corners, {}};
}

fs::path HeaderFile(const fs::path& file) { return fs::path(file).replace_extension(".head"); }

}  // namespace

std::string ReadWholeFile(const fs::path& file) {
    std::ifstream in(file, std::ios::binary);
    if (!in) throw std::runtime_error("can't read " + file.string());
    return {std::istreambuf_iterator<char>(in), {}};
}

void WriteCompressed(const fs::path& file, const void* data, size_t size) {
    std::vector<char> packed(ZSTD_compressBound(size));
    packed.resize(ZSTD_compress(packed.data(), packed.size(), data, size, 1));
    fs::path fresh = file.string() + ".new";
    if (!std::ofstream(fresh, std::ios::binary)
             .write(packed.data(), static_cast<std::streamsize>(packed.size()))
             .flush())
        throw std::runtime_error("can't write " + fresh.string());
    fs::rename(fresh, file);
}

PictureStore::PictureStore(fs::path folder) : _folder(std::move(folder)) { fs::create_directories(_folder); }

Picture PictureStore::Prepare(const std::string& key, const std::string& svg, const std::string& folder) const {
    Header header;
    if (std::ifstream in(HeaderFile(File(key)), std::ios::binary);
        in.read(reinterpret_cast<char*>(&header), sizeof header))
        return FromHeader(header);
    Picture picture = DrawPicture(svg, folder);
    WriteCompressed(File(key), picture.Pixels.data(), picture.Pixels.size());
    // Written last: a header vouches for its pixels.
    header = ToHeader(picture);
    std::ofstream(HeaderFile(File(key)), std::ios::binary).write(reinterpret_cast<char*>(&header), sizeof header);
    picture.Pixels = {};
    return picture;
}

Picture PictureStore::Load(const std::string& key) const {
    Header header;
    std::string head = ReadWholeFile(HeaderFile(File(key)));
    std::memcpy(&header, head.data(), sizeof header);
    Picture picture = FromHeader(header);
    picture.Pixels.resize(size_t(picture.Width) * picture.Height * 4);
    std::string packed = ReadWholeFile(File(key));
    if (ZSTD_decompress(picture.Pixels.data(), picture.Pixels.size(), packed.data(), packed.size()) !=
        picture.Pixels.size())
        throw std::runtime_error("the stored picture " + File(key).string() + " is damaged; remove its folder");
    return picture;
}

void PictureStore::KeepOnly(const std::vector<std::string>& keys) const {
    std::unordered_set<std::string> kept(keys.begin(), keys.end());
    for (const auto& entry : fs::directory_iterator(_folder))
        if (!kept.contains(entry.path().stem().string())) fs::remove(entry.path());
}
