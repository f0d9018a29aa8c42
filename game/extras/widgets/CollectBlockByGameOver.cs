/*
 * Shows one goal as a picture with either a count or a tick below it. SetData sets the picture and
 * passes the numbers on to UpdateTargetCount, which can also be called alone when only they
 * change. The treasure header is filled separately and leaves count and tick alone.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>A goal of a lost level: how much is left of how much, or a tick.</summary>
public sealed class CollectBlockByGameOver : Part
{
    private const float OpenSize = 1.6f, DoneSize = 1.3f;

    public CollectBlockByGameOver(string name, RectTransform place) : base(name, place)
    {
        // The count colours its first number with a tag, which would otherwise be shown as text.
        TextTargetCount.Label.IsRich = true;
        foreach (var part in new Part[] { ImageTarget, TextTargetCount, TextTreasureHeader, ObjCheck }) Add(part);
    }

    public Icon ImageTarget { get; } = new("Picture", "effects/glow", Pinned(Alignment.UpperCenter, 0, -30, 100, 100));
    public Caption TextTargetCount { get; } = new("Count", TextLook.Number, Pinned(Alignment.LowerCenter, 0, 0, 220, 70));
    public Caption TextTreasureHeader { get; } = new("Treasure", TextLook.Words, Pinned(Alignment.UpperCenter, 0, 40, 220, 50));
    public Tick ObjCheck { get; } = new("Done", Pinned(Alignment.LowerCenter, 0, 0, 76, 76));

    public void SetData(int remainCount, int targetCount, Sprite targetSprite)
    {
        ImageTarget.Image.Sprite = targetSprite;
        UpdateTargetCount(remainCount, targetCount);
    }

    public void UpdateTargetCount(int remainCount, int targetCount)
    {
        // Only the target decides: 3 of 10 shows a red 3 before /10 and a picture scaled to 1.6,
        // while a target of 0 or less shows the tick and 1.3.
        var isDone = targetCount < 1;
        (ObjCheck.Item.Active, TextTargetCount.Item.Active) = (isDone, !isDone);
        TextTargetCount.Label.Text = $"<color=#ff0000ff>{remainCount} </color>/{Math.Max(targetCount, 0)}";
        var size = isDone ? DoneSize : OpenSize;
        ImageTarget.Rect.LocalScale = new(size, size, 1);
    }

    public void SetDataForTreasure(int remainCount) => TextTreasureHeader.Key = ("TextLeftNum", remainCount);
}
