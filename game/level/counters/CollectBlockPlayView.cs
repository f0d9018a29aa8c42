using System.Globalization;

namespace Velvet.Levels;

/// <summary>What a level asks for: a picture with the number that is left beside it, and a check mark when nothing is.</summary>
public sealed class CollectBlockPlayView : Part
{
    /// <summary>Seconds after which a number that went down is at rest.</summary>
    public const float HopTime = RiseTime + FallTime;

    private const float RiseTime = 0.1f, FallTime = 0.25f;
    private const float IconShare = 0.55f;

    private readonly Icon targetImage;
    private readonly Tick check;
    private readonly Caption targetCountText;

    public CollectBlockPlayView(string name, [Names<Sprite>] string picture, RectTransform place, int count = 0) : base(name, place)
    {
        var size = float.Min(place.Size.Y, place.Size.X * IconShare);
        Add(targetImage = new("Icon", picture, RectTransform.Pinned(Alignment.MiddleLeft, 0, 0, size, size).ByMiddle()));
        var text = new RectTransform { Pivot = new(0, 0.5f) }.Fill(left: size + 8, right: 14);
        Add(targetCountText = new("Number", TextLook.Number with { Size = 66 }, text, align: Alignment.MiddleLeft));
        Add(check = new("Check", RectTransform.Pinned(Alignment.MiddleLeft, size + 8, 0, 66, 66)));
        Show(count);
    }

    public int Count { get; private set; }

    [Names<Sprite>] public string Picture { set => targetImage.Image.Sprite = Resources.Picture(value); }

    /// <summary>Where what is collected arrives.</summary>
    public RectTransform Target => targetImage.Rect;

    /// <summary>Sets the number without a hop.</summary>
    public void Show(int count)
    {
        Count = count;
        targetCountText.Label.Text = count.ToString(CultureInfo.InvariantCulture);
        (targetCountText.Item.Active, check.Item.Active) = (count > 0, count <= 0);
    }

    /// <summary>Takes some in: the picture hops and the number goes down; after the last one the check mark grows.</summary>
    public void Feed(int taken = 1)
    {
        if (Count == 0) return;
        Show(Count - taken);
        Tween.KillOf(targetImage.Rect, toEnd: true);
        Tween.Sequence()
            .Append(Tween.Scale(targetImage.Rect, 1.2f, RiseTime)).Join(Tween.Scale(targetCountText.Rect, 1.2f, RiseTime))
            .Append(Tween.Scale(targetImage.Rect, 1, FallTime).Ease(Ease.OutBack)).Join(Tween.Scale(targetCountText.Rect, 1, FallTime).Ease(Ease.OutBack)).On(targetImage.Rect);
        if (Count > 0) return;
        check.Rect.LocalScale = Vector3.Zero;
        Tween.Scale(check.Rect, 1, 0.3f).Ease(Ease.OutBack);
    }
}
