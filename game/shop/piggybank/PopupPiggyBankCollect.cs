/*
 * Plays how a won level feeds the pig, from the figures of a PigMeal; the bank itself is not
 * touched. Open hands over the meal and the action that follows, and calls that action at once
 * when there is nothing to show. Show starts two routines side by side: Collect sends the gems off
 * one by one, and Pass measures the stay and then leaves. Both first wait for the fade, so their
 * times count from the same moment.
 */
using System.Collections;
using Popup;

namespace Velvet.Shop;

/// <summary>After a won level gems fly into the pig, which holds them already; when it is full they bounce off.</summary>
public sealed partial class PopupPiggyBankCollect : PassingPopup
{
    /// <summary>
    /// Pictures, not gems of the meal: five fly however many were won.
    /// </summary>
    private const int Gems = 5;
    private const float FadeTime = 0.5f, MoveTime = 0.5f, MoveInterval = 0.2f, Rest = 0.9f;

    /// <summary>Who has seen enough does not wait for its fading.</summary>
    private const float QuickFadeTime = 0.2f;

    /// <summary>
    /// Set by the preparation in Open, since Show already reads it.
    /// </summary>
    private PigMeal meal;

    public required FadeGroup Group { get; init; }
    public required CountingNumber gemText { get; init; }
    public required Caption bonusText { get; init; }
    public required Icon pigImage { get; init; }

    /// <summary>Where the gems go, or that no more fit in.</summary>
    public required Caption fullMessageText { get; init; }

    public required Icon[] collectGemTransforms { get; init; }
    public required RectTransform sourceTransform { get; init; }
    public required RectTransform targetTransform { get; init; }
    public required RectTransform controlTransform { get; init; }

    /// <summary>Shows what the pig was fed, if there is one, and goes on.</summary>
    public static void Open(PigMeal? meal, Action then)
    {
        // The preparation runs only when the popup is opened, and the check below does not get
        // that far without a meal, so Value is there.
        var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupPiggyBankCollect).SetCurrentPopupBehaviour(CurrentPopupBehaviour.Close)
            .SetBackBlockerEvent(null).SetPreparation(popup => ((PopupPiggyBankCollect)popup).meal = meal!.Value);
        if (meal is null || opening.Open() is not { } popup)
        {
            then();
            return;
        }
        AudioManager.Play_SFX(AudioClipId.PiggyBankCollect);
        popup.PostAnimateHideEvent = then;
    }

    public override void Show()
    {
        base.Show();
        gemText.ShowAtOnce(meal.Before);
        bonusText.Label.Text = $"+{meal.Gems}";
        // A won level brings at least 8 gems, so equal counts mean that the pig was full before.
        fullMessageText.Key = meal.Before == meal.After ? "piggy.full" : "piggy.saved";
        foreach (var gem in collectGemTransforms) gem.Item.Active = false;
        PopupAnimationUtility.AnimateAlpha(Group, Ease.InOutQuad, 0, 1, FadeTime);
        StartRoutine(Collect());
        StartRoutine(Pass());
    }

    /// <summary>
    /// The popup is ended only after the fade, or nothing would be seen of it. On a forced end the
    /// hide event is raised here, so that the action given to Open still runs.
    /// </summary>
    public override void Close(bool forceDestroying) =>
        PopupAnimationUtility.AnimateAlpha(Group, Ease.InOutQuad, 1, 0, IsWavedOn ? QuickFadeTime : FadeTime).Then(() =>
        {
            TerminateInternal(forceDestroying);
            if (forceDestroying) PostAnimateHideEvent?.Invoke();
        });

    private IEnumerator Collect()
    {
        yield return Wait.Seconds(FadeTime);
        gemText.CountTo(meal.After, MoveInterval * Gems, MoveTime);
        foreach (var (i, gem) in collectGemTransforms.Index())
        {
            Fly(gem, isLast: i == Gems - 1);
            // Multiplied before it is divided, to lose little in rounding: 23 gems count down as
            // 18, 13, 9, 4. The last step would read "+0", so the text is hidden with it.
            bonusText.Label.Text = $"+{meal.Gems * (Gems - 1 - i) / Gems}";
            bonusText.Item.Active = i < Gems - 1;
            yield return Wait.Seconds(MoveInterval);
        }
    }

    /// <summary>The gems are in the pig already: a touch does not wait for those that still fly.</summary>
    private IEnumerator Pass()
    {
        yield return Wait.Seconds(FadeTime);
        // 1 + 0.5 + 0.9 = 2.4 seconds. The last gem sets out after 0.8 and lands after 1.3, which
        // leaves 1.1 to see the result.
        yield return Stay(MoveInterval * Gems + MoveTime + Rest);
        Leave();
    }

    private void Fly(Icon gem, bool isLast)
    {
        gem.Item.Active = true;
        // Held, the body does not fall while the tween moves the gem.
        gem.Item.Get<FallingBody>()!.IsHeld = true;
        gem.Rect.LocalAngles = default;
        var (source, control, target) = (sourceTransform.AnchoredPosition, controlTransform.AnchoredPosition, targetTransform.AnchoredPosition);
        Tween.Run(MoveTime, way => gem.Rect.AnchoredPosition = Numbers.Bezier(source, control, target, way).XY)
            .On(this).Then(() => Arrive(gem, isLast));
    }

    /// <summary>What finds no room any more jumps away.</summary>
    private void Arrive(Icon gem, bool isLast)
    {
        AudioManager.Play_SFX(AudioClipId.AddCoin);
        PopupAnimationUtility.AnimateScale(pigImage.Rect, Ease.OutBack, 0.95f, 1, 0.18f);
        // If the pig was full before, all five gems bounce. If only a part fitted, just the last
        // one does: 75 + 9 gems in a bank for 80 make 84 > 80. With 60 + 9 none does.
        var isFull = meal.Before == meal.After || (isLast && meal.Before + meal.Gems > meal.After);
        if (!isFull)
        {
            gem.Item.Active = false;
            return;
        }
        fullMessageText.Key = "piggy.full";
        var body = gem.Item.Get<FallingBody>()!;
        // Half a circle, in which the sine is not negative: the push goes upwards or to the side,
        // not down.
        var angle = JxRandom.GetRandomFloat(0, MathF.PI);
        // Let go only now that the flight is over, so that the push and gravity can take the gem.
        body.IsHeld = false;
        body.Spin = JxRandom.GetRandomFloat(400, 1000);
        body.Push(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * JxRandom.GetRandomFloat(40, 70));
    }
}
