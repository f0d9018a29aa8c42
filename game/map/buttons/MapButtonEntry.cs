using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>
/// The place of a card at the edge of the map: an event that runs, with its time below, or something that is always there. The card is made when it is
/// wanted for the first time.
/// </summary>
public sealed class MapButtonEntry(string name, [Names<Sprite>] string picture, Action open)
    : Part(name, Pinned(Alignment.UpperCenter, 0, 0, Width, Height)), IComparable<MapButtonEntry>
{
    public const float Width = 126, Height = 130;

    /// <summary>To the next card, and how far the clock hangs down into that: less where there is no room.</summary>
    private const float Gap = 6, MostHang = 26, LeastHang = 6;

    /// <summary>A card that is lower than this has a smaller clock and mark.</summary>
    private const float Low = 110;

    /// <summary>Seconds in which it slides to another place.</summary>
    private const float SlideTime = 0.6f;

    private readonly Caption time = new("Time", TextLook.WhiteNumber with { Size = 28 }, new RectTransform().Fill(10, 0, 10, 0));
    private readonly Badge badge = new("News", Tint.Red, Pinned(Alignment.UpperRight, 14, 14, 52, 52), "!");
    private Panel? clock;
    private PushButton? content;
    private Tween sliding;

    public enum State
    {
        Hide,
        Showing,
    }

    public State state { get; private set; }

    public RectTransform rectTrans => Rect;

    /// <summary>Whether it is there now.</summary>
    public required Func<bool> IsWanted { get; init; }
    public Func<float?> Remaining { get; init; } = static () => null;
    public Func<bool> HasNews { get; init; } = static () => false;

    /// <summary>How many things are new, which is told in place of a mere mark.</summary>
    public Func<int>? NewsCount { get; init; }

    public RectTransform? GetContent() => content?.Rect;
    public void TryInitContent() => CreateContentIfContentNull();

    /// <summary>Makes the card if there is none yet. It always answers true.</summary>
    public bool CreateContentIfContentNull()
    {
        if (content is not null) return true;
        content = new("Card", ButtonLook.Side, new RectTransform().Fill()) { Icon = picture, Sound = "tab", Clicked = { open } };
        Add(content);
        Add(clock = new("Clock", "kit/pill", Pinned(Alignment.LowerCenter, 0, -26, 138, 48)) { time });
        Add(badge);
        return true;
    }

    public void Show()
    {
        if (state != State.Showing) ForceShow();
    }

    public void ForceShow()
    {
        TryInitContent();
        state = State.Showing;
        Item.Active = true;
        Rect.MoveFirst();
    }

    public void Hide()
    {
        state = State.Hide;
        Item.Active = false;
    }

    /// <summary>Slides to the side, from wherever it is.</summary>
    public void SetTargetPosX(float posX)
    {
        sliding.Kill();
        var from = Rect.AnchoredPosition.X;
        sliding = Tween.Run(SlideTime, share => Rect.AnchoredPosition = new(from + (posX - from) * share, Rect.AnchoredPosition.Y)).Ease(Ease.OutCubic).On(Rect);
    }

    /// <summary>What is there comes before what is not.</summary>
    public int CompareTo(MapButtonEntry? other) => other is null ? -1 : state == State.Showing ? other.state == State.Showing ? 0 : -1 : 1;

    /// <summary>Comes, goes, and tells its time.</summary>
    public void Refresh()
    {
        if (!IsWanted())
        {
            Hide();
            return;
        }
        Show();
        var left = Remaining();
        clock!.Item.Active = left is not null;
        if (left is { } seconds) time.Label.Text = TimeLeft.Of(seconds);
        if (NewsCount is { } count) badge.Count = count();
        else badge.Item.Active = HasNews();
    }

    /// <summary>Stands in the column; a folded card waits behind the last one that is seen.</summary>
    /// <param name="y">Its upper edge.</param>
    /// <param name="room">Down to the next card.</param>
    /// <param name="isFolded">It is not seen.</param>
    public void Place(float y, float room, bool isFolded)
    {
        var hang = Math.Clamp(room - Gap - Height, LeastHang, MostHang);
        var height = MathF.Min(Height, room - Gap - hang);
        Rect.AnchoredPosition = new(Rect.AnchoredPosition.X, y);
        Rect.Size = new(Width * height / Height, height);
        content!.Image.PixelsPerUnit = Height / height;
        var isLow = height < Low;
        (clock!.Rect.Size, clock.Rect.AnchoredPosition) = (isLow ? new(112, 36) : new(138, 48), new(0, -hang));
        time.Label.Size = isLow ? 24 : 28;
        if (Item.Active == isFolded) Item.Active = !isFolded;
    }
}
