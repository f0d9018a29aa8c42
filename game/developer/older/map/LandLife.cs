/*
 * Fills the map with figures that move by themselves. AddTo places the people, the cat, the
 * butterflies and the dolphin; AddGulls places the birds apart from them. People and butterflies
 * are built alike: NewFigure loads the drawing, a LandWalker gets it together with its places, and
 * both go under one object that stands at the first place. Only the people and the cat get a
 * button.
 */
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>People and animals of the land. Each has a lawn of its own, so nobody stands on a stage.</summary>
internal static class LandLife
{
    /// <summary>Figures are drawn for a map that is seen from nearer.</summary>
    private const float Size = 0.5f;

    /// <summary>Feet hold the ground at so many pixels of the drawing a second.</summary>
    private const float WalkPace = 197, CatPace = 91, FlightPace = 150;

    public static void AddTo(SceneObject land)
    {
        Add(land, "kaya-front", "wave", WalkPace, new(312, 1150, 1), new(420, 1156, 1), new(362, 1140, 0.99f));
        Add(land, "aurelio-front", "wave", WalkPace, new(800, 1320, 1.1f), new(930, 1356, 1.12f), new(868, 1344, 1.11f));
        Add(land, "button-front", "happy", CatPace, new(850, 1300, 1.1f), new(950, 1356, 1.12f), new(946, 1290, 1.09f));
        AddButterfly(land, "Map/Life/butterfly-yellow", new(180, 1450, 1), new(246, 1486, 1.1f), new(420, 1300, 0.9f), new(250, 1286, 0.9f));
        AddButterfly(land, "Map/Life/butterfly-blue", new(430, 770, 0.9f), new(790, 905, 0.95f), new(930, 985, 1), new(600, 905, 0.95f));
        land.Add(new SceneObject("Sea", At(394, -590, 300, 200)) { new LeapingDolphin() });
    }

    /// <summary>They fly in front of the clouds.</summary>
    public static void AddGulls(SceneObject land)
    {
        // The index gives each bird a longer wing beat than the one before, 0.5, 0.57 and 0.64, so
        // the three do not stay in step.
        foreach (var (i, place) in new LandPlaces.Place[] { new(300, 330, 0.5f), new(730, 290, 0.42f), new(250, 380, 0.36f) }.Index())
            land.Add(new Icon("Gull", "stage-map/gull", place.Of(76, 36))
            {
                new Cloud(),
                new PresetTween
                {
                    Make = gull => Tween.ScaleY(gull.Transform, place.Scale * 0.45f, 0.5f + i * 0.07f).Ease(Ease.InOutSine).Loop(backAndForth: true),
                },
            });
    }

    /// <summary>
    /// The name serves twice, as the end of the drawing's path and as the name of the object, so
    /// changing it also changes what is loaded. At least one place is needed, since places[0] is
    /// read.
    /// </summary>
    private static void Add(SceneObject land, [Names<SkeletonDataAsset>("Map/People/")] string who, [Names<MySkel.Animation>] string greeting, float pace,
        params LandPlaces.Place[] places)
    {
        // Made before the objects, because the same button is tied to the walker's Greet here and
        // then put on the touch field below.
        var touch = new Button();
        var walker = new LandWalker { Figure = NewFigure($"Map/People/{who}", "idle"), Places = places, Size = Size, Pace = pace, Greeting = greeting };
        touch.Clicked.Add(walker.Greet);
        land.Add(new SceneObject(who, places[0].Of(180, 300))
        {
            walker,
            new Icon("Shadow", "kit/shadow", Pinned(Alignment.LowerCenter, 0, -14, 130, 34)) { Image = { Color = Color.White.WithA(0.5f) } },
            new SceneObject("Figure", Pinned(Alignment.LowerCenter, 0, 0, 0, 0)) { walker.Figure },
            // Whoever touches a stage behind a head means the stage.
            new SceneObject("Touch", Pinned(Alignment.LowerCenter, 0, 0, 150, 170)) { new Hitbox(), touch },
        });
    }

    private static void AddButterfly(SceneObject land, [Names<SkeletonDataAsset>] string picture, params LandPlaces.Place[] flowers)
    {
        // Names its own animations for moving and resting, and sets no greeting, as there is no
        // button to ask for one.
        var walker = new LandWalker { Figure = NewFigure(picture, "rest"), Places = flowers, Size = Size, Pace = FlightPace, Walk = "fly", Rest = "rest" };
        land.Add(new SceneObject("Butterfly", flowers[0].Of(80, 66))
        {
            walker,
            new SceneObject("Figure", Pinned(Alignment.LowerCenter, 0, 0, 0, 0)) { walker.Figure },
        });
    }

    /// <summary>
    /// The drawing itself takes no touches; for people and the cat the Hitbox beside it does.
    /// </summary>
    private static MySkeletonGraphic NewFigure([Names<SkeletonDataAsset>] string path, [Names<MySkel.Animation>] string animation) => new()
    {
        skeletonDataAsset = Resources.Load<SkeletonDataAsset>(path),
        startingAnimation = animation,
        startingLoop = true,
        TakesTouches = false,
    };
}
