using System.Collections;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.App;

/// <summary>The first thing on the screen. It makes room for the start at once; should that take long, there is a way out.</summary>
public sealed class LauncherLoader : Component
{
    private const float Delay = 0.1f;
    private const float Patience = 1;

    /// <summary>Makes the player's folder this program's own; false while another one plays with it.</summary>
    public static Func<bool> TakeFolder { get; set; } = static () => true;

    public required FadeGroup Exit { get; init; }

    internal static void BuildScene()
    {
        var exit = new FadeGroup { Alpha = 0, BlocksTouches = false };
        SceneSetup.AddCamera(new());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(new Splash("Splash")
        {
            new LauncherLoader { Exit = exit },
            new PushButton("Quit", ButtonLook.Small(Tint.Purple), Pinned(Alignment.LowerCenter, 0, 80, 480, 112))
            {
                Key = "quit.game",
                Clicked = { GameManager_N.QuitGame },
                Inside = { exit },
            },
        });
    }

    protected override void OnCreate()
    {
        // The button takes touches only once it can be seen.
        CallLater(() => Exit.BlocksTouches = true, 2 * Patience);
        Tween.Fade(Exit, 1, Patience).Delay(Patience);
        StartRoutine(GoOn());
    }

    private static IEnumerator GoOn()
    {
        yield return Wait.Seconds(Delay);
        yield return null;
        Begin();
    }

    /// <summary>Nothing begins before the player's files have been read: a game that began without them would take their place.</summary>
    private static void Begin()
    {
        if (OpenFiles()) Scenes.Load(LoadSceneUtility.StartScene);
        else LaunchFailure.Handle(LaunchFailure.NoRecords, Begin, OpenFiles);
    }

    private static bool OpenFiles()
    {
        KnownFiles.Forget();
        return TakeFolder() && Preferences.TryOpen() && PlayerFiles.Open();
    }
}
