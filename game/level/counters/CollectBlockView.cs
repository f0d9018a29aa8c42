using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>One goal of a level: its picture, and how much is still wanted or a tick.</summary>
public sealed class CollectBlockView : Part
{
    private readonly Icon targetImage = new("Picture", "effects/glow", Pinned(Alignment.UpperCenter, 0, -16, 176, 176));
    private readonly Caption targetCountText = new("Count", TextLook.Number with { Size = 76 }, Pinned(Alignment.LowerCenter, 0, 10, 230, 80));
    private readonly Caption all =
        new("All", TextLook.Number with { Size = 54, Color = Palette.Dusk }, Pinned(Alignment.LowerCenter, 0, 4, 120, 70), align: Alignment.MiddleLeft);
    private readonly Tick check = new("Done", Pinned(Alignment.LowerCenter, 0, 14, 76, 76));

    public CollectBlockView(string name, RectTransform place) : base(name, place)
    {
        foreach (var part in new Part[] { targetImage, targetCountText, all, check }) Add(part);
        all.Item.Active = false;
    }

    /// <summary>A goal of a level that is still to be played.</summary>
    public void SetData(int atargetCount, Sprite targetSprite)
    {
        targetImage.Image.Sprite = targetSprite;
        (targetCountText.Item.Active, check.Item.Active) = (atargetCount > 0, atargetCount <= 0);
        targetCountText.Label.Text = $"{atargetCount}";
    }

    /// <summary>What has been collected, of all that was asked for.</summary>
    public void SetData(int progressCount, int atargetCount, Sprite targetSprite)
    {
        SetData(atargetCount - progressCount, targetSprite);
        targetCountText.Label.Text = $"{progressCount}";
        all.Item.Active = progressCount < atargetCount;
        all.Label.Text = $"/{atargetCount}";
        targetCountText.Label.Color = Palette.Berry;
        var (left, right) = (targetCountText.Label.PreferredWidth, all.Label.PreferredWidth);
        targetCountText.Rect.AnchoredPosition += new Vector2(-right / 2, 0);
        all.Rect.AnchoredPosition += new Vector2(left / 2 + all.Rect.Width / 2 - right / 2, 0);
    }
}
