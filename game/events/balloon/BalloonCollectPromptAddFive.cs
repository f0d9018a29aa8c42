/*
 * Shows how many bombs the player would give up by leaving the level, and lets them stay or go.
 * Register hands Build to the popup manager, which can then make the window by its asset path and
 * type. Build lays out the window around one prompt, and the prompt fills in the count when it is
 * shown.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Asks before a level is given up whose bombs the balloon needs.</summary>
public sealed partial class BalloonCollectPromptAddFive : QuitPrompt
{
    public const string CLOSE_EVENT = "BalloonCollectPromptAddFive_CLOSE_EVENT";

    /// <summary>Bombs made in the level that runs.</summary>
    public static partial int BombsOfLevel { get; }

    public required Label _textCountCollected { get; init; }

    protected override string CloseEvent => CLOSE_EVENT;

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<BalloonCollectPromptAddFive>(
            "Assets/Art/AbResources/Activity/DailyEventBalloon/MapUIBalloon_CollectPrompt", PopupPanelType.BalloomPromptAddFive, Build);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Build leaves this label without words, because the count belongs to the level that is
        // running at the moment of showing.
        _textCountCollected.Show(("balloon.quit", BombsOfLevel));
    }

    private static SceneObject Build()
    {
        var words = new Caption("Words", TextLook.Heading with { Size = 50 }, At(0, 0, 760, 130));
        // The caption has to exist before the prompt, whose required label is taken from it.
        // Stakes is created here and placed in the window below.
        var box = new BalloonCollectPromptAddFive { _textCountCollected = words.Label, Stakes = new() };
        // The window's close button does the same as "Keep playing". Only "Leave" calls OnClose,
        // so dismissing the window does not give the level up.
        return new PopupWindow("MapUIBalloon_CollectPrompt", width: 900)
        {
            TitleKey = "balloon.title",
            CloseButton = { Clicked = { box.KeepPlaying } },
            Inside =
            {
                box,
                new Icon("Balloons", "events/balloon-event", At(0, 0, 260, 340)),
                words,
                box.Stakes,
                new PushButton("Keep playing", ButtonLook.Large(Tint.Green), At(0, 0, 680, 170)) { Key = "grid.keepPlaying", Clicked = { box.KeepPlaying } },
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("Leave", ButtonLook.Small(Tint.Pink), At(0, 0, 380, 122)) { Key = "grid.leave", Clicked = { box.OnClose } },
                },
            },
        };
    }
}
