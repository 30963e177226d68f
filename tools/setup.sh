# Makes a fresh Debian 12 able to build the game, and builds it. Sourced by ./play and ./test.

# Every package that building, testing or playing needs; the one list of them.
packages=(
  # compiler and build
  clang-16 libclang-rt-16-dev llvm-16 lld-16 clang-tidy-16 clang-format-16 cmake ninja-build ccache pkg-config
  # window, drawing, sound
  libsdl2-dev libsdl2-image-dev libgles-dev libegl-dev libegl-mesa0 libgl1-mesa-dri
  libfluidsynth-dev fluid-soundfont-gm libvorbis-dev libsndfile1-dev
  # text and pictures
  libpango1.0-dev libcairo2-dev libwebp-dev
  fonts-quicksand fonts-noto-core fonts-noto-cjk fonts-noto-color-emoji
  # the words of the word puzzle
  scowl
  # data, archives, network
  libboost-json1.81-dev libpugixml-dev libzip-dev libcurl4-openssl-dev
  # tests, and the window of .ci/first-start
  libgtest-dev xvfb
)

unset CDPATH  # with it cd may go elsewhere, and tells where
house=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd -P)

asRoot=()
Say() { printf '%s\n' "$*" >&2; }
Fail() { Say "$@"; exit 1; }

# With these in a path CMake or ninja fails, or builds everything at each start.
[[ $house != *[]\'\"\`\&\$\#\;\[\*\\\?\^\<\>\|]* ]] ||
  Fail "The game can't be built in a folder whose name has signs like ' & # in it: $house"

# Follow TITLE TAKE: reads the lines of a long work and tells how far it is and how long it will take: in one line that moves
# or, where nobody watches, in a new one every ten seconds. "TAKE LINE" sets percent and what, or tells of a mistake.
Follow() {
  local title=$1 take=$2 percent=0 what="" line="" part code begun=$SECONDS told=0
  while :; do
    ShowProgress
    code=0
    IFS= read -r -t 1 part || code=$?
    line+=${part-}
    if ((code == 0)); then
      "$take" "$line"
      line=""
    elif ((code <= 128)); then
      break  # no more will come; above 128 the second is over
    fi
  done
  EndProgress
}

ShowProgress() {
  local gone=$((SECONDS - begun)) left=""
  # The last tenth links programs and packs pictures, which takes longer than its share.
  if ((percent > 3 && percent <= 90 && gone > 3)); then
    left=$((gone * (100 - percent) / percent))
    ((left >= 90)) && left=", about $(((left + 30) / 60)) minutes left" || left=", about $((left / 10 * 10 + 10)) seconds left"
  fi
  if [[ -t 2 ]]; then
    printf '\r\e[K%s %d%%%s  %.40s' "$title" "$percent" "$left" "$what" >&2
  elif ((gone >= told + 10)); then
    told=$gone
    Say "$title $percent%$left"
  fi
}
EndProgress() { [[ ! -t 2 ]] || printf '\r\e[K' >&2; }

# The rights are asked for before anything moves on the screen.
NeedRoot() {
  ((EUID == 0)) && return
  asRoot=(sudo)
  command -v sudo >/dev/null && sudo env true || Fail "This needs root's rights once. As root: apt-get install $*"
}

# Apt LOG …: tells on the standard output how far it is, and all else in the log. The two must not share a pipe:
# apt makes its own one refuse what comes too fast, and packages take that for an error.
Apt() {
  "${asRoot[@]}" env DEBIAN_FRONTEND=noninteractive sh -c \
    'exec apt-get -qq -o DPkg::Lock::Timeout=300 -o APT::Status-Fd=3 "$@" 3>&1 >>"$0" 2>&1 </dev/null' "$@"
}

# Half of the way is fetching, the other half unpacking.
TakeFromApt() {
  local kind share
  IFS=: read -r kind _ share what <<<"$1"
  case $kind in
    dlstatus) percent=$((${share%.*} / 2)) ;;
    pmstatus) percent=$((50 + ${share%.*} / 2)) ;;
  esac
}

# TakeTurn FOLDER WORK: until `exec {turn}<&-`, whoever else starts the game or its tests waits before the same work.
TakeTurn() {
  mkdir -p "$1"
  exec {turn}<"$1"
  flock --nonblock "$turn" || { Say "Another $2 is under way; this one follows it."; flock "$turn"; }
}

# Installs what is missing. While neither this list nor the machine's packages have changed it only looks at dates.
InstallPackages() {
  local mark="$house/build/packages-complete"
  [[ $mark -nt /var/lib/dpkg/status && $mark -nt "$house/tools/setup.sh" ]] && return
  command -v apt-get >/dev/null || Fail "This needs Debian 12: its packages are installed with apt-get."

  [[ -d $house/build ]] || Say "The first time takes up to five minutes; later ones start at once."
  TakeTurn "$house/build" installation
  local installed missing=() package
  installed=$(dpkg-query -W -f '${Package} ${db:Status-Status}\n' "${packages[@]}" 2>/dev/null || true)
  for package in "${packages[@]}"; do
    [[ $'\n'$installed$'\n' == *$'\n'"$package installed"$'\n'* ]] || missing+=("$package")
  done

  if ((${#missing[@]})); then
    NeedRoot "${missing[@]}"
    local log="$house/build/install.log"
    : >"$log"
    { Apt "$log" update && Apt "$log" install -y --no-install-recommends "${missing[@]}"; } |
      Follow "Installing ${#missing[@]} packages:" TakeFromApt || { tail -n 20 "$log" >&2; Fail "The packages could not be installed."; }
  fi
  touch "$mark"
  exec {turn}<&-
}

# A build that was moved or copied since it was set up would still take what lies at the old place.
IsSetUpHere() {
  [[ $(sed -n "s/^CMAKE_HOME_DIRECTORY:INTERNAL='\?\([^']*\).*/\1/p" "$1/CMakeCache.txt" 2>/dev/null) -ef $house ]]
}

# Build PRESET [TARGET…]: quiet but for progress and errors.
Build() {
  local preset=$1 folder="$house/build/$1" log="$house/build/$1.log" isCommand=
  shift
  TakeTurn "$folder" build
  # With a date yet to come a file would be built at every start, or the set-up would never end.
  find "$house" -path "$house/build" -prune -o -type f -newermt now -exec touch {} + 2>/dev/null || true
  if ! IsSetUpHere "$folder"; then
    rm -f "$folder/CMakeCache.txt"  # first, so that a lack of rights is told once
    rm -rf "${folder:?}"/*
  fi
  if [[ ! -f $folder/build.ninja ]]; then
    (cd "$house" && cmake --preset "$preset") >"$log" 2>&1 || { cat "$log" >&2; Fail "The build could not be set up."; }
  fi
  NINJA_STATUS='[%p] ' ninja -C "$folder" "$@" 2>&1 | Follow "Building:" TakeFromNinja || Fail "The build failed."
  exec {turn}<&-
}

TakeFromNinja() {
  if [[ $isCommand ]]; then
    isCommand=  # of the compiler, after a failure: it tells nobody anything
  elif [[ $1 =~ ^\[\ *([0-9]+)%\]\ (.*) ]]; then
    percent=${BASH_REMATCH[1]} what=${BASH_REMATCH[2]##*/}
  elif [[ $1 == FAILED:* ]]; then
    isCommand=yes
  elif [[ $1 == "ninja: error:"* || ($1 != ninja:* && $1 != "-- "*) ]]; then
    EndProgress
    Say "$1"
  fi
}
