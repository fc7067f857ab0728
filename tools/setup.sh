# Shared by ./play, ./check and the tools' scripts: installs what is missing and builds. Source it.
set -euo pipefail

ROOT=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
PRESET=${PRESET:-release}
BUILD=$ROOT/build/$PRESET
# Several checkouts may build and test at once: above this load each runs one job at a time.
MAX_LOAD=$(($(nproc) * 2))

fail() {
    echo "error: $*" >&2
    exit 1
}

# --help shows what stands at the head of a script. ./play and tools/server leave that to their programs.
case "$(basename "$0") ${1:-}" in
"play --help" | "server --help") ;;
*" --help") sed -n '2,/^[^#]/s/^# \{0,1\}//p' "$0" && exit ;;
esac

# Installs those of these Debian packages that are missing.
install() {
    # Elsewhere than on Debian the build itself says what it lacks.
    command -v dpkg-query >/dev/null || return 0
    local missing as_root=()
    missing=$(printf '%s\n' "$@" | grep -vxFf <(dpkg-query -Wf '${db:Status-Status} ${Package}\n' | sed -n 's/^installed //p') | xargs) || true
    [ -n "$missing" ] || return 0

    echo "Installing: $missing"
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || fail "there is no sudo; as root, run: apt-get install $missing"
        as_root=(sudo)
    fi
    "${as_root[@]}" apt-get update -qq || fail "can't fetch the list of packages; check the network and try again"
    # shellcheck disable=SC2086
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null ||
        fail "can't install the packages; apt-get says why above"
}

# What a build needs. Whoever only plays sets GAME_ONLY, and gets no more than the game.
install_packages() {
    local lists=("$ROOT/tools/packages/game.txt") compiler=()
    [ -n "${GAME_ONLY:-}" ] || lists+=("$ROOT/tools/packages/rest.txt")
    case $PRESET in quick | files) compiler=(clang-19) ;; esac
    # shellcheck disable=SC2046
    install $(cat "${lists[@]}") "${compiler[@]}"
}

# Builds the named targets, or everything.
build() {
    install_packages
    if [ ! -f "$BUILD/build.ninja" ] || { [ -z "${GAME_ONLY:-}" ] && grep -q '^GAME_ONLY:BOOL=ON' "$BUILD/CMakeCache.txt"; }; then
        cmake -S "$ROOT" --preset "$PRESET" -DGAME_ONLY="${GAME_ONLY:-OFF}" --log-level=WARNING >/dev/null ||
            fail "can't set up the build; CMake says why above"
    fi
    ninja -C "$BUILD" -j "$(nproc)" -l "$MAX_LOAD" "$@" >&2 || fail "the build failed; the first error above says where"
}

# The target that a run with these arguments needs besides the game: only one with a server waits for gRPC's build.
server_target() {
    [[ " $* " != *" --server "* ]] || echo grpc_module
}
