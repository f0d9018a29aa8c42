using Velvet.People;

namespace Velvet.Activities;

/// <summary>Pays for a room that was fixed, or offers another try.</summary>
public sealed partial class PopupMinigameResult : BonusPopup
{
    private const float SlideTime = 0.5f;
    private const float HopHeight = 50, HopTime = 0.2f;
    private const int Hops = 8;

    /// <summary>How far above the screen the counters wait, in shares of their height.</summary>
    private const float Height = 1.2f;

    public required Ribbon Title { get; init; }
    public required StoryPerson Heroine { get; init; }
    public required SceneObject winState { get; init; }

    /// <summary>Seen when everything is fixed.</summary>
    public required SceneObject Party { get; init; }
    public required PushButton resultButton { get; init; }

    /// <summary>After a win the button stands on the edge of the card, as it does after a level.</summary>
    public required CellSize OnEdge { get; init; }

    private bool isWon, hasBegunAgain;

    protected override float BonusDelay => 0.25f;

    public void Init(bool resultState, int abonusCoinCount)
    {
        isWon = OnEdge.IsLeftOut = resultState;
        hasBegunAgain = false;
        winState.Active = Party.Active = CoinPill.Item.Active = GemPill.Item.Active = isWon;
        Title.Key = isWon ? "fixing.fixed" : "fixing.broken";
        resultButton.Key = isWon ? "button.continue" : "button.retry";
        Heroine.Mood = isWon ? "happy" : "surprised";
        AudioManager.Play_SFX(isWon ? AudioClipId.MiniGameWin : AudioClipId.MiniGameFail);
        if (!isWon) return;
        Tween.MoveAnchoredY(Heroine.Rect, Heroine.Rect.AnchoredPosition.Y + HopHeight, HopTime).Ease(Ease.OutQuad).Loop(2 * Hops, backAndForth: true);
        SetBonusCoin(abonusCoinCount);
        SlideIn(GemPill);
        SlideIn(CoinPill).Then(static () => AudioManager.Play_SFX(AudioClipId.MiniGameWin2));
        ShowBonus();
    }

    public void OnPressResult()
    {
        if (isWon)
        {
            OnPressContinue();
            return;
        }
        if (hasBegunAgain) return;
        hasBegunAgain = true;
        CloseInternal();
        MiniGameController.Current!.fixingGame.BeginAgain();
    }

    public override void GoBack() => OnPressResult();

    /// <summary>It closes only for another try, which needs the room. After a win the way leads home, and the popup goes with the scene.</summary>
    public override bool CanClose() => hasBegunAgain;

    protected override void GoOn() => LevelExit.GoHome();

    private static Tween SlideIn(CurrencyPill pill)
    {
        var way = new UIEdgeSnapPosition(pill.Rect, new(0, Height));
        way.SetPositionVisibility(false);
        return way.Show(SlideTime, doKill: true).Ease(Ease.OutBack);
    }
}
