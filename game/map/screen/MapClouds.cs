using System.Collections;
using Velvet.App;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Clouds over everything: they part when the player comes to the map, and close between two maps.</summary>
public sealed class MapClouds : Component
{
    /// <summary>Over popups and panels.</summary>
    private const int OverAll = 30000;

    private readonly LoadingAnimBase clouds;
    private readonly bool travels;
    private bool isCovered;
    private bool isOpen;

    static MapClouds() => World.OnReset(static () => IsUnderWay = false);

    private MapClouds(LoadingAnimBase clouds, bool travels) => (this.clouds, this.travels) = (clouds, travels);

    /// <summary>They are before the map.</summary>
    public static bool IsUnderWay { get; private set; }

    /// <summary>Shows the map that lies behind closed clouds as soon as nothing else covers it.</summary>
    public static void Part() => Add(travels: false, static skeleton => new LoadingScreenAnim { loadingSkel = skeleton });

    /// <summary>Goes to the player's present map.</summary>
    public static void Travel() => Add(travels: true, static skeleton => new MapSwitchAnim { Anim = skeleton });

    protected override void OnFirstFrame()
    {
        clouds.SetCallback(() => isCovered = true, () => isOpen = true);
        StartRoutine(travels ? Go() : Open());
    }

    private static void Add(bool travels, Func<MySkeletonGraphic, LoadingAnimBase> kind)
    {
        if (IsUnderWay) return;
        IsUnderWay = true;
        var skeleton = new MySkeletonGraphic
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/Clouds"),
            startingAnimation = travels ? "in" : "still",
            startingLoop = !travels,
        };
        var clouds = kind(skeleton);
        var screen = new SceneObject("Clouds", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.OverAll, SortingOrder = OverAll },
            new CanvasTouches(),
            new SceneObject("Cover", new RectTransform().Fill()) { new TouchArea() },
            new SceneObject("Sky", new RectTransform()) { skeleton, clouds },
            new MapClouds(clouds, travels),
        };
        Scenes.Keep(screen);
    }

    private IEnumerator Go()
    {
        clouds.Play(folding: true);
        yield return Wait.Until(() => isCovered);
        Scenes.AreHidden = true;
        yield return Scenes.Load(LoadSceneUtility.DressupScene);
        Resources.FreeUnused();
        yield return Open();
    }

    private IEnumerator Open()
    {
        yield return Wait.Until(static () => !LoadingScreenController.HidesScene);
        Scenes.AreHidden = false;
        clouds.Play(folding: false);
        Sounds.Play("wind");
        yield return Wait.Until(() => isOpen);
        IsUnderWay = false;
        World.Destroy(Owner);
    }
}
