#include "engine/files/files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <cstring>

namespace engine {
namespace {

class OpenFile {
public:
    OpenFile(const std::filesystem::path& file, int flags) : Handle(open(file.c_str(), flags | O_CLOEXEC, 0644)) {}
    ~OpenFile() {
        if (Handle >= 0) close(Handle);
    }
    OpenFile(const OpenFile&) = delete;

    const int Handle;
};

bool WriteAll(int handle, std::string_view content) {
    while (!content.empty()) {
        ssize_t written = write(handle, content.data(), content.size());
        if (written < 0 && errno != EINTR) return false;
        if (written > 0) content.remove_prefix(written);
    }
    return fdatasync(handle) == 0;
}

}  // namespace

// Errors are ignored, since some file systems can't flush folders.
void FlushFolderOf(const std::filesystem::path& file) {
    OpenFile folder(file.has_parent_path() ? file.parent_path() : ".", O_RDONLY | O_DIRECTORY);
    if (folder.Handle >= 0 && fsync(folder.Handle) != 0 && errno != EINVAL)
        throw FileError("flush the folder of", file, errno);
}

FileError::FileError(std::string_view action, const std::filesystem::path& file, int errorNumber)
    : std::runtime_error("can't " + std::string(action) + " " + file.string() + ": " + std::strerror(errorNumber)),
      File(file),
      _errorNumber(errorNumber) {}

bool FileError::IsDiskFull() const { return _errorNumber == ENOSPC || _errorNumber == EDQUOT || _errorNumber == EFBIG; }

std::optional<std::string> ReadFile(const std::filesystem::path& file) {
    OpenFile in(file, O_RDONLY);
    if (in.Handle < 0 && errno == ENOENT) return std::nullopt;
    if (in.Handle < 0) throw FileError("read", file, errno);
    std::string content;
    if (struct stat status{}; fstat(in.Handle, &status) == 0) content.reserve(status.st_size);
    char buffer[1 << 16];
    for (ssize_t count; (count = read(in.Handle, buffer, sizeof buffer)) != 0;) {
        if (count < 0 && errno != EINTR) throw FileError("read", file, errno);
        if (count > 0) content.append(buffer, count);
    }
    return content;
}

std::string ReadSystemFile(const std::filesystem::path& file) {
    try {
        return ReadFile(file).value_or("");
    } catch (const FileError&) {
        return {};
    }
}

void ReplaceFile(const std::filesystem::path& file, std::string_view content) {
    StageFile(file, content);
    CommitStagedFile(file);
}

std::filesystem::path StagedFileOf(const std::filesystem::path& file) { return file.string() + ".new"; }

void StageFile(const std::filesystem::path& file, std::string_view content) {
    std::filesystem::path staged = StagedFileOf(file);
    OpenFile out(staged, O_WRONLY | O_CREAT | O_TRUNC);
    if (out.Handle >= 0 && WriteAll(out.Handle, content)) return;
    FileError failure("write", file, errno);
    unlink(staged.c_str());
    throw failure;
}

void CommitStagedFile(const std::filesystem::path& file) {
    if (std::rename(StagedFileOf(file).c_str(), file.c_str()) != 0) throw FileError("replace", file, errno);
    FlushFolderOf(file);
}

void MakeFolder(const std::filesystem::path& folder) {
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    if (error) throw FileError("make the folder", folder, error.value());
}

void DeleteFile(const std::filesystem::path& file) {
    if (unlink(file.c_str()) == 0) return FlushFolderOf(file);
    if (errno != ENOENT) throw FileError("delete", file, errno);
}

}  // namespace engine
