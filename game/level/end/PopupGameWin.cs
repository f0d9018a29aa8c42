using Popup;
using Velvet.People;

namespace Velvet.Levels;

/// <summary>The party after a won level: coins and a gem fly to their counters, and the next level is offered.</summary>
public sealed partial class PopupGameWin : BonusPopup
{
    private const float ClosingTime = 0.4f, OpeningTime = 0.6f;

    /// <summary>Music waits for the end of the jingle.</summary>
    private const float JingleTime = 2;

    /// <summary>The upper edge of the card lies so far below that of the screen.</summary>
    private const float CardTop = 1096;

    /// <summary>The window in which the heroine is seen begins above the screen; at both ends she fades.</summary>
    private const float RoomAbove = 200, EdgeOfWindow = 160;
    private const float WindowAboveCard = RoomAbove + CardTop + EdgeOfWindow;
    private const float CardDelay = 0.4f;

    /// <summary>Balloons come from so far below, one after another.</summary>
    private const float RiseWay = 1500, RiseTime = 1.1f, RiseInterval = 0.12f;

    private bool isShown;

    public required Heroine Heroine { get; init; }
    public required RectTransform Window { get; init; }

    /// <summary>Closes over the board, and opens on the heroine.</summary>
    public required Curtain Curtain { get; init; }

    /// <summary>All that is behind it.</summary>
    public required SceneObject Party { get; init; }
    public required RectTransform[] Balloons { get; init; }
    public required TextEffectVictory Title { get; init; }
    public required Sticker Words { get; init; }

    /// <summary>These stars wait at the house; only the house's board pays some.</summary>
    public required Bonus BonusStars { get; init; }

    /// <summary>False for a board that plays its own.</summary>
    [Fresh] public bool HasMusic { get; set; } = true;

    protected override IEnumerable<Bonus> Bonuses => [.. base.Bonuses, BonusStars];
    protected override float Prelude => ClosingTime;
    private static float WholeWindow => RoomAbove + Screen.Height + EdgeOfWindow;

    public override void Show()
    {
        if (isShown)
        {
            base.Show();
            return;
        }
        isShown = true;
        if (HasMusic)
        {
            AudioManager.Play_SFX(AudioClipId.GameWin);
            AudioManager.Instance?.ChangeMusic(AudioClipId.FinishScene, JingleTime, after: JingleTime);
        }
        Draw(1, ClosingTime).Then(Begin);
    }

    public override void Close(bool forceDestroying) => FadeAway(forceDestroying);

    protected override void GoOn() => LevelAdverts.AfterParty(LevelExit.GoOn);

    private void Begin()
    {
        Party.Active = true;
        base.Show();
        Draw(0, OpeningTime).Then(() => Curtain.Item.Active = false);
        foreach (var (i, balloon) in Balloons.Index())
        {
            balloon.AnchoredPosition = new(0, -RiseWay);
            Tween.MoveAnchoredY(balloon, 0, RiseTime).Ease(Ease.OutBack).Delay(i * RiseInterval);
        }
        Heroine.KeepOn("party");
        Title.Play(Texts.Of("level.complete"), 0.2f);
        Words.Key = LevelWords.OfWin();
        PopupAnimationUtility.AnimateScale(Words.Rect, Ease.OutBack, 0, 1, 0.3f, 1);
        if (LevelDeal.Won is { Stars: > 0 and var stars }) ShowStars(stars);
        ShowBonus();
        // A player who still taps has asked for the party at most, and for no advert.
        HastyTouches.Surprise();
        // The card hides the heroine's legs, but not her feet: the window ends behind the card.
        ShowHer(WindowAboveCard).Delay(CardDelay);
    }

    private Tween Draw(float closed, float seconds) =>
        Tween.To(() => Curtain.Closed, now => Curtain.Closed = now, closed, seconds).Ease(Ease.Linear).On(this);

    private void ShowStars(int stars)
    {
        BonusCoin.Narrow(-228, 424, 162, 116);
        BonusGem.Narrow(100, 216, 112, 116);
        BonusStars.Number.Value = stars;
        BonusStars.Item.Active = true;
    }
}
