/*
 * Builds two scrolling lists on cards: a sideways one with a button for each sprite under
 * "pieces", and a downward one of ranked rows. Build fills both lists completely before it returns
 * the page, and Row makes one panel for each rank. Touches on pieces and rows report through the
 * stage's Say, while the round button scrolls the ranks back to their start.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Lists to pull: sideways, and down with two hundred rows of which only the seen ones are drawn.</summary>
[GalleryPage(PageGroup.Parts, "Lists", "icons/scroll")]
internal static class ListsPage
{
    private const int Rows = 200;
    private static readonly string[] Names = ["Ada", "Bruno", "Chloé", "Dimitri", "Emi", "Farid", "Greta", "Hugo"];
    private static readonly string[] Faces = ["cat", "dog", "fox", "rabbit", "unicorn"];
    private static readonly string[] Medals = ["gold-medal", "silver-medal", "bronze-medal"];

    public static SceneObject Build(GalleryStage stage)
    {
        var across = new ScrollList("Pieces", new RectTransform().Fill(20, 0, 20, 6), spacing: 14, across: true);
        foreach (var sprite in Resources.LoadAll<Sprite>("pieces"))
        {
            // This local is new in each pass, so each handler says its own sprite's name. It also
            // makes the icon path, which must name the same folder as the load above.
            var name = sprite.Name;
            across.Add(new PushButton(name, ButtonLook.Side, At(0, 0, 150, 150)) { Icon = "pieces/" + name, Clicked = { () => stage.Say(name) } });
        }
        var down = new ScrollList("Ranks", new RectTransform().Fill(36, 30, 30, 30), spacing: 14);
        for (var i = 0; i < Rows; i++) down.Add(Row(i, stage));
        return new SceneObject("Lists", new RectTransform().Fill())
        {
            new Panel("Across", "kit/card", new RectTransform
            {
                AnchorMin = new(0, 1),
                AnchorMax = Vector2.One,
                Pivot = new(0.5f, 1),
                SizeDelta = new(-80, 232),
                AnchoredPosition = new(0, -228),
            }) { across },
            new Panel("Down", "kit/card", new RectTransform().Fill(40, 190, 40, 492)) { down },
            new PushButton("Top", ButtonLook.Round(Tint.Purple), Pinned(Alignment.LowerRight, -56, 200, 110, 110))
            {
                Icon = "kit/glyph-up",
                Clicked = { () => Tween.ScrollDown(down.View, 1, 0.6f).Ease(Ease.InOutQuad) },
            },
        };
    }

    /// <summary>
    /// Ranks count from zero. Ranks 0 to 2 carry a medal, and later ones show rank + 1, so rank 3
    /// reads "4".
    /// </summary>
    private static Panel Row(int rank, GalleryStage stage)
    {
        // Five shares no factor with the eight names, so eight neighbouring rows show eight
        // different names: ranks 0, 1, 2, 3 pick indices 0, 5, 2, 7. A count of names divisible by
        // five would leave some out.
        var name = Names[rank * 5 % Names.Length];
        return new(name, "kit/row", At(0, 0, 870, 130))
        {
            rank < Medals.Length
                ? new Icon("Medal", "icons/" + Medals[rank], Pinned(Alignment.MiddleLeft, 20, 0, 90, 90))
                : new Caption("Rank", TextLook.Number, Pinned(Alignment.MiddleLeft, 10, 0, 110, 80), $"{rank + 1}"),
            new Icon("Face", "icons/" + Faces[rank % Faces.Length], Pinned(Alignment.MiddleLeft, 130, 0, 100, 100)),
            new Caption("Name", TextLook.Heading, Pinned(Alignment.MiddleLeft, 260, 0, 300, 80), name, Alignment.MiddleLeft),
            new PushButton("Greet", ButtonLook.Small(rank % 2 == 0 ? Tint.Green : Tint.Orange), Pinned(Alignment.MiddleRight, -20, 4, 210, 92))
            {
                Text = "Wave",
                Clicked = { () => stage.Say($"{name} waves back") },
            },
        };
    }
}
