using Popup;
using Velvet.People;

namespace Velvet.Levels;

/// <summary>The party after a won level: coins and a gem fly to their counters, and the next level is offered.</summary>
public sealed partial class PopupGameWin : BonusPopup
{
    private const float CurtainTime = 0.6f;

    /// <summary>Music waits for the end of the jingle.</summary>
    private const float JingleTime = 2;

    /// <summary>Beyond the middle of the stage also where it is tied back.</summary>
    private const float ClosedWidth = 2.6f;

    /// <summary>The upper edge of the card lies so far below that of the screen.</summary>
    private const float CardTop = 1096;

    /// <summary>The window in which she is seen begins above the screen; at both ends she fades.</summary>
    private const float RoomAbove = 200, EdgeOfWindow = 160;
    private const float FadeTime = 0.3f;

    private bool isShown;

    public required Heroine Heroine { get; init; }
    public required RectTransform Window { get; init; }
    public required RectTransform LeftCurtain { get; init; }
    public required RectTransform RightCurtain { get; init; }
    public required TextEffectVictory Title { get; init; }
    public required Sticker Words { get; init; }

    /// <summary>They wait at the house; only its board pays some.</summary>
    public required Bonus BonusStars { get; init; }

    protected override IEnumerable<Bonus> Bonuses => [.. base.Bonuses, BonusStars];

    public override void Show()
    {
        base.Show();
        if (isShown) return;
        isShown = true;
        AudioManager.Play_SFX(AudioClipId.GameWin);
        AudioManager.Instance?.ChangeMusic(AudioClipId.FinishScene, JingleTime, after: JingleTime);
        Open(LeftCurtain, 1);
        Open(RightCurtain, -1);
        Heroine.KeepOn("party");
        Title.Play(Texts.Of("level.complete"), 0.2f);
        Words.Key = LevelWords.OfWin();
        PopupAnimationUtility.AnimateScale(Words.Rect, Ease.OutBack, 0, 1, 0.3f, 1);
        if (LevelDeal.Won is { Stars: > 0 and var stars }) ShowStars(stars);
        ShowBonus();
        ShowOffers();
    }

    /// <summary>The card hides her legs, but not her feet.</summary>
    protected override void Arrive()
    {
        base.Arrive();
        Tween.To(() => Window.Height, height => Window.Height = height, RoomAbove + CardTop + EdgeOfWindow, FadeTime).On(this);
    }

    protected override void GoOn() => LevelAdverts.AfterParty(LevelExit.GoOn);

    private void ShowStars(int stars)
    {
        BonusCoin.Narrow(-228, 424, 162, 116);
        BonusGem.Narrow(100, 216, 112, 116);
        BonusStars.Number.Value = stars;
        BonusStars.Item.Active = true;
    }

    private static void Open(RectTransform curtain, float way)
    {
        curtain.LocalScale = new(way * ClosedWidth, 1, 1);
        Tween.ScaleX(curtain, way, CurtainTime).Ease(Ease.InOutSine);
    }
}
