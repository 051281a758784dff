#!/usr/bin/env bash
# Starts a game under a window manager on a virtual screen, and clicks Play with the real pointer.
#   real-window.sh PROGRAM SCREEN_WIDTH SCREEN_HEIGHT
set -u
across=$2 down=$3
folder=$(mktemp -d)
trap 'kill $(jobs -p) 2>/dev/null; wait; rm -rf "$folder"' EXIT

# await WHAT COMMAND...: tries for a minute.
await() {
    local end=$((SECONDS + 60))
    until "${@:2}"; do
        ((SECONDS < end)) || { echo "waited in vain for $1"; exit 1; }
        sleep 0.1
    done
}

Xvfb -displayfd 3 -screen 0 "${across}x${down}x24" -fbdir "$folder" -nolisten tcp 3>"$folder/display" 2>/dev/null &
await "the screen" test -s "$folder/display"
export DISPLAY=":$(cat "$folder/display")" HOME=$folder XDG_DATA_HOME=$folder SDL_VIDEODRIVER=x11 SDL_AUDIODRIVER=dummy
openbox --startup "touch $folder/managed" 2>/dev/null &
await "the window manager" test -e "$folder/managed"
"$1" &

find_window() { window=$(xdotool search --onlyvisible --name '^Ridgeburn$'); }
await "the window" find_window
eval "$(xdotool getwindowgeometry --shell "$window")"
((WIDTH >= across * 3 / 4 && WIDTH <= across)) || { echo "the window is $WIDTH wide"; exit 1; }

# A red spot of the Play button, left of its caption. The screen's pixels are the end of its file.
xdotool mousemove --window "$window" $((WIDTH * 62 / 800)) $((HEIGHT * 205 / 512))
eval "$(xdotool getmouselocation --shell)"
spot_is_red() {
    local blue green red
    read -r blue green red < <(tail -c $((((down - Y + 2) * across - X + 2) * 4)) "$folder/Xvfb_screen0" | od -An -tu1 -N3)
    ((red > 235 && green < 90 && blue < 90))
}
click_leaves_title() { xdotool click 1 && sleep 0.5 && ! spot_is_red; }
await "the title" spot_is_red
sleep 1  # the button swings into its place
await "the title at rest" spot_is_red
await "the next page" click_leaves_title
await "the game to be still there" find_window
