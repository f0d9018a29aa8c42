# What ./play and ./test share: what the machine needs.

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en
# The SDK would otherwise ask for a library that a bare machine lacks.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

# What the game and the SDK load, each with Debian's package for it; these bring the rest, such as X11 and OpenSSL.
# The package of the sound library has another name on newer systems; that of its headers brings it on all of them.
LIBRARIES="/etc/ssl/certs/ca-certificates.crt=ca-certificates libGL.so.1=libgl1 libXcursor.so.1=libxcursor1 libXi.so.6=libxi6
    libXrandr.so.2=libxrandr2 libasound.so.2=libasound2-dev liblzf.so.1=liblzf1"

fail() { echo "$*" >&2; exit 1; }

# These characters mean something else to the SDK.
if [[ $PWD == *[\'\;*?]* || $PWD == *%[[:xdigit:]][[:xdigit:]]* ]]; then
    fail "The SDK cannot build in $PWD: please move this folder to a path without ' ; * ? and %"
fi

# Installs what the machine lacks of these pairs LIBRARY=PACKAGE, PROGRAM=PACKAGE or FILE=PACKAGE.
# Where that fails, it names them and goes on: other systems may keep the same elsewhere.
install_missing() {
    local known missing=() pair name root=()
    known=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p)
    for pair; do
        name=${pair%%=*}
        [[ $known == *"$name "* ]] || [ -e "$name" ] || command -v "$name" >/dev/null || missing+=("$pair")
    done
    [ ${#missing[@]} -gt 0 ] || return 0

    if command -v apt-get >/dev/null; then
        echo "Installing ${missing[*]#*=}"
        [ "$(id -u)" = 0 ] || root=(sudo)
        {
            "${root[@]}" apt-get update -q
            "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -yq --no-install-recommends "${missing[@]#*=}"
        } </dev/null >/dev/null && return
    fi
    echo "Please install ${missing[*]%%=*} (Debian's packages: ${missing[*]#*=})" >&2
}

# The SDK may lie in its user's own folder. What it builds finds its runtime there only when told.
find_sdk() {
    local dotnet sdks
    for dotnet in dotnet ~/.dotnet/dotnet /usr/share/dotnet/dotnet; do
        sdks=$("$dotnet" --list-sdks 2>/dev/null | grep '^10[.][0-9.]* ') || continue
        sdks=${sdks##*[}
        export DOTNET_ROOT=${sdks%/sdk]}
        PATH=$DOTNET_ROOT:$PATH
        return
    done
    fail "The .NET 10 SDK is missing: https://dotnet.microsoft.com/download"
}
