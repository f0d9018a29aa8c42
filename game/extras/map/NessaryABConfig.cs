using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>The first of the bundles that the start needs.</summary>
public static class NessaryABConfig
{
    public static IReadOnlyList<string> NECESSARY_AB_NAMES { get; } = [.. RoomAbInfo.AB_SMALL_NECESSARY_NAMES.Take(23)];
}
