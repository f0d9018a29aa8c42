using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>A card at the edge of the map: an event that runs, with its time below, or something that is always there.</summary>
public sealed class MapButtonEntry : Part
{
    public const float Width = 126, Height = 130;

    private readonly PushButton button;
    private readonly Caption time = new("Time", TextLook.WhiteNumber with { Size = 28 }, new RectTransform().Fill(10, 0, 10, 0));
    private readonly Panel clock;
    private readonly Badge badge = new("News", Tint.Red, Pinned(Alignment.UpperRight, 14, 14, 52, 52), "!");

    public MapButtonEntry(string name, [Names<Sprite>] string picture, Action open) : base(name, Pinned(Alignment.UpperCenter, 0, 0, Width, Height))
    {
        button = new("Card", ButtonLook.Side, new RectTransform().Fill()) { Icon = picture, Sound = "tab", Clicked = { open } };
        clock = new("Clock", "kit/pill", Pinned(Alignment.LowerCenter, 0, -26, 138, 48)) { time };
        Add(button);
        Add(clock);
        Add(badge);
        Item.Active = false;
    }

    public enum State
    {
        Hide,
        Showing,
    }

    public State state { get; private set; }

    /// <summary>Whether it is there now.</summary>
    public required Func<bool> IsWanted { get; init; }
    public Func<float?> Remaining { get; init; } = static () => null;
    public Func<bool> HasNews { get; init; } = static () => false;

    /// <summary>How many things are new, which is told in place of a mere mark.</summary>
    public Func<int>? NewsCount { get; init; }

    /// <summary>Comes, goes, and tells its time.</summary>
    public void Refresh()
    {
        state = IsWanted() ? State.Showing : State.Hide;
        if (state == State.Hide)
        {
            Item.Active = false;
            return;
        }
        var left = Remaining();
        clock.Item.Active = left is not null;
        if (left is { } seconds) time.Label.Text = TimeLeft.Of(seconds);
        if (NewsCount is { } count) badge.Count = count();
        else badge.Item.Active = HasNews();
    }

    /// <summary>Stands in the column; a folded card waits behind the last one that is seen.</summary>
    public void Place(float y, bool isFolded)
    {
        Rect.AnchoredPosition = new(0, y);
        if (Item.Active == isFolded) Item.Active = !isFolded;
    }
}
