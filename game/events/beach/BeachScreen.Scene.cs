/*
 * Builds the beach from the camera down to the buttons, and ends with the component that runs it.
 * BuildScene lays out the ground: floor, stirring layers, things, castle and crosses. AddScreen
 * then puts up the canvas, the guests and the host, and joins them in a BeachScreen and its
 * BeachShows, which share one camera, trail and castle. The order matters, as the later objects
 * take the earlier ones as required members.
 */
using Velvet.HomeMap;

namespace Velvet.Activities;

public sealed partial class BeachScreen
{
    private const string Pictures = "map-beach";

    /// <summary>People are nearer here than on the other maps.</summary>
    private const float PeopleSize = 1.9f;

    private static readonly Sway[] Waves =
    [
        new(540, 833, 1267, 600, 6, 2, 6.1f), new(333, 1900, 1000, 700, 7, 3, 7.3f), new(1000, 2200, 1000, 700, -7, 3, 8.2f),
    ];
    private static readonly Sway[] Surf = [new(900, 1900, 1725, 195, 7, 4, 4.9f), new(100, 1200, 195, 975, 5, 3, 5.6f), new(1700, 1200, 195, 975, -5, 3, 5.2f)];
    private static readonly Sway[] Palms =
    [
        new(240, 240, 460, 420, 11, 3, 5.3f), new(1800, 240, 460, 420, -11, 3, 4.7f),
        new(80, 520, 300, 300, 9, 3, 5.8f), new(1960, 500, 300, 300, -9, 3, 5.1f),
    ];

    /// <summary>What stands there besides the crosses, and how it stirs.</summary>
    private static readonly (string Name, Sway[] Sways)[] Things =
    [
        ("Stand", [new(290, 150, 560, 260, 5, 2, 5)]),
        ("Surfboards", []),
        ("Picnic", []),
        ("Parasol", [new(220, 160, 420, 300, 6, 2, 4.6f)]),
    ];

    internal static void BuildScene()
    {
        var view = SceneSetup.AddCamera(new());
        var camera = new MapCamera { View = view.Get<Camera>()! };
        var ground = new SceneObject("Beach") { camera, view };
        // The floor is twice as wide and high as the map, and lies at depth 1; the touch boxes of
        // the crosses are moved the other way, to -1 from their cross.
        ground.Add(new SceneObject("Floor", new Transform { LocalPosition = new(0, 0, 1) })
        {
            new BoxCollider { Size = 2 * new Vector2(MapPlaces.Width, MapPlaces.Height) / MapPlaces.PixelsPerUnit },
        });
        var layers = MapLayer.Of("Beach");
        foreach (var (name, sways, cell) in new[] { ("sea", Waves, 80), ("ground", Surf, 80), ("green", Palms, 60) })
            MapScenery.Add(ground, layers[name], Pictures, sways, cell);
        foreach (var (name, sways) in Things) AddThing(ground, name, sways);
        var castle = AddThing(ground, "SandCastle", [new(206, 60, 380, 130, 5, 2, 1.9f)]);
        var (levels, areas) = MapThings.NewLevels(BeachSpot.PlaceOf("SandCastle").Hit);
        castle.Owner.Add(levels);
        // The crosses need their handlers now, but the BeachScreen whose Play they shall call does
        // not exist yet. So they all get this one empty list, and AddScreen fills it at the end.
        var touched = new Handlers();
        var trail = BeachSpot.AddAll(ground, touched);
        AddScreen(ground, camera, [.. trail], castle, areas, touched);
    }

    private static LivingSprite AddThing(SceneObject ground, string name, Sway[] sways)
    {
        var place = BeachSpot.PlaceOf(name);
        // Picture 0 of a thing is named after its place in lower case: "SandCastle" gives
        // "sandcastle-0".
        var picture = new LivingSprite { Sprite = BeachSpot.PictureOf(place, 0), SortingOrder = place.Order, Sways = sways };
        ground.Add(new SceneObject(name, new Transform { LocalPosition = place.Foot }) { picture });
        return picture;
    }

    private static void AddScreen(SceneObject ground, MapCamera camera, BeachSpot[] trail, LivingSprite picture, VariableLevelCollider areas, Handlers touched)
    {
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, SortingOrder = MapScreen.OverMap });
        var bubbles = new SceneObject("Bubbles", new RectTransform().Fill());
        var hud = new BeachHud("Hud");
        screen.Add(bubbles);
        screen.Add(hud);
        BubbleExtension.SetBubbleParent(bubbles.Transform);
        MapShow.AddTo(screen);
        screen.Add(new SceneObject("Panels", new RectTransform().Fill()) { new PopupPanelManager() });
        // Only these two are kept, since the shows move them. The guests added below just stand
        // there.
        var digger = BeachGuest.AddTo(ground, "nerys", 338, 1300, PeopleSize);
        // Beside the trail: whoever stands in front of a cross hides what can be dug for.
        var kaya = BeachGuest.AddTo(ground, "kaya", 100, 1070, PeopleSize);
        BeachGuest.AddTo(ground, "customer-2", 345, 820, PeopleSize);
        BeachGuest.AddTo(ground, "button", 992, 846, PeopleSize * 0.84f);
        var host = new SceneObject("Host", new Transform { LocalPosition = MapPlaces.Local(540, 480) });
        ground.Add(host);
        var castle = new BeachCastle(picture, areas);
        // The order of Bathers counts: Flood pairs them with its dry places one by one, so nerys
        // gets the first and kaya the second. A third bather would need a third dry place, or the
        // pairing leaves it out.
        var beach = new BeachScreen
        {
            Camera = camera,
            Trail = trail,
            Castle = castle,
            Hud = hud,
            Shows = new() { Ground = ground, Camera = camera, Trail = trail, Digger = digger, Bathers = [digger, kaya], Castle = castle, Host = host },
        };
        ground.Add(beach.Shows);
        ground.Add(beach);
        // A touch on the next cross and the play button take the same way; Play itself checks that
        // the beach is at rest.
        touched.Add(beach.Play);
        hud.PlayButton.Clicked.Add(beach.Play);
        hud.HomeButton.Clicked.Add(GoHome);
    }
}
