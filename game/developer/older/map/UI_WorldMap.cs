/*
 * Builds the stage map screen and wires its parts together. New makes the land with its
 * decorations, then the stage buttons, the bar and the popups, and joins them in one scene object.
 * A touch on Play goes to the stage manager, one on the stars to the stage list, and one on either
 * car to the car port. StartUI lets the manager enter the map and hands it the bar's Refresh;
 * GoBack closes one open layer or leaves the map.
 */
using Velvet.BoardCore;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>The stage map: a way over two isles, with a button for each stage.</summary>
public sealed class UI_WorldMap : UI_Base
{
    public required StageItemManager Stages { get; init; }
    public required WorldMapUI Bar { get; init; }
    public required StageSelect Select { get; init; }
    public required StageStart Start { get; init; }

    public static UI_WorldMap New()
    {
        var land = StageMap.Land("stage-map/world-land");
        land.Add(NewLava());
        foreach (var (i, place) in LandPlaces.Lotuses.Index())
            land.Add(new Icon("Lotus", i % 2 == 0 ? "stage-map/lotus-pink" : "stage-map/lotus-white", place.Of(132, 96, 0, 14)) { new csLotusAnim() });
        foreach (var (i, place) in LandPlaces.Clouds.Index())
            land.Add(new Icon("Cloud", i % 2 == 0 ? "stage-map/cloud-1" : "stage-map/cloud-2", place.Of(350, 160, 9, 14)) { new Cloud() });
        foreach (var tree in LandPlaces.Blossoms) land.Add(NewTree(tree));
        land.Add(NewCar());
        LandLife.AddGulls(land);
        // One StageStart is shared: the stage buttons and the stage list both get this instance,
        // and GoBack asks the same one whether it is open.
        var start = new StageStart();
        var stages = StageItemManager.New(land, start);
        LandLife.AddTo(land);
        var play = new PushButton("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 117, 60, 726, 190))
        {
            Key = "button.play",
            SubtitleKey = ("workshop.stage", 1),
        };
        var car = new PushButton("Car port", ButtonLook.Side with { IconShare = 0.84f }, Pinned(Alignment.LowerLeft, 62, 60, 188, 184))
        {
            Icon = "older/truck-1",
        };
        var bar = new WorldMapUI("Bar") { Play = play };
        var select = new StageSelect(start);
        var screen = new UI_WorldMap { m_GameState = GAMESTATE.WorldMap, Stages = stages, Bar = bar, Select = select, Start = start };
        play.Clicked.Add(stages.NextStagePlay);
        car.Clicked.Add(openCarPort);
        // The way is read from the manager at the touch, not while the screen is being built.
        bar.Stars.Clicked.Add(() => WorldMapUI.IfTouched(() => select.Open(stages.Way)));
        // The initializer hangs everything into the scene, so the new object needs no variable.
        // The gifts popup comes last because it has to lie over the rest.
        _ = new SceneObject("World map", new RectTransform().Fill()) { screen, stages, land, bar, play, car, select, start, bar.Gifts.Owner };
        return screen;
    }

    public override void StartUI()
    {
        base.StartUI();
        Stages.EnterWorldMap(Bar.Refresh);
    }

    public override void GoBack()
    {
        // One layer goes per call. With both popups open, this call closes the start popup and
        // leaves the list for the next one.
        if (Start.Item.Active) Start.Close();
        else if (Select.Item.Active) Select.Item.Active = false;
        else StageMap.Leave();
    }

    private static void openCarPort() => WorldMapUI.IfTouched(static () => GameManager.Instance.SetGameState(GAMESTATE.CarPort));

    /// <summary>The car that sells ice cream on the isle leads to the port too.</summary>
    private static SceneObject NewCar()
    {
        var door = new Button();
        door.Clicked.Add(openCarPort);
        var car = new MySkeletonGraphic
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/Life/icecream-car"),
            startingAnimation = "stillC",
            startingLoop = true,
            TakesTouches = false,
        };
        return new("Ice cream car", LandPlaces.Car.Of(500, 660, 0, 330))
        {
            new Hitbox(), door, new TouchFeel(), new SceneObject("Picture", Pinned(Alignment.LowerCenter, 0, 0, 0, 0)) { car },
        };
    }

    /// <summary>A touch on a tree in blossom lets its petals fall.</summary>
    private static SceneObject NewTree(LandPlaces.Place place)
    {
        // csEffPlant searches below its own object for the effect, so the petals have to be a
        // child of the same tree; otherwise a touch plays nothing.
        var petals = ParticleEffect.Build("blossom-shake", "Petals", size: ParticleEffect.OnCanvas);
        var (plant, touch) = (new csEffPlant(), new Button());
        touch.Clicked.Add(plant.playEff);
        return new("Tree", place.Of(150, 170)) { new Hitbox(), touch, new TouchFeel(), plant, petals };
    }

    private static SceneObject NewLava()
    {
        var lava = new csEffLava();
        var pools = new SceneObject("Lava", new RectTransform().Fill()) { lava };
        foreach (var place in LandPlaces.Lava)
        {
            var (drop, bubble) = (new Icon("Drop", "stage-map/caramel-drop", At(0, 10, 32, 48)), new Icon("Bubble", "stage-map/caramel-bubble", At(0, 12, 60, 60)));
            // Both lists grow in the same pass, since csEffLava pairs drop and bubble by index. An
            // entry in one list alone would shift the pairs after it.
            lava.LavaUps.Add(drop);
            lava.LavaBubbles.Add(bubble);
            pools.Add(new SceneObject("Pool", place.Of(240, 104)) { drop, bubble });
        }
        return pools;
    }
}
