# Shared by ./play and ./test: installs the packages that are missing and builds. Source it in the project's
# folder.

# Caches belong to the build folder, so that nothing is left elsewhere on the machine.
export CCACHE_DIR="${CCACHE_DIR:-$PWD/build/ccache}"
export MESA_SHADER_CACHE_DIR="${MESA_SHADER_CACHE_DIR:-$PWD/build/shaders}"

say() { printf '\n== %s\n' "$*"; }

install_packages() {
    if ! command -v dpkg-query apt-get >/dev/null; then
        say "This is no Debian; the build needs what these packages hold: $(paste -sd' ' packages.txt)"
        return
    fi
    local installed missing
    installed=$(dpkg-query -W -f '${db:Status-Status} ${Package}\n' 2>/dev/null | sed -n 's/^installed //p')
    missing=$(grep -vxF "$installed" packages.txt || true)
    [ -n "$missing" ] || return 0

    local as_root=()
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            say "These packages are missing; please let an administrator install them:" $missing
            exit 1
        fi
        as_root=(sudo)
    fi
    say "Installing packages${as_root:+ through sudo}:" $missing
    "${as_root[@]}" apt-get update -q
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -q -y --no-install-recommends $missing
}

# A project that was copied or renamed takes its build folder along, which still leads to the old place.
belongs_here() {
    [ "$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$1/CMakeCache.txt" 2>/dev/null)" -ef . ]
}

# configure PRESET FOLDER [CMAKE-OPTION...]
configure() {
    local preset=$1 folder=$2
    shift 2
    belongs_here "$folder" || set -- --fresh "$@"
    cmake --preset "$preset" "$@"
}

# build PRESET FOLDER [TARGET...]
build() {
    local preset=$1 folder=$2
    shift 2
    { [ -f "$folder/build.ninja" ] && belongs_here "$folder"; } || configure "$preset" "$folder"
    cmake --build --preset "$preset" ${1:+--target "$@"}
}
