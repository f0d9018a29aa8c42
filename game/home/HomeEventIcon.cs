using static VelvetEngine.RectTransform;

namespace Velvet.Home;

/// <summary>
/// The button of an event at home. On a banner it is a quiet picture, with a pearl where something waits; the one that calls steps out onto a golden card.
/// While there are few of them each has a card of its own.
/// </summary>
internal sealed class HomeEventIcon : Part
{
    private const float StepTime = 0.35f, CardSide = 164;
    private const float HopPause = 4;

    private readonly Panel plain = new("Card", "kit/side-button", At(0, 0, CardSide, CardSide)), golden = new("Golden card", "kit/tile-yellow", At(0, 0, 168, 164));
    private readonly Aura rays = new("Light", 0, 0, size: 0.26f);
    private readonly Icon picture, pearl = new("Pearl", "daily/pearl", At(0, 0, 36, 36));
    private readonly Badge count = new("Badge", Tint.Red, At(0, 0, 60, 60), "!");
    private readonly Panel clock;
    private readonly Caption words = new("Words", TextLook.WhiteNumber with { Size = 32 }, new RectTransform().Fill(12, 0, 12, 0));
    private readonly SceneObject face = new("Face", new RectTransform().Fill());
    private (HomeEventLook Look, float Size)? shown;

    public HomeEventIcon(HomeButton look, float width) : base(look.Name, new() { Anchor = new(0.5f, 1), Size = new(width, 108) })
    {
        Button = look;
        picture = new("Picture", look.Picture, At(0, 0, 98, 98));
        clock = new("Clock", "kit/pill", At(0, -60, 112, 36)) { words };
        var button = new Button { Looks = { new SinkLook { Target = (RectTransform)face.Transform, Depth = 6 } } };
        Clicked = button.Clicked;
        foreach (var part in new SceneObject[] { rays, plain, golden, picture, pearl, count, clock }) face.Add(part);
        Add(face);
        Add(new Hitbox());
        Add(button);
        Add(new TouchFeel { Target = face.Transform });
    }

    public HomeButton Button { get; }

    /// <summary>What is seen of it; it can be touched beside that, too.</summary>
    public RectTransform PicturePlace => picture.Rect;
    public Handlers Clicked { get; }

    /// <summary>Shows an event in this place.</summary>
    /// <param name="row">What runs there.</param>
    /// <param name="look">How it stands there.</param>
    /// <param name="size">Of its picture on a banner.</param>
    /// <param name="isWaiting">Something is there to take.</param>
    public void Show(HomeEvent row, HomeEventLook look, float size, bool isWaiting)
    {
        picture.Image.Sprite = Resources.Picture((isWaiting ? row.WaitingPicture : null) ?? row.Picture ?? Button.Picture);
        picture.Image.Color = look is HomeEventLook.Quiet ? Color.Hex("E8E2EC") : Color.White;
        pearl.Item.Active = look is HomeEventLook.Quiet && isWaiting;
        count.Item.Active = look is not HomeEventLook.Quiet && isWaiting;
        var time = row.TimeToTell();
        if (time is { } told) words.Label.Text = TimeLeft.Of(told);
        else if (look is HomeEventLook.Calling && Button.NameKey.Length > 0) words.Key = Button.NameKey;
        clock.Item.Active = time is not null || (look is HomeEventLook.Calling && Button.NameKey.Length > 0);
        // Names are longer than times.
        clock.Rect.Size = look is HomeEventLook.Quiet ? new(112, 36) : new(time is null ? 226 : 176, 56);
        if (shown == (look, size)) return;
        var isFirst = shown is null;
        shown = (look, size);
        Arrange(look, size, isFirst);
    }

    private void Arrange(HomeEventLook look, float size, bool isFirst)
    {
        var isCalling = look is HomeEventLook.Calling;
        (plain.Item.Active, golden.Item.Active, rays.Item.Active) = (look is HomeEventLook.Card, isCalling, isCalling);
        var side = look switch { HomeEventLook.Card => 120, HomeEventLook.Calling => 176, _ => size };
        picture.Rect.Size = new(side, side);
        picture.Rect.AnchoredPosition = new(0, isCalling ? 26 : 0);
        pearl.Rect.AnchoredPosition = new(size / 2 - 4, size / 2 - 12);
        count.Rect.AnchoredPosition = new(Button.IsLeft ? 78 : -78, 76);
        clock.Rect.AnchoredPosition = new(0, look is HomeEventLook.Quiet ? 2 - size / 2 : -82);
        words.Label.Size = look is HomeEventLook.Quiet ? 24 : 32;
        Tween.KillOf(picture.Rect);
        picture.Rect.LocalScale = Vector3.One;
        var step = new Vector2(isCalling ? Button.IsLeft ? 26 : -26 : 0, 0);
        Tween.KillOf(face.Transform);
        if (isFirst) ((RectTransform)face.Transform).AnchoredPosition = step;
        else Tween.MoveAnchored((RectTransform)face.Transform, step, StepTime).Ease(Ease.OutBack);
        if (!isCalling) return;
        Rect.MoveLast();
        Popup.PopupAnimationUtility.AnimateScale(picture.Rect, Ease.OutBack, 0.84f, 1, 0.4f, HopPause).Loop(-1);
    }
}
