using System.Collections;
using Popup;

namespace Velvet.Shop;

/// <summary>After a won level gems fly into the pig. It holds them before the first one flies; when it is full they bounce off.</summary>
public sealed partial class PopupPiggyBankCollect : PassingPopup
{
    private const int Gems = 5;
    private const float FadeTime = 0.5f, MoveTime = 0.5f, MoveInterval = 0.2f, Rest = 0.9f;

    private int bonusCount, beforeStashGemCount, afterStashGemCount;

    public required FadeGroup Group { get; init; }
    public required CountingNumber gemText { get; init; }
    public required Caption bonusText { get; init; }
    public required Icon pigImage { get; init; }
    public required Caption fullMessageText { get; init; }
    public required Icon[] collectGemTransforms { get; init; }
    public required RectTransform sourceTransform { get; init; }
    public required RectTransform targetTransform { get; init; }
    public required RectTransform controlTransform { get; init; }

    /// <summary>Feeds the pig of a player who has one, after levels of the road, then goes on.</summary>
    public static void Feed(Action then)
    {
        var isFed = IRunningLevel.Current is not { IsBesideRoad: true } && PiggyBankUtility.Available();
        var opening = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupPiggyBankCollect).SetCurrentPopupBehaviour(CurrentPopupBehaviour.Close);
        if (!isFed || opening.SetBackBlockerEvent(null).Open() is not { } popup)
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
        // It may come back from below something else, and is fed once all the same.
        if (bonusCount == 0) Stash(PlayerData.current!.piggyBankData);
        gemText.ShowAtOnce(beforeStashGemCount);
        bonusText.Label.Text = $"+{bonusCount}";
        fullMessageText.Item.Active = beforeStashGemCount == afterStashGemCount;
        foreach (var gem in collectGemTransforms) gem.Item.Active = false;
        PopupAnimationUtility.AnimateAlpha(Group, Ease.InOutQuad, 0, 1, FadeTime);
        StartRoutine(Collect());
    }

    public override void Close(bool forceDestroying) =>
        PopupAnimationUtility.AnimateAlpha(Group, Ease.InOutQuad, 1, 0, FadeTime).Then(() =>
        {
            TerminateInternal(forceDestroying);
            if (forceDestroying) PostAnimateHideEvent?.Invoke();
        });

    private void Stash(PiggyBankData bank)
    {
        bonusCount = PiggyBankUtility.GetBonusRange(bank.level).GetRandom();
        beforeStashGemCount = bank.gemCount;
        PiggyBankUtility.OnStash(bonusCount);
        afterStashGemCount = bank.gemCount;
        Model.Instance.Save();
    }

    private IEnumerator Collect()
    {
        yield return Wait.Seconds(FadeTime);
        gemText.CountTo(afterStashGemCount, MoveInterval * Gems, MoveTime);
        foreach (var (i, gem) in collectGemTransforms.Index())
        {
            Fly(gem, isLast: i == Gems - 1);
            bonusText.Label.Text = $"+{bonusCount * (Gems - 1 - i) / Gems}";
            bonusText.Item.Active = i < Gems - 1;
            yield return Wait.Seconds(MoveInterval);
        }
        yield return Stay(MoveTime + Rest);
        Leave();
    }

    private void Fly(Icon gem, bool isLast)
    {
        gem.Item.Active = true;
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
        var isFull = beforeStashGemCount == afterStashGemCount || (isLast && beforeStashGemCount + bonusCount > afterStashGemCount);
        if (!isFull)
        {
            gem.Item.Active = false;
            return;
        }
        fullMessageText.Item.Active = true;
        var body = gem.Item.Get<FallingBody>()!;
        var angle = JxRandom.GetRandomFloat(0, MathF.PI);
        body.IsHeld = false;
        body.Spin = JxRandom.GetRandomFloat(400, 1000);
        body.Push(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * JxRandom.GetRandomFloat(40, 70));
    }
}
