using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Small things that can be tried one beside the other, a card each, in rows of three.</summary>
internal sealed class Specimens(string name, GalleryStage stage) : Part(name, new RectTransform().Fill())
{
    private const int Columns = 3;
    private const float Width = 316, Height = 300, Gap = 10, Top = 490;

    /// <summary>Pixels of the interface in a unit of the world.</summary>
    private const float PixelsPerUnit = 100;

    private int count;

    /// <summary>A card with parts of the interface in it; a touch plays it.</summary>
    public void Add(string title, Action? play, params SceneObject[] parts)
    {
        var place = NextPlace();
        var card = new Panel(title, "kit/card", At(place.X, place.Y, Width, Height))
        {
            new Caption("Name", TextLook.Words with { Size = 34 }, Pinned(Alignment.LowerCenter, 0, 22, Width - 30, 48), title),
        };
        // What stands before it in the world is touched through it.
        card.Image.TakesTouches = play is not null;
        if (play is not null)
        {
            card.Add(new Button { Clicked = { play } });
            card.Add(new TouchFeel());
        }
        var middle = new SceneObject("Middle", At(0, 26, 0, 0));
        foreach (var part in parts) middle.Add(part);
        card.Add(middle);
        Add(card);
    }

    /// <summary>The same with a thing of the world, which stands before its card and whatever else is in it.</summary>
    public void AddThing(string title, Action? play, SceneObject thing, params SceneObject[] parts)
    {
        Add(title, play, parts);
        var place = NextPlace(-1);
        stage.Things.Add(new SceneObject("Place", new Transform { LocalPosition = new(place.X / PixelsPerUnit, (place.Y + 26) / PixelsPerUnit) }) { thing });
    }

    /// <summary>Lies behind what comes only with a touch, so that its card is not empty before.</summary>
    public static Icon NewPlaySign() => new("Play sign", "kit/glyph-play", At(0, 0, 100, 100)) { Image = { Color = Palette.Mauve.WithA(0.4f) } };

    private Vector2 NextPlace(int back = 0)
    {
        var number = count + back;
        if (back == 0) count++;
        return new((number % Columns - 1) * (Width + Gap), Top - number / Columns * (Height + Gap));
    }
}
