using Popup;
using Velvet.Adverts;
using Velvet.People;

namespace Dressup;

/// <summary>The curtains open on her in all that the chapter has brought, and there are lives and coins to take: a tap anywhere will do.</summary>
public sealed partial class PopupDecorCompletedReward : PopupBase
{
    private const string AdvertPlace = "roomcomplete_x2reward";
    private const float FadeTime = 0.5f, CurtainTime = 0.8f, RoseTime = 0.45f, CountTime = 1, ItemTime = 0.5f;

    /// <summary>How wide the curtains hang before they open, and from how far below roses are thrown.</summary>
    private const float Closed = 1.4f, Thrown = 900;

    private bool canCollect = true, canX2Reward = true;

    public required FadeGroup Background { get; init; }
    public required Heroine Character { get; init; }
    public required FXController fxController { get; init; }
    public required RectTransform[] Curtains { get; init; }
    public required RectTransform[] Roses { get; init; }
    public required ChapterPrize Lives { get; init; }
    public required ChapterPrize Coins { get; init; }
    public required PushButton btnX2Reward { get; init; }
    public required Caption txtContinue { get; init; }

    public override void Show()
    {
        canClose = false;
        Dress();
        PopupAnimationUtility.AnimateAlpha(Background, Ease.Linear, 0, 1, FadeTime);
        foreach (var curtain in Curtains)
        {
            var open = curtain.LocalScale;
            curtain.LocalScale = new(open.X * Closed, 1, 1);
            Tween.Scale(curtain, open, CurtainTime).Ease(Ease.InOutSine);
        }
        foreach (var (i, rose) in Roses.Index())
        {
            var place = rose.AnchoredPosition;
            rose.AnchoredPosition = new(place.X * 1.6f, place.Y - Thrown);
            Tween.MoveAnchored(rose, place, RoseTime).Ease(Ease.OutBack).Delay(CurtainTime + 0.12f * i);
        }
        foreach (var prize in new[] { Lives, Coins }) PopupAnimationUtility.AnimateScale(prize.Rect, Ease.OutCubic, 0, 1, ItemTime, CurtainTime);
        // Nobody takes them before they could be seen.
        PopupAnimationUtility.AnimateScale(txtContinue.Rect, Ease.OutCubic, 0, 1, ItemTime, CurtainTime + 2 * ItemTime).Then(() => canClose = true);
        fxController.Celebrate();
        Character.Play("happy");
        AudioManager.Play_SFX(AudioClipId.DecorComplete);
    }

    /// <summary>Twice as much is credited at once; what follows only shows it.</summary>
    public void BtnX2Reward()
    {
        if (!canX2Reward || !canCollect) return;
        AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () =>
        {
            if (DecorCompletedReward.Grant(2) && this != null) ShowDoubled();
        });
    }

    public void PlayCollectItems()
    {
        if (!CanClose() || !canCollect || AdvertisementManager.IsInFront) return;
        canCollect = false;
        DecorCompletedReward.Grant(1);
        foreach (var prize in new[] { Lives, Coins }) prize.Fly();
        CloseInternal();
    }

    public override void GoBack() => PlayCollectItems();

    public override void Close(bool forceDestroying) => FadeAway(forceDestroying);

    private void ShowDoubled()
    {
        canX2Reward = false;
        btnX2Reward.Item.Active = false;
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
        foreach (var prize in new[] { Lives, Coins }) prize.CountTo(2, CountTime);
    }

    /// <summary>Dresses her in what the chapter has brought, or else in what she has on.</summary>
    private void Dress()
    {
        if (PlayerData.current?.dressupData is not { } record) return;
        var finished = record.characters.SelectMany(static character => character.chapters).FirstOrDefault(chapter => chapter.id == record.owedChapterId);
        var entry = CharacterDataTable.Instance?.data.SelectMany(static character => character.chapters).FirstOrDefault(chapter => chapter.id == finished?.id);
        if (finished is not null && entry is not null && ChapterView.Load(entry) is { } chapter)
            new DressingShow(Character, fxController, chapter).Dress(finished.items);
        else Character.Figure.Wear(DressupController.Worn);
    }
}
