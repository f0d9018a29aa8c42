using Dressup;
using Velvet.People;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The winter night around the tree, as a card with snow on its ribbon.</summary>
internal static class ChristmasScene
{
    /// <summary>As large as the card.</summary>
    public const float Width = 988, Height = 1606;

    private const string Snow = "effects/snow";

    public static PopupWindow Build(string name, ChristmasPanel tree, Heroine heroine, Component popup, Component card)
    {
        var window = new PopupWindow(name, At(0, -53, Width, Height))
        {
            Inside =
            {
                popup,
                card,
                new SceneObject("Night", At(0, 0, 972, 1590))
                {
                    new Image { Sprite = Resources.Picture("christmas/night") },
                    new Mask(),
                    new Aura("Light", 0, 200, size: 0.9f),
                },
                new Flurry(At(0, 200, 940, 1140), Snow, Color.White.WithA(0.8f), count: 26, size: 18, speed: 60),
                tree,
                heroine,
                NewCat(),
                new Flurry(At(0, 200, 940, 1140), Snow, Color.White, count: 12, size: 34, speed: 110),
            },
            TitleKey = "christmas.title",
        };
        window.Ribbon.Add(new Icon("Snow", "christmas/snow-cap", Pinned(Alignment.UpperCenter, 0, 36, 862, 108)));
        return window;
    }

    public static Heroine NewHeroine() => new("Nerys", new() { AnchoredPosition = new(-352, 20), Size = new(880, 1320), LocalScale = new(0.5f, 0.5f, 1) })
    {
        Figure = { IsFromHome = true },
    };

    /// <summary>The cat, whose name is Button, sits beside the tree in a cap of his own.</summary>
    private static StoryPerson NewCat()
    {
        var cat = Cast.New("button", At(360, -206, 212, 250));
        cat.Mood = "happy";
        var place = At(0, 97, 117, 89);
        place.LocalAngles = new(0, 0, 8);
        cat.Add(new Icon("Cap", "christmas/hat", place));
        return cat;
    }

    /// <summary>What she wears at home, and a cap against the cold.</summary>
    public static void Dress(Heroine heroine) => heroine.Figure.Wear([.. DressupController.Worn, "hat-fur"]);
}
