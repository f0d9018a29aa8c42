using System.Collections;
using Popup;

namespace Velvet.Home;

/// <summary>Tells on a pill how long today still lasts.</summary>
public sealed class MidnightClock : Part
{
    private readonly Counting counting;

    public MidnightClock(string name, RectTransform place) : base(name, place)
    {
        var text = new Caption("Time", TextLook.WhiteNumber with { Size = 54 }, new RectTransform().Fill(left: 70, right: 20));
        Add(new Image { Sprite = Resources.Picture("kit/pill"), TakesTouches = false });
        Add(new Icon("Alarm", "icons/alarm-clock", RectTransform.Pinned(Alignment.MiddleLeft, -24, 4, 110, 110)));
        Add(text);
        Add(counting = new() { Text = text.Label });
    }

    /// <summary>Asked every second once another day has begun, until it answers true.</summary>
    public Func<bool>? NewDay { set => counting.NewDay = value; }

    /// <summary>A popup may go by itself: nothing lies over it, and nothing is under way in it.</summary>
    public static bool CanClose(PopupBase popup) => PopupSystem.Instance?.IsOnTop(popup) is true && popup.CanClose() && !Attention.IsAway;

    private sealed class Counting : Component
    {
        private const int Day = 86400;

        public required Label Text { get; init; }
        public Func<bool>? NewDay { get; set; }

        protected override void OnEnabled() => StartRoutine(Follow());

        private IEnumerator Follow()
        {
            var today = DateTimeUtility.GetNow().Date;
            while (DateTimeUtility.GetNow() is var now && (now.Date == today || NewDay?.Invoke() is false))
            {
                Text.Text = TimeUtil.HourMinuteSecond(now.Date == today ? Day - (int)now.TimeOfDay.TotalSeconds : 0);
                yield return Wait.Seconds(1);
            }
        }
    }
}
