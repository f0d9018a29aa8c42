#!/usr/bin/env bash
# Films the game anew: tools/trailer/film.sh writes film.mp4, with another WINDOW .build/film.mp4. README.md beside it tells what makes a take.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/../.."
. tools/machine.sh

AT_ONCE=${AT_ONCE:-4}
BITRATE=760k  # with the sound, three minutes stay below 20 MB
export window=${1:-720x1280} work
film=${1:+.build/}film.mp4

# Plays a recording and joins the pictures and the sound that it has filmed.
take() {
    local name=${1#tools/trailer/} player to
    name=${name%.txt} to=$work/${name/\//-}
    mkdir "$to"
    player=$(sed -n 's/^# played by //p' "$1")
    [ -z "$player" ] || cp -r "tools/trailer/players/$player" "$to/player"
    ./play --input "$1" --film "$to" --data "$to/player" --window "$window" --language en --no-sound >"$to/log" 2>&1 \
        || fail "$name: $(tail -n 3 "$to/log")"
    ffmpeg -v error -framerate 30 -pattern_type glob -i "$to/*.png" -f f32le -ar 44100 -ac 2 -i "$to/sound.f32" \
        -c:v libx264 -preset veryfast -crf 12 -pix_fmt yuv420p -c:a pcm_f32le "$to.mkv"
    rm -r "$to"
    echo "$name"
}
export -f take fail

mkdir -p .build
install_missing ffmpeg=ffmpeg Xvfb=xvfb
work=$(mktemp -d)
Xvfb -displayfd 3 -screen 0 1080x1920x24 3>"$work/display" 2>/dev/null &
trap 'kill $! || true; rm -r "$work"' EXIT
until [ -s "$work/display" ]; do sleep 0.1; kill -0 $!; done
DISPLAY=:$(cat "$work/display")
export DISPLAY
./play --help >/dev/null  # What has changed is built once, not by each take.
printf '%s\n' tools/trailer/[0-9]*/*.txt | xargs -P "$AT_ONCE" -I {} bash -euo pipefail -c 'take {}'
printf "file '%s'\n" "$work"/*.mkv >"$work/takes"

# The music of each folder begins with its first picture, and fades away under the next one.
music=() mix='' bed=''
for folder in tools/trailer/[0-9]*/; do
    seconds=$(awk '$2 == "film" { pictures += int(30 * $3 + 0.5) } END { print pictures / 30 + 1 }' "$folder"*.txt)
    name=$(basename "$folder") number=$((${#music[@]} / 2 + 1))
    music+=(-i "content/music/${name#*-}.ogg")
    mix+="[$number]atrim=end=$seconds[m$number];"
    [ -z "$bed" ] || mix+="$bed[m$number]acrossfade=d=1:c2=nofade[b$number];"
    bed=${bed:+[b$number]} bed=${bed:-[m$number]}
done
takes=(ffmpeg -v error -y -f concat -safe 0 -i "$work/takes")
picture=(-c:v libx264 -preset slow -b:v $BITRATE -passlogfile "$work/pass")
"${takes[@]}" "${picture[@]}" -pass 1 -an -f null -
"${takes[@]}" "${music[@]}" -filter_complex "$mix[0:a]${bed}amix=normalize=0:duration=first:weights=0.7 1,loudnorm=I=-16:TP=-1.5[sound]" \
    -map 0:v -map '[sound]' "${picture[@]}" -pass 2 -c:a aac -b:a 96k -ar 44100 -movflags +faststart "$film"
ls -l "$film"
