using System.Runtime.CompilerServices;

namespace Velvet.Assets;

/// <summary>Which picture stands for each icon that the game names.</summary>
internal static class IconPictures
{
    private static readonly (string Name, string Picture)[] All =
    [
        ("Heart", "icons/heart"),
        ("UnlimitedEnergy", "icons/sparkling-heart"),
        ("Star", "icons/star"),
        ("Gold", "icons/coin"),
        ("Prelevel_Boosters_Group", "icons/toolbox"),
        ("PropSpoon", "icons/hammer"),
        ("PropCross", "icons/lightning"),
        ("PropColorBomb", "pieces/rainbow"),
        ("PropAdd5Moves", "icons/balloon"),
        ("StartPropStripe", "icons/rocket"),
        ("StartPropSquare", "icons/bomb"),
        ("StartPropColorBomb", "pieces/rainbow"),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var (name, picture) in All) Resources.Add("Icons/" + name, () => Resources.Picture(picture));
    }
}
