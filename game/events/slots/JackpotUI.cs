using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>
/// A sign that comes down over the machine and tells of a jackpot. Nobody has won in this game but the player, so it only hangs in the gallery.
/// </summary>
public sealed class JackpotUI : Part
{
    private const float Rest = 70, Hidden = 1200, SlideTime = 0.3f, BounceTime = 0.1f;
    private const string Winner = "Dorran";

    private readonly Caption nickNameLabel = new("Name", TextLook.Heading with { Size = 64 }, At(40, 44, 440, 80));
    private readonly Caption agoLabel = new("Ago", TextLook.Words with { Size = 40 }, At(40, -22, 440, 56));

    public JackpotUI(string name) : base(name, At(0, Hidden, 760, 300))
    {
        Add(new Panel("Sign", "kit/tile-yellow", new RectTransform().Fill()));
        Add(new Icon("Crown", "icons/crown", At(-270, 30, 180, 180)));
        Add(nickNameLabel);
        Add(agoLabel);
        Add(new PushButton("Good", ButtonLook.Small(Tint.Green), At(0, -140, 300, 112)) { Key = "button.ok", Clicked = { OnClose } });
        Item.Active = false;
    }

    /// <summary>Comes down and swings back a little.</summary>
    public void UpdateJackpot()
    {
        var today = DateTimeUtility.GetNow().TimeOfDay;
        nickNameLabel.Label.Text = Winner;
        agoLabel.Key = today.Hours > 0 ? ("slots.hoursAgo", today.Hours) : ("slots.minutesAgo", today.Minutes);
        Item.Active = true;
        Slide(0, SlideTime, () => Slide(Rest, BounceTime, null));
    }

    public void OnClose() => Slide(0, BounceTime, () => Slide(Hidden, SlideTime, () => Item.Active = false));

    private void Slide(float to, float seconds, Action? then)
    {
        Tween.KillOf(Rect);
        Tween.MoveAnchoredY(Rect, to, seconds).Then(() => then?.Invoke());
    }
}
