using System.Collections;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.App;

/// <summary>
/// A step without which the game cannot begin has failed. It is tried again by itself, since a disk may be slow to wake;
/// then the player sees what is wrong and what helps, and can try again or leave.
/// </summary>
public static class LaunchFailure
{
    /// <summary>The bundles have codes of their own, from 1.</summary>
    public const int NoTables = 3;

    /// <summary>The player's files may be there, and cannot be read.</summary>
    public const int NoRecords = 4;

    private const int Attempts = 5;

    /// <summary>Seconds between two looks at what is waited for.</summary>
    private const float Pause = 2;

    private const int Order = 31000;

    private static int failures;

    static LaunchFailure() => World.OnReset(static () => failures = 0);

    /// <param name="code">What has failed.</param>
    /// <param name="tryAgain">The step.</param>
    /// <param name="isOver">Asked every two seconds while the message is open. Once it says yes, the step is tried again without a touch.</param>
    public static void Handle(int code, Action tryAgain, Func<bool>? isOver = null)
    {
        if (++failures % Attempts == 0) Show(code, tryAgain, isOver);
        else tryAgain();
    }

    private static void Show(int code, Action tryAgain, Func<bool>? isOver)
    {
        var message = new SceneObject("Launch failure", new RectTransform());
        var window = new PopupWindow("Window", At(0, 0, 900, 760)) { TitleKey = "launch.failed.title" };
        var (touches, veil, jump) = (new CanvasTouches(), new Veil(), new Jump { Sound = "popup_open" });
        window.Add(jump);
        window.Add(new Caption("Text", TextLook.Heading, At(0, 110, 760, 300)) { Key = code == NoRecords ? "launch.unreadable" : "launch.failed" });
        var detail = new Caption("Detail", TextLook.Small, At(0, -80, 760, 50));
        // A player who knows the folder can make it readable again.
        if (code == NoRecords) detail.Label.Text = Folders.Saves;
        else detail.Key = ("launch.failed.code", code);
        window.Add(detail);
        window.Add(new PushButton("Quit", ButtonLook.Large(Tint.Pink), At(-195, -220, 350, 170)) { Key = "button.quit", Clicked = { GameManager_N.QuitGame } });
        window.Add(new PushButton("Retry", ButtonLook.Large(Tint.Green), At(195, -220, 350, 170)) { Key = "button.retry", Clicked = { TryAgain } });
        message.Add(new Canvas { SortingOrder = Order });
        message.Add(touches);
        message.Add(veil);
        message.Add(window);
        Scenes.Keep(message);
        if (isOver is not null) touches.StartRoutine(Watch());

        IEnumerator Watch()
        {
            do yield return Wait.RealSeconds(Pause);
            while (!isOver());
            TryAgain();
        }

        void TryAgain()
        {
            touches.StopAllRoutines();
            veil.Leave(() => World.Destroy(message));
            jump.Leave(tryAgain);
        }
    }
}
