# Shared by ./play and ./test: installs what the machine lacks and builds only after a change.

# Debian's packages: graphics and sound, the script libraries, fonts for all languages, the video decoder,
# and the shader compiler of the tests.
packages=(
    libgl1 libegl1 libgles2 libgl1-mesa-dri
    libx11-6 libxext6 libxcursor1 libxi6 libxrandr2 libxss1 libxfixes3 libxkbcommon0 libasound2
    libluajit-5.1-2 lua-lpeg lua-socket lua-cjson
    fonts-noto-cjk fonts-noto-core fonts-dejavu-core ffmpeg
    glslang-tools
)

fail() {
    echo "$1" >&2
    exit 1
}

prepare_machine() {
    local ready=artifacts/machine-ready missing=() name
    mkdir -p artifacts 2>/dev/null && [ -w artifacts ] || fail "You may not write into $PWD, where the game is built. Copy it into a folder of your own."
    if [ ! -e "$ready" ] || [ prepare.sh -nt "$ready" ]; then
        for name in "${packages[@]}"; do
            dpkg-query -W -f='${Status}' "$name" 2>/dev/null | grep -q 'ok installed' || missing+=("$name")
        done
        [ ${#missing[@]} -eq 0 ] || install_packages "${missing[@]}"
        touch "$ready"
    fi
    command -v dotnet >/dev/null && dotnet --list-sdks | grep -q '^10\.' || fail "The .NET 10 SDK is missing. Install the package dotnet-sdk-10.0."
}

install_packages() {
    local as_root=()
    command -v apt-get >/dev/null || fail "These packages are missing, and this is no Debian machine: $*"
    if [ "$(id -u)" -ne 0 ]; then
        command -v sudo >/dev/null || fail "These packages are missing, and there is no sudo to install them: $*"
        as_root=(sudo)
    fi
    echo "Installing $*"
    # A mirror may be slow to answer, and somebody else may be installing.
    local apt=("${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -qq -o Acquire::Retries=3 -o DPkg::Lock::Timeout=600)
    "${apt[@]}" update && "${apt[@]}" install -y --no-install-recommends "$@" >artifacts/packages.log 2>&1 ||
        fail "These packages could not be installed: $* (see artifacts/packages.log)"
}

# build PROJECT NAME: builds when a source is newer than the last good build of that name.
# One at a time, for a second start would write into the same files.
build() {
    (
        flock 9
        build_alone "$@"
    ) 9>artifacts/build.lock
}

# Folders count too: a file that was deleted or moved changes only its folder.
is_newest() {
    [ -e "$1" ] && [ -z "$(find engine client tools sample tests ./*.props ./*.targets ./*.slnx -newer "$1" -print -quit)" ]
}

build_alone() {
    local stamp="artifacts/built-$2"
    # What ./test builds is everything.
    is_newest "$stamp" || is_newest artifacts/built-Tests && return
    echo "Building $2..." >&2
    touch "$stamp.new"
    dotnet build "$1" -c Release -v quiet -clp:ErrorsOnly\;NoSummary >artifacts/build.log 2>&1 9>&- || {
        cat artifacts/build.log >&2
        [ -w "$HOME" ] || fail "The build failed, for you may not write into your home folder. Set HOME to a folder of your own."
        fail "The build failed."
    }
    mv "$stamp.new" "$stamp"
}
