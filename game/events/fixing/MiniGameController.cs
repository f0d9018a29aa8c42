/*
 * Connects the request to fix a room with the game that runs it. Register hooks RoomToFix.Begin
 * when the module loads, and the hook passes the data to Current, or does nothing while there is
 * none. Fill has to put the controller on a stage first, with the game built but switched off.
 * Init then switches it on and gives it the level.
 */
using System.Runtime.CompilerServices;
using Velvet.Adverts;
using Yq.Tracker;

namespace Velvet.Activities;

/// <summary>Runs the scene of the small games.</summary>
public sealed class MiniGameController : Component
{
    static MiniGameController() => World.OnReset(static () => Current = null);

    /// <summary>None outside of that scene.</summary>
    public static MiniGameController? Current { get; private set; }

    public required FixingController fixingGame { get; init; }

    [ModuleInitializer]
    internal static void Register() => RoomToFix.Begin = static data => Current?.Init(data);

    public void Init(MiniGameData? data)
    {
        if (data is not { type: MiniGameType.FixingGame })
        {
            JxDebug.LogError("Can not define data");
            return;
        }
        fixingGame.Owner.Active = true;
        // An unknown level gives null here, and FixingController.Init then returns without setting
        // up a room.
        fixingGame.Init(Templates.Find(data.levelObject)?.Get<FixingLevel>());
    }

    internal static void BuildScene()
    {
        SceneSetup.AddCamera(new() { Background = Palette.Plum });
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(stage);
        Fill(stage);
    }

    /// <summary>The stage on which a room is set up.</summary>
    public static void Fill(SceneObject stage)
    {
        var fixing = FixingController.Build();
        fixing.Owner.Active = false;
        stage.Add(fixing.Owner);
        stage.Add(new MiniGameController { fixingGame = fixing });
    }

    protected override void OnCreate()
    {
        Current = this;
        YqTracker.SetScene("Mini Game");
        AdvertisementManager.Instance?.HideBannerAd();
    }

    protected override void OnDestroyed()
    {
        // A newer controller may have taken the place already, and it must not be cleared by the
        // end of an older one.
        if (Current == this) Current = null;
    }
}
