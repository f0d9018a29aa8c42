/*
 * Ties the icon names that the game uses to picture paths while the module loads, before other
 * code in it can ask for one: "Icons/Star", for example, leads to "icons/star".
 */
using System.Runtime.CompilerServices;

namespace Velvet.Assets;

/// <summary>Which picture stands for each icon that the game names.</summary>
internal static class IconPictures
{
    private static readonly (string Name, string Picture)[] All =
    [
        ("Heart", "icons/heart"),
        ("UnlimitedEnergy", "icons/endless-heart"),
        ("Star", "icons/star"),
        ("Gold", "icons/coin"),
        ("SpinCard", "icons/wheel"),
        ("Prelevel_Boosters_Group", "icons/toolbox"),
        ("PropSpoon", "grid/prop-spoon"),
        ("PropCross", "grid/prop-cross"),
        ("PropColorBomb", "grid/prop-colour"),
        ("PropAdd5Moves", "grid/prop-moves"),
        ("StartPropStripe", "grid/start-stripe"),
        ("StartPropSquare", "grid/start-cross"),
        ("StartPropColorBomb", "grid/start-colour"),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        // Each turn has its own picture variable, so a function called later still loads the path
        // of its own row.
        foreach (var (name, picture) in All) Resources.Add("Icons/" + name, () => Resources.Picture(picture));
    }
}
