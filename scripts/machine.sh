# Brings what the game needs on this machine. Sourced by ./play and ./test, which stand in the project's folder.

say() { printf '%s\n' "$*" >&2; }

# Installs Debian packages, or says what is missing where that can't be done.
bring() {
    local why=$1; shift
    if ! command -v apt-get >/dev/null; then
        say "Missing: $why. Please install what your system calls: $*"
        return 1
    fi
    local root=()
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || { say "Missing: $why. Please run as root: apt-get install $*"; return 1; }
        root=(sudo)
    fi
    say "Installing $why: $* ..."
    if ! { "${root[@]}" apt-get update -qq && DEBIAN_FRONTEND=noninteractive "${root[@]}" apt-get install -y -qq --no-install-recommends "$@"; } >/dev/null; then
        say "That did not work. Please install by hand: $*"
        return 1
    fi
}

has_library() { ldconfig -p 2>/dev/null | grep -q "$1"; }
has_font_for() { command -v fc-list >/dev/null && [ -n "$(fc-list ":lang=$1" file 2>/dev/null | head -n 1)" ]; }

bring_toolchain() {
    if ! command -v dotnet >/dev/null || ! dotnet --list-sdks | grep -q '^10\.'; then
        bring "the .NET 10 SDK" dotnet-sdk-10.0 || { say "The .NET 10 SDK is needed: https://dot.net"; exit 1; }
    fi
    export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
}

bring_drawing() {
    [ "$(uname -s)" = Linux ] || return 0
    { has_library 'libGL\.so\.1' && has_library 'libEGL\.so\.1' && ls /usr/lib/*/dri/*_dri.so >/dev/null 2>&1; } \
        || bring "a graphics driver" libgl1 libegl1 libgl1-mesa-dri || true
    command -v fc-list >/dev/null || bring "fontconfig" fontconfig || true
    has_font_for ja || bring "a font with Japanese letters" fonts-noto-cjk || true
    has_font_for ar || bring "a font with Arabic letters" fonts-noto-core || true
}
