/*
 * Shows the player's streak on the tree, counts down the time that the event has left and offers a
 * button to play on. Register ties the popup and its button at home to the event; Build puts the
 * window together, and Show fills it and starts the countdown, which closes the popup at the end.
 * A parcel that waits to be opened changes the path: the home event then names
 * PopupChristmasReward instead, and so does ShowNews.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Dressup;
using Popup;
using Velvet.Home;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The tree as it stands, how long it stays, and the way to the next win.</summary>
public sealed class PopupChristmasEvent : CardPopup
{
    public required ChristmasPanel Panel { get; init; }
    public required Caption timeText { get; init; }
    public required Heroine Heroine { get; init; }

    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupChristmasEvent, Build);
        // The conditions are functions, so the answer is worked out when it is asked for and not
        // when the module is loaded.
        HomeEvent.Add(new HomeEvent(PopupType.PopupChristmasEvent)
        {
            InPlace = static () => ChristmasPanel.ChristmasEventUtility.WaitingParcel is null ? null : PopupType.PopupChristmasReward,
            IsRunning = static _ => ChristmasPanel.ChristmasEventUtility.Available(),
            IsWaiting = static _ => ChristmasPanel.ChristmasEventUtility.WaitingParcel is not null,
            Button = new("Christmas", IsLeft: false, Place: 1, Rank: 1, "daily/icon-christmas"),
            Greeting = new(31, ChristmasPanel.ChristmasEventUtility.HasNews) { Show = ShowNews },
        });
    }

    public override void Show()
    {
        base.Show();
        // Needs a player: the streak is read from PlayerData.current without a check. It is put on
        // the panel before NoteSeen is called.
        Panel.ResetRewardTree(PlayerData.current!.WinStreakCount);
        ChristmasPanel.ChristmasEventUtility.NoteSeen(PlayerData.current);
        ChristmasScene.Dress(Heroine);
        Heroine.Play("wave");
        StartRoutine(TimeUpdate());
    }

    /// <summary>To the next level, or to the room that takes its place.</summary>
    public static void GetMoreChallenges() => GameDressupController.PlayOn();

    /// <summary>A parcel is shown by a popup of its own.</summary>
    private static void ShowNews()
    {
        // Without a waiting parcel the small picture at home is enough to show what became of the
        // streak.
        if (ChristmasPanel.ChristmasEventUtility.WaitingParcel is null) ChristmasPeek.Show();
        else PopupSystem.GetOpenBuilder().SetType(PopupType.PopupChristmasReward).Open();
    }

    private static SceneObject Build()
    {
        // The popup comes before its window, because the scene takes its panel, its heroine and
        // the popup itself as contents.
        var popup = new PopupChristmasEvent
        {
            Card = new(),
            Panel = new("Tree", At(0, -20, 940, 1400)),
            timeText = new("Time", TextLook.WhiteNumber with { Size = 42 }, new RectTransform().Fill(left: 54, right: 16)),
            Heroine = ChristmasScene.NewHeroine(),
        };
        var window = ChristmasScene.Build("PopupChristmasEvent", popup.Panel, popup.Heroine, popup, popup.Card);
        window.Add(new Panel("Clock", "kit/pill", At(0, 656, 336, 66))
        {
            new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -26, 4, 84, 84)),
            popup.timeText,
        });
        window.Add(new PushButton(
            "Play",
            ButtonLook.Large(Tint.Green),
            Pinned(Alignment.LowerCenter, 0, -50, 540, 170))
        { Key = "button.play", Clicked = { GetMoreChallenges } });
        window.CloseButton.Clicked.Add(popup.CloseInternal);
        return window;
    }

    private IEnumerator TimeUpdate()
    {
        // Looks once a second, so the end is noticed up to a second late. If no time is left at
        // the start, the text is never set and only the wait for closing remains.
        while (ChristmasPanel.ChristmasEventUtility.GetRemainingTimeInSeconds() is > 0 and var left)
        {
            timeText.Label.Text = TimeLeft.Of(left);
            yield return Wait.Seconds(1);
        }
        // The tree goes with the winter.
        yield return Wait.Until(() => MidnightClock.CanClose(this));
        CloseInternal();
    }
}
