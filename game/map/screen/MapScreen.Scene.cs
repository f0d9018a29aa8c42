using Velvet.Home;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

public sealed partial class MapScreen
{
    /// <summary>The interface lies over everything on the map.</summary>
    public const int OverMap = 20000;

    /// <summary>Things that are drawn later are touched first.</summary>
    private const float TouchDepth = 0.001f;

    /// <summary>Other rooms add what lives on the ground, and its buttons.</summary>
    internal static event Action<MapType, SceneObject>? GroundBuilt, HudBuilt;

    internal static void BuildScene()
    {
        // The map on which the player was last, also after a restart.
        var map = UserModel.Current is { } user ? user.CurrentMap = user.LastMap : MapType.House;
        var view = SceneSetup.AddCamera(new());
        var camera = new MapCamera { View = view.Get<Camera>()! };
        var ground = new SceneObject("Ground", new Transform { LocalPosition = new(0, MapPlaces.GroundHeight, 0), LocalRotation = Quaternion.Euler(90, 0, 0) }) { camera, view };
        ground.Add(new SceneObject("Floor", new Transform { LocalPosition = new(0, 0, 1) })
        {
            new BoxCollider { Size = 2 * new Vector2(MapPlaces.Width, MapPlaces.Height) / MapPlaces.PixelsPerUnit },
        });
        MapScenery.AddTo(ground, map);
        foreach (var area in AreaConfig.Current.items.Where(area => area.MapType == map.ToString()))
            foreach (var place in MapPlaces.In(area.id)) ground.Add(NewThing(place));
        MapOrderTags.AddTo(ground, map);
        MapLife.AddTo(ground, map);
        if (map == MapType.House) DarkAttic.AddTo(ground);
        GroundBuilt?.Invoke(map, ground);
        foreach (var face in ActivityFace.All) if (face.OnGround(map) is { } guest) ground.Add(guest);
        AddScreen(map, ground, camera);
    }

    private static void AddScreen(MapType map, SceneObject ground, MapCamera camera)
    {
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, SortingOrder = OverMap });
        var hud = new SceneObject("Hud", new RectTransform().Fill());
        var (group, over) = (new FadeGroup(), new FadeGroup());
        screen.Add(over);
        hud.Add(group);
        screen.Add(hud);
        // Placed by its middle, at which lessons point.
        var play = MapMain.AddTo(hud, new() { Anchor = Vector2.Zero, Size = new(726, 196), AnchoredPosition = new(657, MapPlaces.Height - 1730) });
        ButtonHome.AddTo(hud, FromCorner(62, 1640, 188, 180));
        var dress = new PushButton("Dressing room", ButtonLook.Side, FromCorner(76, 1470, 160, 148))
        {
            Icon = "map-ui/gown",
            Sound = "cloth_off",
            Clicked = { HomeScene.GoToDressingRoom },
        };
        hud.Add(dress);
        HudBuilt?.Invoke(map, hud);
        foreach (var face in ActivityFace.All) if (face.OnPlay is { } decorate) play.buttonPlay.Add(decorate());
        MapButtons.AddTo(hud, map);
        // It can be touched, so it lies over what people say.
        var bubble = TaskBubble.AddTo(hud);
        BubbleExtension.KeptClear = new((RectTransform)bubble.Face.Transform, Buttons: 320);
        var flow = new TaskFlow { Bubble = bubble };
        MapShow.AddTo(screen);
        MapVisitUnlockSkinItem.AddTo(screen);
        SkinCustomizePanel.AddTo(screen);
        // Looks cost coins, so the counters stay in sight.
        screen.Add(new UserInfoBar("Player") { Stars = { Clicked = { AddStarBox.Open } } });
        BlackBar.AddTo(screen);
        MapLessons.AddTo(screen);
        Closeup.AddTo(screen);
        BlackScreen.AddTo(screen);
        Letter.AddTo(screen);
        SkipButton.AddTo(screen);
        screen.Add(NewRing());
        screen.Add(new SceneObject("Panels", new RectTransform().Fill()) { new PopupPanelManager() });
        var shown = new MapScreen { Map = map, Ground = ground, Screen = screen, Hud = group, Over = over, Camera = camera, Tasks = flow, Main = play };
        _ = new SceneObject("Map") { shown, flow, new MapGreetings { Map = shown } };
        // Coins are spent here, too.
        shown.CallRepeatedly(() => dress.Count = HomeScene.PayableThings(), 1);
    }

    /// <summary>Places of the drawings, which count from the upper left corner.</summary>
    private static RectTransform FromCorner(float x, float y, float width, float height) => Pinned(Alignment.LowerLeft, x, MapPlaces.Height - y - height, width, height);

    private static SceneObject NewThing(MapPlace place)
    {
        var thing = new SceneObject(place.Id, new Transform { LocalPosition = place.Foot })
        {
            MapThings.New(place),
            // Lessons light what they tell of.
            new TutorialedObj(),
            new SceneObject("Skins"),
            new SceneObject("Collider", new Transform { LocalPosition = new(0, 0, -place.Order * TouchDepth) })
            {
                new BoxCollider { Size = place.Touch.Size, Offset = place.Touch.Position + place.Touch.Size / 2 },
            },
        };
        MapThings.Complete(thing);
        return thing;
    }

    private static SceneObject NewRing()
    {
        var bar = new Image { Sprite = Resources.Picture("kit/progress-fill"), TakesTouches = false };
        return new SceneObject("Hold", new RectTransform { Anchor = Vector2.Zero, Size = new(200, 44) })
        {
            // A lesson may have lifted the thing that is held, and the ring lies over that too.
            new Canvas { OverridesSorting = true, SortingLayer = SortingLayers.Find(TutorialedObj.Layer), SortingOrder = 1 },
            new Image { Sprite = Resources.Picture("kit/progress"), TakesTouches = false },
            new SceneObject("Bar", new RectTransform().Fill(7, 7, 7, 7)) { bar },
            new EditorPressProgress { bar = bar },
        };
    }
}
