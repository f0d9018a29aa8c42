using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Services;

/// <summary>A thing of the game's own world that house adverts praise.</summary>
internal sealed record Ware(string Name, [Names<Sprite>] string Picture, [Names<Sprite>] string Place, TextKey Line)
{
    private static readonly Ware[] All =
    [
        new("Plum Dusk", "adverts/perfume", "places/roof", "advert.perfume"),
        new("The Purring Cup", "adverts/cat-cafe", "places/flat", "advert.cats"),
        new("Petal & Twine", "adverts/flowers", "places/garden", "advert.flowers"),
    ];

    private static int shown;

    static Ware() => World.OnReset(static () => shown = 0);

    /// <summary>One after the other.</summary>
    public static Ware Next() => All[shown++ % All.Length];
}
