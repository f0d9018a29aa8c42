/*
 * Runs the treasure chest of the reward screen, with saving kept apart from showing. On a normal
 * level OnShowEffectStart shows the old points and then calls TakePoint, which books the point and
 * any presents at once. After the stars, Arrive starts TreasureIterator, which only plays this
 * back: it fills the bar and, if there are presents, runs OpenChest until Claim clears
 * isChestOpen.
 */
using System.Collections;
using Velvet.Assets;

namespace Velvet.Extras;

/// <summary>A chest that takes a point for each normal level that is won, and opens with the tenth.</summary>
public sealed partial class UILevelReward
{
    /// <summary>
    /// Rewards must not exceed the number of Treasures, or GenerateRandom throws.
    /// </summary>
    private const int PointsOfChest = 10, Rewards = 3;
    private const float FillTime = 1.5f, OpenTime = 1;

    /// <summary>How far below the upper edge it opens.</summary>
    private const float ChestHeight = -640;

    /// <summary>What can be in it.</summary>
    private static readonly SystemAwardItem[] Treasures =
    [
        new(TrackGotSource.TreasureBox, SysteItemType.Star, 0, 10),
        new(TrackGotSource.TreasureBox, SysteItemType.Prop, PropsType.Spoon, 1),
        new(TrackGotSource.TreasureBox, SysteItemType.Prop, PropsType.Cross, 1),
        new(TrackGotSource.TreasureBox, SysteItemType.Prop, PropsType.ColorBomb, 1),
        new(TrackGotSource.TreasureBox, SysteItemType.StartProp, StartPropType.Stripe, 1),
        new(TrackGotSource.TreasureBox, SysteItemType.StartProp, StartPropType.Square, 1),
        new(TrackGotSource.TreasureBox, SysteItemType.StartProp, StartPropType.ColorBomb, 1),
    ];

    /// <summary>
    /// While this is true, OnFrame neither counts its time nor closes the screen.
    /// </summary>
    private bool isChestOpen;

    /// <summary>What the chest holds with this win, and what comes out of it.</summary>
    private int points;
    private List<SystemAwardItem> presents = [];

    public required ProgressBar treasureProgress { get; init; }
    public required Label treasureText { get; init; }
    public required Icon treasureBox { get; init; }
    public required SceneObject treasurePanel { get; init; }
    public required RectTransform itemHolder { get; init; }
    public required PushButton claimAllButton { get; init; }

    private void ShowPoints(int points)
    {
        treasureProgress.Value = (float)points / PointsOfChest;
        treasureText.Text = $"{points}/{PointsOfChest}";
    }

    /// <summary>The point is the player's at once; a full chest gives its presents before it is empty again.</summary>
    private void TakePoint()
    {
        if (User is not { } user) return;
        // A stored 9 gives 10, so presents are drawn and 0 is stored; a stored 4 just becomes 5.
        // The field keeps the 10, so that the bar can still be seen to fill.
        points = user.treasurePoint + 1;
        // The drawn numbers all differ, so no entry of Treasures comes twice in one chest.
        if (points >= PointsOfChest) presents = [.. GenerateRandom(Rewards, 0, Treasures.Length).Select(static number => Treasures[number])];
        foreach (var present in presents) user.GetAward(present, TrackGotSource.TreasureBox);
        user.treasurePoint = presents.Count > 0 ? 0 : points;
    }

    private IEnumerator TreasureIterator()
    {
        yield return Tween.To(
            () => treasureProgress.Value, value => treasureProgress.Value = value, Math.Min(1, (float)points / PointsOfChest), FillTime).On(this);
        ShowPoints(Math.Min(points, PointsOfChest));
        if (presents.Count > 0) yield return StartRoutine(OpenChest(presents));
    }

    private IEnumerator OpenChest(List<SystemAwardItem> presents)
    {
        isChestOpen = true;
        treasurePanel.Active = true;
        var (home, place) = (treasureBox.Rect.Parent, treasureBox.Rect.AnchoredPosition);
        // Under treasurePanel the chest lies in front of the veil, and vanishes with the panel on
        // Claim.
        treasureBox.Rect.SetParent(treasurePanel.Transform);
        Tween.Scale(treasureBox.Rect, 2.5f, OpenTime);
        yield return Tween.MoveAnchored(treasureBox.Rect, new(0, ChestHeight), OpenTime).Ease(Ease.OutBack);
        treasureBox.Image.Sprite = Resources.Picture("reward/chest-open");
        Sounds.Play("gift_open");
        foreach (var (i, present) in presents.Index())
        {
            // Places are centred: three presents stand at -260, 0 and 260. One without an item is
            // skipped and leaves its gap.
            if (AssetUtility.CreateRewardItem(present, itemHolder) is not { } item) continue;
            ((RectTransform)item.Transform).AnchoredPosition = new((i - (presents.Count - 1) / 2f) * 260, 0);
            item.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(item.Transform, 1.5f, 0.2f).Ease(Ease.OutBack).Delay(0.3f * i);
        }
        claimAllButton.Item.Active = true;
        yield return Wait.Until(() => !isChestOpen);
        // Undoes the move, growth and picture, so that the chest stands by its bar again.
        treasureBox.Rect.SetParent(home, keepWorld: false);
        (treasureBox.Rect.AnchoredPosition, treasureBox.Rect.LocalScale, treasureBox.Image.Sprite) = (place, Vector3.One, Resources.Picture("reward/chest"));
        ShowPoints(0);
    }

    /// <summary>The presents fly off, and the chest goes.</summary>
    private void Claim()
    {
        // A second tap finds the flag cleared and does nothing. Only the flight starts here, as
        // TakePoint has already given the presents.
        if (!isChestOpen) return;
        isChestOpen = claimAllButton.Item.Active = false;
        foreach (var flight in itemHolder.Owner.GetAllBelow<FlyProp>()) flight.Fly();
        treasurePanel.Active = false;
    }
}
