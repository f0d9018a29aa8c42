/*
 * Asks over a running level whether to keep playing or leave. The continue button, the window's
 * close button and the escape key all run OnContinueClick, while the leave button runs
 * OnQuitClick. Both share isAnswered, so the first press decides and later ones return at once.
 * Until the box closes, each frame brings the stakes up to date and, when they change, the
 * question with them.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>Asks whether the player means to leave a level that has been begun.</summary>
public sealed class LevelQuit : PopupPanel
{
    /// <summary>Seconds for which the two friends are glad before the level goes on.</summary>
    private const float Smile = 0.35f;

    /// <summary>Only the first answer counts.</summary>
    private bool isAnswered;

    public required Onlookers Friends { get; init; }
    public required Caption Question { get; init; }
    public required LevelStakes Stakes { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<LevelQuit>("Popup/QuitConfirm", PopupPanelType.QuitConfirm, Build);

    public void OnContinueClick()
    {
        if (isAnswered) return;
        isAnswered = true;
        Friends.Mood = "happy";
        // The flag is set before this delay, so a press on Leave within the 0.35 seconds can't
        // turn the answer round.
        CallLater(() => Close(), Smile);
    }

    public void OnQuitClick()
    {
        if (isAnswered) return;
        isAnswered = true;
        Close(PopupPanelCloseType.OK);
        LevelController.current?.ComfirmQuitGame();
    }

    protected override void OnEscape() => OnContinueClick();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Build gives the question no key; it gets one through Refresh, so this call comes before
        // the first frame.
        Refresh();
        Friends.Mood = "sad";
        Friends.Greet();
    }

    protected override void OnFrame() => Refresh();

    /// <summary>Endless lives may end while the player thinks.</summary>
    private void Refresh()
    {
        // The key is left alone unless Stakes.Refresh returns true; then an active stakes item
        // selects "grid.wouldLose" and an inactive one "level.unfinished".
        if (Stakes.Refresh()) Question.Key = Stakes.Item.Active ? "grid.wouldLose" : "level.unfinished";
    }

    private static SceneObject Build()
    {
        var box = new LevelQuit { Friends = new(), Question = new("Question", TextLook.Heading with { Size = 50 }, At(0, 0, 860, 64)), Stakes = new() };
        return new PopupWindow("QuitConfirm", width: 960, y: -190)
        {
            Above = { box.Friends },
            TitleKey = "grid.leaving",
            CloseButton = { Clicked = { box.OnContinueClick } },
            Inside =
            {
                box,
                box.Question,
                box.Stakes,
                new PushButton("Keep playing", ButtonLook.Large(Tint.Green), At(0, 0, 760, 190)) { Key = "grid.keepPlaying", Clicked = { box.OnContinueClick } },
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("Leave", ButtonLook.Small(Tint.Pink), At(0, 0, 380, 126)) { Key = "grid.leave", Clicked = { box.OnQuitClick } },
                },
            },
        };
    }
}
