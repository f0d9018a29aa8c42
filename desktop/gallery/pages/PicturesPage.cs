/*
 * Shows the sprites of one resource folder at a time as a scrolling grid inside a card. Build
 * fills the card with the first folder, and each change of tab swaps the list for a new one from
 * NewList. The local variable shown carries the current list between changes, and a click on a
 * cell passes the picture's name to the stage.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>All pictures of the game by folder; a click tells the name that code asks for.</summary>
[GalleryPage(PageGroup.Content, "Pictures", "icons/palette")]
internal static class PicturesPage
{
    private static readonly string[] Folders = ["icons", "pieces", "board", "effects", "kit"];

    public static SceneObject Build(GalleryStage stage)
    {
        var card = new Panel("Card", "kit/card", new RectTransform().Fill(40, 190, 40, 350));
        var shown = NewList(0, stage);
        card.Add(shown);
        return new SceneObject("Pictures", new RectTransform().Fill())
        {
            card,
            new TabRow("Folders", Pinned(Alignment.UpperCenter, 0, -232, 1000, 92), Folders)
            {
                Changed =
                {
                    number =>
                    {
                        // The old list has to go before shown is overwritten, since this variable
                        // is what the handler uses to reach it.
                        World.Destroy(shown.Item);
                        shown = NewList(number, stage);
                        card.Add(shown);
                    },
                },
            },
        };
    }

    private static ScrollList NewList(int folder, GalleryStage stage)
    {
        var list = new ScrollList("Pictures", new RectTransform().Fill(30, 24, 24, 24), cell: new(168, 168), spacing: new(14, 14));
        // The folder is put before the sprite's name because Icon and the spoken text both use the
        // whole path.
        foreach (var name in Resources.LoadAll<Sprite>(Folders[folder]).Select(sprite => $"{Folders[folder]}/{sprite.Name}"))
        {
            var picture = new Icon("Picture", name, new RectTransform().Fill(18, 18, 18, 18));
            // The colour is given to the whole effects folder, and elsewhere only to names
            // containing "glyph".
            if (Folders[folder] == "effects" || name.Contains("glyph")) picture.Image.Color = Palette.Berry;
            var cell = new Panel(name, "kit/row", At(0, 0, 168, 168)) { picture };
            cell.Add(new Button { Clicked = { () => stage.Say(name) } });
            cell.Add(new TouchFeel { Sound = "select" });
            list.Add(cell);
        }
        return list;
    }
}
