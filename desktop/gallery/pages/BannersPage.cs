/*
 * Shows three word effects in the world and a card with ripples on the page. Letters builds each
 * word from single labels and returns their transforms, which the two controllers take as the
 * things to move. The buttons start the controllers or call Swell, which tweens the progress
 * values of the logo's mesh effect. World objects go below stage.Things, while buttons and the
 * water card belong to the returned page.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Words whose letters drop in, and the small things that turn and ripple.</summary>
[GalleryPage(PageGroup.Motion, "Banners", "icons/party")]
internal static class BannersPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var (level, complete, wellDone) =
            (Letters(stage.Things, "LEVEL", 4.3f, 1.6f), Letters(stage.Things, "COMPLETE", 2.8f, 1.6f), Letters(stage.Things, "WELL DONE", 1, 1.3f));
        var dropping = new LevelCompleteEffectController { levelCharacters = level, completeCharacters = complete };
        var rising = new WellDoneEffectController { characters = wellDone };
        stage.Things.Add(new SceneObject("Banners") { dropping, rising });
        // Starts with blowProgress at 1, the value at which Swell ends, so the word stands
        // complete before the button is pressed.
        var word = new TextEffectDecorComplete { bounceX = 0.8f, bounceY = 0.4f, blowProgress = 1, sortingOrder = 5 };
        stage.Things.Add(new SceneObject("Word", new Transform { LocalPosition = new(0, 6.2f), LocalScale = new(0.12f, 0.2f, 1) })
        {
            word,
            new MeshRenderer { SharedMaterial = new("logo") { MainTexture = Resources.Picture("stage/logo").Texture } },
        });
        return new SceneObject("Banners", new RectTransform().Fill())
        {
            new PushButton("Drop", ButtonLook.Small(Tint.Pink), At(-230, -80, 400, 130))
            {
                Text = "Level complete",
                Clicked = { dropping.Play, () => stage.Say("Letters drop in") },
            },
            new PushButton("Rise", ButtonLook.Small(Tint.Purple), At(230, -80, 400, 130))
            {
                Text = "Well done",
                Clicked = { rising.Play, () => stage.Say("Letters rise") },
            },
            new PushButton("Swell", ButtonLook.Small(Tint.Green), At(0, -706, 400, 112)) { Text = "Swell", Clicked = { () => Swell(word) } },
            new Panel("Water", "kit/card", At(0, -420, 860, 420))
            {
                new SceneObject("Rings", new RectTransform().Fill(30, 30, 30, 30))
                {
                    new ClipArea(),
                    new UIRipple
                    {
                        ShapeSprite = Resources.Picture("effects/ring"),
                        StartColor = Color.Hex("62BDF5"),
                        EndColor = Color.Hex("6A4BB0"),
                        AutomaticMaxSize = false,
                        MaxSize = 3,
                        Speed = 1.6f,
                    },
                    // Makes ripples by itself, without a touch.
                    new RippleTimer { Rate = 4, Offset = new(540, 540), Colors = { Color.Hex("62BDF5"), Color.Hex("FF8FB6"), Color.Hex("FFC233") } },
                },
                new Caption("Hint", TextLook.Heading, At(0, 0, 700, 80), "Touch the card") { Label = { TakesTouches = false } },
                new SceneObject("Loading", At(330, 130, 90, 90))
                {
                    new Image { Sprite = Resources.Picture("kit/glyph-retry"), Color = Palette.Mauve },
                    new IconLoading { speed = 180 },
                },
            },
        };
    }

    private static void Swell(TextEffectDecorComplete word)
    {
        // Runs from -0.1 to 1, so the first eleventh of the time passes below zero.
        Tween.Run(0.8f, share => word.blowProgress = share * 1.1f - 0.1f).On(word);
        // Waits 0.7 seconds and so begins 0.1 before the swelling ends; the whole effect takes 1.2
        // seconds.
        Tween.Run(0.5f, share => word.bounceProgress = share).On(word).Delay(0.7f);
    }

    /// <summary>A word of single letters around the middle of the screen.</summary>
    private static Transform[] Letters(SceneObject things, string word, float y, float size)
    {
        // ToArray keeps one set of labels. Without it, measuring and placing would each run the
        // query again and work on different labels. A space gets a label too, so "WELL DONE" gives
        // nine transforms.
        var labels = word.Select(letter => new WorldLabel
        {
            Text = $"{letter}",
            Font = Fonts.Title,
            Size = size,
            Color = Color.Hex("FFD257"),
            OutlineColor = Color.Hex("6B2350"),
            OutlineWidth = 0.09f,
            SortingOrder = 5,
            SharedMaterial = new("letter", "brightness"),
        }).ToArray();
        // Each label is put on an object of its own first, so that its bounds can be read from
        // there; 0.05 is added as a gap. All widths must be known before the first letter is
        // placed, since the start depends on their sum.
        var widths = labels.Select(label => new SceneObject { label }.Get<WorldLabel>()!.Bounds.Size.X + 0.05f).ToArray();
        // The left edge of the word, so that it is centred on x = 0. Widths of 1 and 2 start at
        // -1.5 and put the letters' middles at -1 and 0.5.
        var x = -widths.Sum() / 2;
        // This query moves x along and adds to the scene as it runs, so it must run just once and
        // in order, as it does when the array is filled.
        return [.. labels.Select((label, i) =>
        {
            // The object made for measuring goes below a new one that carries the place. Callers
            // get the outer transform, and the label's own object keeps its local place.
            var letter = new SceneObject(label.Text, new Transform { LocalPosition = new(x + widths[i] / 2, y) }) { label.Owner };
            x += widths[i];
            things.Add(letter);
            return letter.Transform;
        })];
    }
}
