/*
 * Swaps the goals for a coin counter and keeps its number up to date. Reset hides the counter for
 * a new level, OnFestivalStart brings it in, and UpdateBonusCoin then sets the count.
 */
using Velvet.ChipCore;

namespace Match3;

/// <summary>During the show after a win the coins count where the goals were.</summary>
public sealed partial class GameProgressInfoView
{
    private const float ChangeTime = 0.35f;

    private readonly BonusScaleAnimation bonusCoinAnim = new();

    public required RectTransform bonusCoin { get; init; }
    public required Icon bonusCoinImage { get; init; }
    public required CountingNumber bonusCoinText { get; init; }

    public void OnFestivalStart()
    {
        // The goals are only shrunk, not removed; the next Reset destroys them.
        foreach (var counter in dicCollectObjs.Values) Tween.Scale(counter.Rect, 0, ChangeTime).Ease(Ease.InBack);
        bonusCoin.Owner.Active = true;
        // Set to nothing first, so that the coin stays unseen during the delay of 0.3 seconds
        // while the goals shrink.
        bonusCoin.LocalScale = Vector3.Zero;
        Tween.Scale(bonusCoin, 1, ChangeTime).Ease(Ease.OutBack).Delay(0.3f);
    }

    public void UpdateBonusCoin(int count, bool playBonusEffect)
    {
        bonusCoinText.ShowAtOnce(count);
        if (playBonusEffect) bonusCoinAnim.Trigger();
    }

    /// <summary>
    /// The pulse scales the object it is added to, so the picture swells and the number beside it
    /// does not.
    /// </summary>
    protected override void OnCreate() => bonusCoinImage.Add(bonusCoinAnim);
}
