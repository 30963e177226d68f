# Makes a fresh Debian 12 able to build the game, and builds it. Sourced by ./play and ./test.

# Every package that building, testing or playing needs; the one list of them.
packages=(
  # compiler and build
  clang-16 libclang-rt-16-dev llvm-16 lld-16 clang-tidy-16 clang-format-16 cmake ninja-build ccache pkg-config
  # window, drawing, sound
  libsdl2-dev libsdl2-image-dev libgles-dev libegl-dev libegl-mesa0 libgl1-mesa-dri
  libfluidsynth-dev fluid-soundfont-gm libvorbis-dev libsndfile1-dev
  # text and pictures
  libpango1.0-dev libcairo2-dev librsvg2-dev libwebp-dev
  fonts-quicksand fonts-noto-core fonts-noto-cjk fonts-noto-color-emoji
  # the words of the word puzzle
  scowl
  # data, archives, network
  libboost-json1.81-dev libpugixml-dev libzip-dev libcurl4-openssl-dev
  # tests
  libgtest-dev
)

house=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

asRoot=()
Say() { printf '%s\n' "$*" >&2; }
Fail() { Say "$@"; exit 1; }

# ShowProgress TITLE PERCENT WHAT: one line that moves or, where nobody watches, a line now and then.
ShowProgress() {
  if [[ -t 2 ]]; then
    printf '\r\e[K%s %3d%% %.60s' "$1" "$2" "$3" >&2
  elif (($2 >= shown + 25)); then
    shown=$2
    Say "$1 $2%"
  fi
}
EndProgress() { [[ ! -t 2 ]] || printf '\r\e[K' >&2; }

# The rights are asked for before anything moves on the screen.
NeedRoot() {
  ((EUID == 0)) && return
  asRoot=(sudo)
  command -v sudo >/dev/null && sudo -v || Fail "This needs root's rights once. As root: apt-get install $*"
}

# Apt LOG …: tells on the standard output how far it is, and all else in the log. The two must not share a pipe:
# apt makes its own one refuse what comes too fast, and packages take that for an error.
Apt() {
  "${asRoot[@]}" env DEBIAN_FRONTEND=noninteractive sh -c \
    'exec apt-get -qq -o DPkg::Lock::Timeout=300 -o APT::Status-Fd=3 "$@" 3>&1 >>"$0" 2>&1 </dev/null' "$@"
}

# Installs what is missing. While neither this list nor the machine's packages have changed it only looks at dates.
InstallPackages() {
  local mark="$house/build/packages-complete"
  [[ $mark -nt /var/lib/dpkg/status && $mark -nt "$house/tools/setup.sh" ]] && return
  command -v apt-get >/dev/null || Fail "This needs Debian 12: its packages are installed with apt-get."

  local installed missing=() package
  installed=$(dpkg-query -W -f '${Package} ${db:Status-Status}\n' "${packages[@]}" 2>/dev/null || true)
  for package in "${packages[@]}"; do
    [[ $'\n'$installed$'\n' == *$'\n'"$package installed"$'\n'* ]] || missing+=("$package")
  done

  mkdir -p "$house/build"
  if ((${#missing[@]})); then
    NeedRoot "${missing[@]}"
    local title="Installing ${#missing[@]} packages:" log="$house/build/install.log" shown=-25 kind percent what
    ShowProgress "$title" 0 ""
    : >"$log"
    { Apt "$log" update && Apt "$log" install -y --no-install-recommends "${missing[@]}"; } |
      while IFS=: read -r kind _ percent what; do
        case $kind in
          dlstatus) ShowProgress "$title" $((${percent%.*} / 2)) "$what" ;;
          pmstatus) ShowProgress "$title" $((50 + ${percent%.*} / 2)) "$what" ;;
        esac
      done || { tail -n 20 "$log" >&2; Fail "The packages could not be installed."; }
    EndProgress
  fi
  touch "$mark"
}

# Build PRESET [TARGET…]: quiet but for progress and errors.
Build() {
  local preset=$1 folder="$house/build/$1" log="$house/build/$1.log" shown=0 line
  shift
  if [[ ! -f $folder/build.ninja ]]; then
    (cd "$house" && cmake --preset "$preset") >"$log" 2>&1 || { cat "$log" >&2; Fail "The build could not be set up."; }
  fi
  flock --nonblock "$folder" true || Say "Another build is under way; this one follows it."
  NINJA_STATUS='[%p] ' flock "$folder" ninja -C "$folder" "$@" 2>&1 |
    while IFS= read -r line; do
      if [[ $line =~ ^\[\ *([0-9]+)%\]\ (.*) ]]; then
        ShowProgress "Building:" "${BASH_REMATCH[1]}" "${BASH_REMATCH[2]}"
      elif [[ $line == FAILED:* ]]; then
        EndProgress
        read -r  # the compiler's command line, which tells nobody anything
      elif [[ $line != ninja:* && $line != "-- "* ]]; then
        Say "$line"
      fi
    done || Fail "The build failed."
  EndProgress
}
