using System.Collections;
using Velvet.Sessions;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Clouds over everything: they part when the player comes to the map, and close between two maps.</summary>
public sealed class MapClouds : Component
{
    /// <summary>Over popups and panels.</summary>
    private const int OverAll = 30000;

    /// <summary>They draw together for a moment before they part, and must not bare the corners.</summary>
    private const float Spare = 1.15f;

    private const float GatherTime = 0.25f;

    private static MapClouds? current;

    private readonly LoadingAnimBase clouds;
    private readonly FadeGroup sky;
    private readonly SceneObject cover = new("Cover", new RectTransform().Fill()) { new Hitbox() };
    private readonly bool travels;
    private bool isCovered;
    private bool isOpen;

    static MapClouds() => World.OnReset(static () => current = null);

    private MapClouds(LoadingAnimBase clouds, FadeGroup sky, bool travels) => (this.clouds, this.sky, this.travels) = (clouds, sky, travels);

    /// <summary>They still hide the map.</summary>
    public static bool IsUnderWay => current is not null;

    /// <summary>Shows the map that lies behind closed clouds as soon as nothing else covers it.</summary>
    public static void Part() => Add(travels: false, static skeleton => new LoadingScreenAnim { loadingSkel = skeleton });

    /// <summary>Goes to the player's present map.</summary>
    public static void Travel() => Add(travels: true, static skeleton => new MapSwitchAnim { Anim = skeleton });

    /// <summary>The map can be used from now on, while the last of them fly away.</summary>
    public static void LetThrough()
    {
        World.Destroy(current?.cover);
        current = null;
    }

    protected override void OnFirstFrame()
    {
        clouds.SetCallback(() => isCovered = true, () => isOpen = true);
        StartRoutine(travels ? Go() : Gather());
    }

    private static void Add(bool travels, Func<MySkeletonGraphic, LoadingAnimBase> kind)
    {
        if (IsUnderWay) return;
        var skeleton = new MySkeletonGraphic
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/Clouds"),
            startingAnimation = travels ? "in" : "still",
            startingLoop = !travels,
        };
        var (clouds, sky) = (kind(skeleton), new FadeGroup());
        current = new(clouds, sky, travels);
        var screen = new SceneObject("Clouds", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.OverAll, SortingOrder = OverAll },
            new CanvasTouches(),
            current.cover,
            new SceneObject("Sky", new RectTransform { LocalScale = new(Spare, Spare, 1) }) { skeleton, clouds, sky },
            current,
        };
        Scenes.Keep(screen);
    }

    /// <summary>They come over the curtain while it is still closed.</summary>
    private IEnumerator Gather()
    {
        if (LoadingScreenController.HidesScene)
        {
            sky.Alpha = 0;
            yield return Wait.Until(static () => !Scenes.AreHidden);
            yield return Tween.Fade(sky, 1, GatherTime);
        }
        yield return Open();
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
        if (current == this) current = null;
        World.Destroy(Owner);
    }
}
