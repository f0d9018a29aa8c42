/*
 * Builds the event buttons for one edge of the home and keeps them current. The constructor makes
 * one button for each distinct look on its side. Once enabled, a routine goes over them every
 * second, asks which running event each stands for, and hides, moves and labels the button
 * accordingly. A click asks the same question afresh, opens that event and raises the count of its
 * look, which passes the turn on. The counts are static, so columns share them.
 */
using System.Collections;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The buttons of the events along one edge of the home. They close up where nothing runs, and tell how long it lasts.</summary>
public sealed class HomeEventColumn : Component
{
    private const float Side = 164, Step = 206, Margin = 44, Top = -190;

    /// <summary>How often the player has opened something in a place: those that share one take turns in it.</summary>
    private static readonly Dictionary<HomeButton, int> Turns = [];

    private readonly List<(HomeButton Look, PushButton Button, SceneObject Clock, Caption Time)> buttons = [];

    /// <summary>
    /// The counts are static and would otherwise outlive a reset of the world.
    /// </summary>
    static HomeEventColumn() => World.OnReset(Turns.Clear);

    /// <summary>The column as it stands in the tree.</summary>
    public RectTransform Rect { get; }

    public HomeEventColumn(string name, bool isLeft)
    {
        Rect = Pinned(isLeft ? Alignment.UpperLeft : Alignment.UpperRight, isLeft ? Margin : -Margin, Top, Side, Side);
        Item = new(name, Rect) { this };
        // Looks are records, so events with equal ones share a single button, and events without a
        // button drop out.
        foreach (var look in HomeEvent.All.Select(static row => row.Button).OfType<HomeButton>()
            .Where(look => look.IsLeft == isLeft).Distinct().OrderBy(static look => look.Place)) Item.Add(NewButton(look));
    }

    public SceneObject Item { get; }

    protected override void OnEnabled() => StartRoutine(Follow());

    private PushButton NewButton(HomeButton look)
    {
        var button = new PushButton(look.Name, ButtonLook.Side, Pinned(Alignment.UpperCenter, 0, 0, Side, Side)) { Icon = look.Picture };
        if (look.Above is { } above) button.Inside.Add(above());
        var time = new Caption("Time", TextLook.WhiteNumber with { Size = 32 }, new RectTransform().Fill(12, 0, 12, 0));
        var clock = new Panel("Clock", "kit/pill", Pinned(Alignment.LowerCenter, 0, -30, 176, 56)) { time };
        button.Add(clock);
        button.Clicked.Add(() => Open(look));
        buttons.Add((look, button, clock.Item, time));
        return button;
    }

    private void Open(HomeButton look)
    {
        if (Running(look) is not { } running) return;
        running.Open();
        Turns[look] = Turns.GetValueOrDefault(look) + 1;
    }

    /// <summary>What ends first is in front, until it has been looked at.</summary>
    private static HomeEvent? Running(HomeButton look)
    {
        if (PlayerData.current is not { } player) return null;
        // An event without Remaining sorts last. If three run with 500, 90 and no limit, the order
        // is 90, 500, unlimited; after four openings 4 % 3 = 1 picks the one with 500.
        var running = HomeEvent.All.Where(row => row.Button == look && row.IsRunning(player))
            .OrderBy(static row => row.Remaining?.Invoke() ?? float.MaxValue).ToArray();
        return running.Length == 0 ? null : running[Turns.GetValueOrDefault(look) % running.Length];
    }

    private IEnumerator Follow()
    {
        while (true)
        {
            var shown = 0;
            foreach (var (look, button, clock, time) in buttons)
            {
                var running = Running(look);
                button.Item.Active = running is not null;
                if (running is null) continue;
                // Only visible buttons raise the number, which closes the gaps: the first stands
                // at 0, the second at -206, the third at -412.
                button.Rect.AnchoredPosition = new(0, -Step * shown++);
                // Running gives null when there is no player, so there is one here.
                button.Count = running.IsWaiting?.Invoke(PlayerData.current!) is true ? 1 : 0;
                clock.Active = running.Remaining is not null;
                if (running.Remaining is { } remaining) time.Label.Text = TimedOffer.TimeText(remaining());
            }
            yield return Wait.Seconds(1);
        }
    }
}
