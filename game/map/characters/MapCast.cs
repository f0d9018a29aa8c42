using System.Runtime.CompilerServices;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Who is who on the map: the small figure that walks there, and the portrait in talks.</summary>
public sealed record MapCast(
    [property: NamesText("cu.objName.")] string Id, [property: Names<SkeletonDataAsset>("Map/People/", "-front")] string Figure, string Portrait)
{
    /// <summary>The player, whom nobody sees.</summary>
    public const string Ghost = "Ghost";

    public static IReadOnlyList<MapCast> All { get; } =
    [
        new("C1", "nerys", "nerys"),
        new("C2", "tilda", "tilda"),
        new("C3", "kaya", "kaya"),
        new("C4", "button", "button"),
        new("C5", "builder", "bodil"),
        new("C6", "visitor", "fenna"),
        new("C7", "pia", "oma-pia"),
        new("C8", "aurelio", "aurelio"),
        new("C10", "blanche", "blanche"),
    ];

    /// <summary>The only one who sees the player: he comes to look at what is touched.</summary>
    public bool IsCat => Id == "C4";

    public string Name => Texts.Of("cu.objName." + Id);

    /// <summary>Registers the small figures for the interface too, where one of them shows who builds something.</summary>
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var one in All) Templates.Register($"Assets/Art/AbResources/ZelUI/Character/{one.Id}/Skel", () => new("Skel", new RectTransform())
        {
            new MySkeletonGraphic
            {
                skeletonDataAsset = Resources.Load<SkeletonDataAsset>($"Map/People/{one.Figure}-front"),
                startingAnimation = "idle",
                startingLoop = true,
                TakesTouches = false,
            },
        });
    }

    public static MapCast? Of(string id) => All.FirstOrDefault(one => one.Id == id);
}
