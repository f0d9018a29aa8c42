/*
 * Lets three pictures fly round in endless loops with ribbons behind them, and lets the pointer
 * draw a ribbon of its own. Flyers and pen are objects in the stage's things, while the page
 * itself holds only a sheet that catches the pointer and a hint. PointerPen turns each press and
 * drag on the sheet into a place for the pen's trail.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Ribbons behind things that fly, and behind the pointer while it draws.</summary>
[GalleryPage(PageGroup.Motion, "Trails", "icons/sparkles")]
internal static class TrailsPage
{
    private static readonly (string Picture, string Color, float Seconds)[] Flyers =
    [
        ("pieces/butterfly", "FF8FB6", 5),
        ("pieces/bee", "FFC233", 3.6f),
        ("pieces/bird", "62BDF5", 4.3f),
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        for (var i = 0; i < Flyers.Length; i++) stage.Things.Add(Flyer(i));
        var trail = new TrailRenderer { StartWidth = 0.55f, Time = 0.7f, StartColor = Color.White, EndColor = Color.Hex("E2417F00"), SortingOrder = 2 };
        stage.Things.Add(new SceneObject("Pen") { trail });
        // The hint lies over the sheet but takes no touches, so a stroke can begin on it as well.
        return new SceneObject("Trails", new RectTransform().Fill())
        {
            new SceneObject("Sheet", new RectTransform().Fill()) { new Hitbox(), new PointerPen { Trail = trail } },
            new Caption("Hint", TextLook.Title with { Size = 60 }, At(0, -560, 900, 90), "Draw with the pointer") { Label = { TakesTouches = false } },
        };
    }

    private static SceneObject Flyer(int number)
    {
        var (picture, color, seconds) = Flyers[number];
        var sprite = Resources.Picture(picture);
        // Adding "00" to the color sets its alpha to 0, so the ribbon fades out in its own color.
        var flyer = new SceneObject(picture)
        {
            new SpriteRenderer { Sprite = sprite, SortingOrder = 3 },
            new TrailRenderer { StartWidth = 0.5f, Time = 0.9f, StartColor = Color.Hex(color), EndColor = Color.Hex(color + "00"), SortingOrder = 1 },
        };
        // The flyers get the heights 4.5, 1.3 and -1.9.
        var y = 4.5f - number * 3.2f;
        // The way out dips from high to low and the way back does the same, which gives a lying
        // eight. First and last point are equal, so the loop starts over without a jump.
        Vector3[] round = [(-3.8f, y, 0), (-1.5f, y + 1.6f, 0), (1.5f, y - 1.6f, 0), (3.8f, y, 0), (1.5f, y + 1.6f, 0), (-1.5f, y - 1.6f, 0), (-3.8f, y, 0)];
        flyer.Transform.Position = round[0];
        Tween.Follow(flyer.Transform, round, seconds).Ease(Ease.Linear).Loop();
        return flyer;
    }

    /// <summary>Takes a trail along with the pointer.</summary>
    private sealed class PointerPen : Component, IPressHandler, IDragHandler
    {
        public required TrailRenderer Trail { get; init; }

        public void OnPress(PointerEvent e)
        {
            // Move first, then clear: the other way round, the ribbon would stretch from the end
            // of the last stroke to the new press.
            Move(e);
            Trail.Clear();
        }

        public void OnDrag(PointerEvent e) => Move(e);

        private void Move(PointerEvent e)
        {
            var place = e.PointOn(Transform);
            Trail.Transform.Position = new(place.X, place.Y);
        }
    }
}
