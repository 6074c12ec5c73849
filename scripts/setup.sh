# Sourced by ./play and ./test: installs missing packages and builds. Says what it does; does nothing twice.

here=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
cd "$here" || exit 1

say() { printf '%s\n' "$*"; }
fail() { say "$*" >&2; exit 1; }

install_packages() {
    command -v dpkg-query >/dev/null || fail "This needs Debian 12 or a system with its packages (see packages.txt)."
    local wanted missing
    wanted=$(grep -v '^#' packages.txt)
    # shellcheck disable=SC2086
    missing=$(comm -13 <(dpkg-query -W -f '${db:Status-Abbrev} ${Package}\n' $wanted 2>/dev/null | sed -n 's/^ii *//p' | sort -u) \
        <(sort -u <<<"$wanted"))
    [ -z "$missing" ] && return
    local as_root=""
    [ "$(id -u)" = 0 ] || as_root=sudo
    say "Installing packages:" $missing
    $as_root true || fail "Only root can install them. Type this line, with root's password, and then start again:
su - -c 'apt-get update && apt-get install -y --no-install-recommends $(echo $missing)'"
    local log
    log=$(mktemp)
    # shellcheck disable=SC2086
    { $as_root apt-get update -qq && DEBIAN_FRONTEND=noninteractive $as_root apt-get install -y -qq --no-install-recommends $missing; } \
        >"$log" 2>&1 || { tail -n 5 "$log" >&2; fail "The packages could not be installed; the whole log is $log"; }
    rm -f "$log"
}

# build FOLDER TARGET [cmake options]
build() {
    local folder=$1 target=$2
    shift 2
    if [ ! -f "$folder/build.ninja" ]; then
        say "Preparing $folder"
        cmake -S . -B "$folder" -G Ninja "$@" >"$folder.log" 2>&1 || { cat "$folder.log" >&2; fail "CMake could not prepare the build."; }
        rm -f "$folder.log"
    fi
    ninja -C "$folder" "$target" || fail "The build failed."
}
