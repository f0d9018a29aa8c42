/*
 * Makes the crosses of the trail and shows how far each one is dug. AddAll puts them on the ground
 * in the order of the table, and BeachScreen.Refresh compares that order with the wins to choose a
 * Look for each. Show turns the Look into a picture and a ring, and OnClick and OnFrame go by the
 * Look that was shown last. A touch on the next cross calls the shared handlers; on another it
 * only makes the cross hop.
 */
using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>A cross in the sand, with something below it. The one that comes next is half dug, and its ring breathes.</summary>
public sealed class BeachSpot : Component, IClickHandler
{
    /// <summary>The trail, as the crosses follow each other in each stage, and what lies below them.</summary>
    private static readonly (string Place, string Find)[] Trail =
    [
        ("Crab", "crab"), ("Ball", "ball"), ("Starfish", "starfish"), ("Bottle", "bottle"),
        ("Anchor", "anchor"), ("Shell", "shell"), ("SunHat", "hat"), ("Chest", Chest),
    ];

    /// <summary>Each stage has one of its own.</summary>
    private const string Chest = "chest";

    private const float RingHeight = -0.08f, Breath = 1.2f, BreathSize = 0.06f;

    private Look look;

    /// <summary>
    /// The order counts: Show takes one from the value to get the number of the picture, so
    /// Untouched is -1, Next 0 and Dug 1.
    /// </summary>
    public enum Look
    {
        Untouched,
        Next,
        Dug,
    }

    public required LivingSprite Picture { get; init; }
    public required SceneObject Ring { get; init; }
    public required Handlers Touched { get; init; }
    public required MapPlace Place { get; init; }

    /// <summary>What is found here.</summary>
    public required string Find { get; init; }

    [Names<Sprite>] public string FindPicture => Find == Chest ? $"beach/chest-{Stage}-closed" : "beach/find-" + Find;

    /// <summary>
    /// Periods count from 0 and pictures from 1. It is read anew at each use, so a chest follows
    /// the stage when it is next shown; without a party it is 1.
    /// </summary>
    private static int Stage => (BeachActivityController.Current?.Progress.period ?? 0) + 1;

    /// <summary>
    /// The list is filled at once. A bare Select would add the crosses only when somebody walks
    /// through it, and again each time.
    /// </summary>
    public static IEnumerable<BeachSpot> AddAll(SceneObject ground, Handlers touched) => [.. Trail.Select(row => Add(ground, row.Place, row.Find, touched))];

    public void Show(Look shown)
    {
        look = shown;
        // In period 2 the chest goes from "chest-old" to "chest-3-0" and "chest-3-1". The crab has
        // "crab-old", "crab-0" and "crab-1" in each stage.
        Picture.Sprite = Find == Chest && shown != Look.Untouched ? PictureOf(Place, $"chest-{Stage}-{(int)shown - 1}") : PictureOf(Place, (int)shown - 1);
        Ring.Active = shown == Look.Next;
    }

    public void OnClick(PointerEvent e)
    {
        if (look == Look.Next) Touched.Call();
        else Hop();
    }

    /// <summary>
    /// Widest and lowest halfway, at 1.06 by 0.92; the sine brings both back to 1 at the end.
    /// </summary>
    public void Hop() => Tween.Run(0.3f, t => Transform.LocalScale = new(1 + 0.06f * MathF.Sin(t * MathF.PI), 1 - 0.08f * MathF.Sin(t * MathF.PI), 1)).On(this);

    protected override void OnFrame()
    {
        if (look != Look.Next) return;
        // Swings between 0.94 and 1.06, once in 1.2 seconds.
        var size = 1 + BreathSize * MathF.Sin(Clock.Now * 2 * MathF.PI / Breath);
        Ring.Transform.LocalScale = new(size, size, 1);
    }

    /// <summary>
    /// The name must be in the table of the map, as First throws when it finds none.
    /// </summary>
    internal static MapPlace PlaceOf(string thing) => MapPlaces.In("BeachParty").First(place => place.Object == thing);

    /// <summary>-1 is what nobody has touched.</summary>
    internal static Sprite PictureOf(MapPlace place, int look) => PictureOf(place, $"{place.Object.ToLowerInvariant()}-{(look < 0 ? "old" : look)}");

    private static Sprite PictureOf(MapPlace place, [Names<Sprite>("map-beachparty/")] string name) =>
        Resources.Picture("map-beachparty/" + name) with { Pivot = place.Pivot, PixelsPerUnit = MapPlaces.PicturePixelsPerUnit };

    private static BeachSpot Add(SceneObject ground, string name, string find, Handlers touched)
    {
        var place = PlaceOf(name);
        var ring = new SceneObject("Ring", new Transform { LocalPosition = new(0, RingHeight, 0) })
        {
            new SpriteRenderer
            {
                Sprite = Resources.Picture("map-beach/ring") with { PixelsPerUnit = MapPlaces.PixelsPerUnit },
                SortingOrder = place.Order - 1,
            },
        };
        var spot = new BeachSpot { Picture = new() { SortingOrder = place.Order }, Ring = ring, Touched = touched, Place = place, Find = find };
        ground.Add(new SceneObject(name, new Transform { LocalPosition = place.Foot })
        {
            spot, spot.Picture, ring,
            new SceneObject("Touch", new Transform { LocalPosition = new(0, 0, -1) })
            {
                // The hit area is given by its corner, the collider by its middle: hence half the
                // size on top.
                new BoxCollider { Size = place.Hit.Size, Offset = place.Hit.Position + place.Hit.Size / 2 },
            },
        });
        return spot;
    }
}
