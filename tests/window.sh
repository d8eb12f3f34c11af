#!/usr/bin/env bash
# Plays as a new user would, in a real window on a virtual screen: logs in, makes a character, enters the world, walks and quits.
#   tests/window.sh            with ./play
#   tests/window.sh package    with the client alone on a copy of the package, against ./play serve
# It uses the sample's own ports, so no other game may run. Pictures and the log stay in artifacts/window.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."
. ./prepare.sh
if [ -z "${ON_VIRTUAL_SCREEN:-}" ]; then
    prepare_machine
    command -v xvfb-run xauth xdotool import | wc -l | grep -qx 4 || install_packages xvfb xauth xdotool imagemagick
    ./play build

    # Another run of this may be going on: the two take turns.
    export XDG_RUNTIME_DIR=${XDG_RUNTIME_DIR:-/tmp} ON_VIRTUAL_SCREEN=1

    # The screen would begin anew whenever its last window closes, and refuse whoever presses a key just then.
    exec flock --close "$XDG_RUNTIME_DIR/sample-game.lock" xvfb-run -a -s "-screen 0 1280x720x24 -noreset" "$0" "$@"
fi

mode=${1:-play}
kept=artifacts/window/$mode
work=$(mktemp -d)
log=$work/cache/sample.game/client.log
game=
server=
mkdir -p "$kept"

tidy_up() {
    cp "$log" "$kept/" 2>/dev/null || true
    kill $game $server 2>/dev/null || true
    wait
    rm -rf "$work"
}
trap tidy_up EXIT

# until_said FILE TEXT [STEP...]: repeats a step until the text stands in the file.
until_said() {
    local file=$1 text=$2 round
    shift 2
    for round in $(seq 150); do
        grep -qF "$text" "$file" 2>/dev/null && return
        [ -z "$game" ] || kill -0 "$game" 2>/dev/null || break
        "${@:-true}"
        for _ in $(seq 20); do
            grep -qF "$text" "$file" 2>/dev/null && return
            sleep 0.1
        done
    done
    picture stuck
    fail "The window ($mode) never came to \"$text\"; see $kept."
}

click() { xdotool mousemove "$1" "$2" sleep 0.2 mousedown 1 sleep 0.2 mouseup 1 sleep 0.3; }
picture() { import -window root "$kept/$1.png"; }
# On a busy machine the first answer may come too late, and the loading screen asks what to do.
try_again() { click 740 436; }
log_in() { click 260 440 && xdotool type wanderer && xdotool key Return; }
# Repeated when the next panel has just come, these clicks meet nothing there.
create() { click 256 462 && click 200 480 && xdotool type Lark && click 300 576; }

if [ "$mode" = package ]; then
    mkfifo "$work/console"
    exec 3<>"$work/console"
    XDG_DATA_HOME=$work/data ./play serve <&3 >"$kept/server.log" 2>&1 &
    server=$!
    until_said "$kept/server.log" "Type help"
    cp -r artifacts/package "$work/package"
    set -- --package "$work/package"
else
    set --
fi
XDG_DATA_HOME=$work/data XDG_CACHE_HOME=$work/cache ./play "$@" &
game=$!

until_said "$log" "LoginPanel opens" try_again
until_said "$log" "CreatePlayerPanel opens" log_in
until_said "$log" "SelectPlayerPanel opens" create
until_said "$log" "town ActionDelegate" click 1110 656
sleep 2
xdotool keydown w sleep 1 keyup w
picture world

# Escape closes the menu too, so it is only pressed while the menu isn't there.
for _ in $(seq 60); do
    kill -0 "$game" 2>/dev/null || break
    if grep -F " MenuPanel " "$log" | tail -n 1 | grep -qF opens; then
        click 640 491
    else
        xdotool key Escape sleep 2
    fi
done
! kill -0 "$game" 2>/dev/null || fail "The game ($mode) did not end."
wait "$game" || fail "The game ($mode) ended with $?."
# The exception is what follows when the publisher's second answer comes too late. The player is asked then, too.
! grep -E '^[0-9:.]+ Error' "$log" | grep -vF "更新地址为空" || fail "The game ($mode) logged errors."
echo "The game ($mode) was played in a window and ended well."
