namespace Velvet.Services;

/// <summary>A thing of the game's own world that house adverts praise.</summary>
internal sealed record Ware(string Name, [Names<Sprite>] string Picture, [Names<Sprite>] string Place, TextKey Line)
{
    private static readonly Ware[] All =
    [
        new("Plum Dusk", "adverts/perfume", "places/roof", "advert.perfume"),
        new("The Purring Cup", "adverts/cat-cafe", "places/flat", "advert.cats"),
        new("Petal & Twine", "adverts/flowers", "places/garden", "advert.flowers"),
        new("Quack & Dry", "adverts/umbrella", "places/rain", "advert.umbrellas"),
        new("Half Past Butter", "adverts/bun", "places/bakery", "advert.bakery"),
    ];

    /// <summary>One after the other.</summary>
    public static Ware Next(ref int shown) => All[shown++ % All.Length];
}
