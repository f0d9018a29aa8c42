/*
 * Counts finished dialogues and at the second one creates two tasks, which light up the coins and
 * then the play button. Both are answered through the trigger button of the view.
 */
using Velvet.Tutorials;

namespace Decor;

/// <summary>The guide of a first room. It begins after the second dialogue, and points at the coins and then at the button to the next level.</summary>
public sealed partial class TutorialController
{
    private const int WhenToBegin = 2;
    private const string Highlight = "ff8400";

    private static readonly Vector2 CoinMargin = new(2.5f, 0.5f), PlayMargin = new(0.5f, 0.5f);

    private int dialogFinishCount;

    public Icon? coinIconImage { get; init; }
    public PushButton? playButton { get; init; }

    public void OnDialogFinish()
    {
        // The count rises with every call and matches only once. If the icon or the button is
        // missing at call 2, no guide follows, since call 3 no longer matches.
        if (++dialogFinishCount != WhenToBegin || coinIconImage is not { } coins || playButton is not { } play) return;
        _ = new PressButtonTask
        {
            startTime = 0.35f,
            triggerButton = view.triggerButton,
            OnPredicateTrue = view.SetInvisibleActive,
            OnStart = () =>
            {
                view.HighlightTarget(coins.Rect, CoinMargin);
                // HighlightTarget lays the trigger button over the coins, so taking touches
                // everywhere has to come after it.
                view.TakeTouchesEverywhere();
                view.SetTextColor("room1_start_tut_5", Highlight);
                view.Show();
            },
        };
        _ = new PressButtonTask
        {
            startTime = 0.2f,
            triggerButton = view.triggerButton,
            OnStart = () =>
            {
                view.HighlightTarget(play.Rect, PlayMargin);
                view.SetHand(play.Rect);
                view.SetText("room1_start_tut_6");
            },
            OnTrigger = () =>
            {
                // The trigger button takes the press in place of the play button, whose handlers
                // are therefore called here.
                play.Clicked.Call();
                view.Hide();
            },
        };
    }
}
