# Brings what the game needs on this machine. Sourced by ./play and ./test, which stand in the project's folder.

say() { printf '%s\n' "$*" >&2; }

# Installs Debian packages, or says what is missing where that can't be done. Names may be patterns.
bring() {
    local why=$1 output; shift
    if ! command -v apt-get >/dev/null; then
        say "Missing: $why. Please install what your system calls: $*"
        return 1
    fi
    if ! may_install; then
        say "Missing: $why. Please run as root: apt-get install $*"
        return 1
    fi
    say "Installing $why: $* ..."
    refresh_packages
    if ! output=$(as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" 2>&1); then
        say "$output"
        say "That did not work. Please install by hand: $*"
        return 1
    fi
}

as_root() {
    if [ "$(id -u)" = 0 ]; then "$@"; else command -v sudo >/dev/null && sudo "$@"; fi
}

# Who has no right to is asked for his password once, not again for each thing.
may_install() {
    [ -n "${may:-}" ] || { as_root true && may=yes; } || may=no
    [ "$may" = yes ]
}

refresh_packages() {
    [ -n "${packages_fresh:-}" ] || as_root apt-get update -qq >/dev/null || true
    packages_fresh=yes
}

offers_package() { command -v apt-get >/dev/null && may_install && refresh_packages && apt-cache show "$1" >/dev/null 2>&1; }
# Read to the end: a grep that leaves early fails the whole pipe now and then.
# Debian keeps ldconfig where only root looks for programs.
has_library() { PATH=$PATH:/usr/sbin:/sbin ldconfig -p 2>/dev/null | grep "$1" >/dev/null; }
has_driver() { [ -n "$(ls /usr/lib/*/dri/*_dri.so /usr/lib*/dri/*_dri.so 2>/dev/null)" ]; }
has_font_for() { command -v fc-list >/dev/null && [ -n "$(fc-list ":lang=$1" file 2>/dev/null | head -n 1)" ]; }
# Some systems have the part for servers in a package of its own.
has_sdk() {
    command -v dotnet >/dev/null && dotnet --list-sdks | grep '^10\.' >/dev/null \
        && dotnet --list-runtimes | grep '^Microsoft\.AspNetCore\.App 10\.' >/dev/null
}

bring_toolchain() {
    export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
    # Some have it in their environment for programs without languages.
    export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=0
    if [ "$(uname -s)" = Linux ]; then
        # .NET ends at once without these.
        has_library 'libicuuc\.so' || bring "what .NET needs for languages" '^libicu[0-9]+$' || exit 1
        has_library 'libssl\.so' || bring "what .NET needs for safe connections" openssl ca-certificates || exit 1
    fi
    has_sdk && return
    if [ -x "$HOME/.dotnet/dotnet" ]; then use_own_sdk; fi
    has_sdk && return
    if offers_package dotnet-sdk-10.0; then bring "the .NET 10 SDK" dotnet-sdk-10.0; else bring_own_sdk; fi
    has_sdk || { say "The .NET 10 SDK is needed. Please install it from https://dot.net and start again."; exit 1; }
}

use_own_sdk() { export DOTNET_ROOT="$HOME/.dotnet" PATH="$HOME/.dotnet:$PATH"; }

# Debian has no package of it: its makers' own installer puts it into the home folder.
bring_own_sdk() {
    local installer
    installer=$(mktemp)
    command -v curl >/dev/null || bring "a way to download" curl ca-certificates || return 0
    say "Installing the .NET 10 SDK into ~/.dotnet ..."
    if curl -fsSL --proto '=https' -o "$installer" https://dot.net/v1/dotnet-install.sh; then
        bash "$installer" --channel 10.0 --install-dir "$HOME/.dotnet" >/dev/null && use_own_sdk
    fi
    rm -f "$installer"
}

bring_drawing() {
    [ "$(uname -s)" = Linux ] || return 0
    { has_library 'libGL\.so\.1' && has_library 'libEGL\.so\.1' && has_driver; } \
        || bring "a graphics driver" libgl1 libegl1 libgl1-mesa-dri || true
    command -v fc-list >/dev/null || bring "fontconfig" fontconfig || true
    has_font_for ja || bring "a font with Japanese letters" fonts-noto-cjk || true
    has_font_for ar || bring "a font with Arabic letters" fonts-noto-core || true
}

# How many games can be tested side by side: each takes a core, and up to a gigabyte.
room_for_games() {
    {
        # A container sees all that its machine has, and may use less. The last file is that of older systems.
        awk '$1 != "max" { print int($1 / $2) }' /sys/fs/cgroup/cpu.max
        cat /sys/fs/cgroup/memory.max /sys/fs/cgroup/memory/memory.limit_in_bytes | awk '$1 < 2^50 { print int($1 / 2^30) }'
        awk '/^MemAvailable/ { print int($2 / 2^20) }' /proc/meminfo
        getconf _NPROCESSORS_ONLN
    } 2>/dev/null | sort -n | awk 'NR == 1 { print ($1 > 1 ? $1 : 1) }'
}

# Speaks up only if something is wrong.
build() {
    local output
    say "Building ..."
    output=$(dotnet build --verbosity quiet --nologo "$@" 2>&1) || { say "$output"; exit 1; }
}
