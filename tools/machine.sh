# What ./play and ./test share: what the machine needs, and the build.

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en
# The SDK would otherwise ask for a library that a bare machine lacks.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

# Debian's package for each library that the game or the SDK loads. Newer systems name that of the sound anew, but its headers bring it everywhere.
LIBRARIES="libssl.so.3=libssl3 /etc/ssl/certs/ca-certificates.crt=ca-certificates libGL.so.1=libgl1 libX11.so.6=libx11-6 libXext.so.6=libxext6 libXcursor.so.1=libxcursor1 libXi.so.6=libxi6
    libXrandr.so.2=libxrandr2 libasound.so.2=libasound2-dev libstdc++.so.6=libstdc++6 liblzf.so.1=liblzf1"

fail() { echo "$*" >&2; exit 1; }

# Installs the packages of those pairs LIBRARY=PACKAGE, PROGRAM=PACKAGE or FILE=PACKAGE whose first half the machine lacks.
install_missing() {
    local known missing=() pair name
    known=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p)
    for pair; do
        name=${pair%%=*}
        [[ $known == *"$name "* ]] || [ -e "$name" ] || command -v "$name" >/dev/null || missing+=("${pair#*=}")
    done
    [ ${#missing[@]} -gt 0 ] || return 0

    if ! command -v apt-get >/dev/null; then
        # Other systems may have the same under other names.
        echo "Please install what these Debian packages hold, unless it is there: ${missing[*]}" >&2
        return
    fi
    local root=()
    [ "$(id -u)" = 0 ] || root=(sudo)
    [ ${#root[@]} = 0 ] || command -v sudo >/dev/null || fail "Please install as root: apt-get install ${missing[*]}"
    echo "Installing ${missing[*]}"
    {
        "${root[@]}" apt-get update -q && "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -yq --no-install-recommends "${missing[@]}"
    } </dev/null >.build/install.log 2>&1 || fail "$(tail -n 20 .build/install.log)" $'\n'"Could not install ${missing[*]}"
}

# The SDK may lie in its user's own folder. What it builds finds its runtime there only when told.
find_runtime() {
    command -v dotnet >/dev/null || PATH=$PATH:$HOME/.dotnet:/usr/share/dotnet
    export DOTNET_ROOT=${DOTNET_ROOT:-$(dotnet --list-runtimes 2>/dev/null | sed -n 's|^Microsoft.NETCore.App 10[.].* \[\(.*\)/shared/.*|\1|p' | tail -n 1)}
}

require_sdk() {
    find_runtime
    dotnet --list-sdks 2>/dev/null | grep '^10[.]' >/dev/null || fail "The .NET 10 SDK is missing: https://dotnet.microsoft.com/download"
}
