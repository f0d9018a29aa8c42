/*
 * Draws the state of a win streak: the tree with its layers and parcels, and below it a card with
 * a bar and one step for each win. The constructor builds the parts once; after that
 * ResetRewardTree sets them to a given number of wins, and DoAnimation does the same with movement
 * and reports back after a fixed time. Parcels are counted from 0 and belong to the even wins,
 * parcel 0 to win 2 and parcel 1 to win 4, a pairing on which the index sums here rest.
 */
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The tree with one layer for each win in a row, the parcels below it, and the way to the next of them.</summary>
public sealed partial class ChristmasPanel : Part
{
    private const float RunTime = 1, StepTime = 0.45f;
    private const float BarWidth = 790;

    private readonly ChristmasTree tree3 = new("Tree", At(0, 280, 684, 946));
    private readonly Icon[] rewardTree;
    private readonly ProgressBar winstreakSlider = new("Wins", At(0, -14, BarWidth, 60));
    private readonly Caption winstreakText = new(
        "Words", TextLook.Heading with { Color = Color.Hex("D8397C"), Size = 52 }, Pinned(Alignment.UpperCenter, 0, -22, 860, 66));
    private readonly Icon[] steps;

    public ChristmasPanel(string name, RectTransform place) : base(name, place)
    {
        rewardTree = [NewParcel("blue", -196, -386, 140), NewParcel("pink", 200, -390, 150), NewParcel("violet", 92, -414, 120)];
        foreach (var parcel in rewardTree) tree3.Add(parcel);
        Add(tree3);
        var card = new Panel("Card", "kit/row", At(0, -470, 916, 292)) { winstreakText, winstreakSlider };
        // NewStep has put the step on the card already; the array keeps hold of it for the later
        // changes of look and size.
        steps = [.. Enumerable.Range(1, ChristmasEventUtility.Longest).Select(win => NewStep(card, win))];
        card.Add(ButtonInfor);
        Add(card);
    }

    public static void ButtonInfoPress() => PopupUtility.OpenPopupLiteMessage(Texts.Of("christmas.start"));

    /// <summary>Tells how the tree gets dressed. After a win that brings a parcel it is hidden.</summary>
    public PushButton ButtonInfor { get; } = new("Info", ButtonLook.Round(Tint.Purple), Pinned(Alignment.UpperRight, 14, 34, 88, 88))
    {
        Icon = "kit/glyph-info",
        Clicked = { ButtonInfoPress },
    };

    /// <summary>Where the parcel of a streak lies.</summary>
    public Vector3 PlaceOf(int parcel) => rewardTree[parcel].Rect.Position;

    /// <summary>Shows a streak as it is.</summary>
    public void ResetRewardTree(int wins)
    {
        tree3.Show(wins);
        // Whole-number division: with 3 wins, 3 / 2 is 1, so parcel 0 is gone and parcels 1 and 2
        // still lie there.
        for (var i = 0; i < rewardTree.Length; i++) rewardTree[i].Item.Active = i >= wins / 2;
        // An even index is an odd win, one without a parcel: with 3 wins the row begins ready,
        // done, ready, and the rest is locked.
        for (var i = 0; i < steps.Length; i++) steps[i].Image.SpriteName = i < wins ? i % 2 == 0 ? "level-ready" : "level-done" : "level-locked";
        // Goes by the player's own streak, not by the argument, which PopupChristmasReward works
        // out from its parcel. Without a player the button is hidden.
        ButtonInfor.Item.Active = PlayerData.current?.WinStreakCount is 0 or 1 or 3 or 5;
        winstreakSlider.Value = (float)wins / ChristmasEventUtility.Longest;
        winstreakText.Key = wins switch { 0 => "christmas.start", 1 => "christmas.one", _ => ("christmas.wins", wins) };
    }

    /// <summary>The newest win comes onto the tree.</summary>
    public void DoAnimation(int wins, Action? onDone)
    {
        // Sets the end state first, which also hides the parcel of this win. A caller that still
        // needs to see it must call ShowParcel afterwards.
        ResetRewardTree(wins);
        tree3.Dress(wins);
        PopupAnimationUtility.AnimateScale(steps[Math.Clamp(wins, 1, steps.Length) - 1].Rect, Ease.OutBack, 1.5f, 1, StepTime, RunTime / 2);
        AudioManager.Play_SFX(AudioClipId.AddReward);
        // A timer of RunTime calls back, whether or not the tweens have ended, so a longer tween
        // needs a longer RunTime.
        ExecuteUtility.ExecuteAfterSeconds(winstreakSlider.Fill, RunTime, () => onDone?.Invoke());
    }

    /// <summary>A parcel has left the tree.</summary>
    public void TakeParcel(int parcel) => rewardTree[parcel].Item.Active = false;

    /// <summary>It lies there still, though it is earned.</summary>
    public void ShowParcel(int parcel) => rewardTree[parcel].Item.Active = true;

    private static Icon NewParcel([Names<Sprite>("daily/present-", "-closed")] string color, float x, float y, float size) =>
        new("Parcel", $"daily/present-{color}-closed", At(x, y, size, size));

    private static Icon NewStep(Panel card, int win)
    {
        // The middle of the bar is 0, so the last win would lie at 790 - 395 = 395; it is drawn in
        // by 20 to 375.
        var x = BarWidth * win / ChristmasEventUtility.Longest - BarWidth / 2 - (win == ChristmasEventUtility.Longest ? 20 : 0);
        var hasParcel = win % 2 == 0;
        var step = new Icon("Step", "daily/level-locked", hasParcel ? At(x, -16, 124, 130) : At(x, -14, 56, 59));
        card.Add(step);
        if (!hasParcel) return step;
        var (type, count) = ChristmasEventUtility.Parcels[win / 2 - 1].Rewards[0];
        step.Add(Popups.RewardSpriteTable.NewPicture("Reward", type, At(0, 4, 78, 78)));
        // The count lies on the card and not on the step, so it keeps its size when DoAnimation
        // scales the step with its picture.
        card.Add(new Sticker("Count", Color.White, 42, At(x, -100, 160, 60), type is RewardType.CurrencyCoin ? $"{count}" : $"x{count}"));
        return step;
    }
}
