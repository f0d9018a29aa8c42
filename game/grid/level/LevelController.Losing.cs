using JxCore;
using Popup;
using Velvet.Activities;
using Velvet.Sessions;
using Yq;

namespace Velvet.GridCore;

/// <summary>How a level is lost, and what helps then.</summary>
public sealed partial class LevelController
{
    /// <summary>Seconds until moves are offered, and in which a clock that has rung is looked at.</summary>
    private const float FailDelay = 0.5f, RingTime = 1;

    /// <summary>A prop is offered after so many attempts.</summary>
    private const int AttemptsForOffer = 4;

    private static readonly StartPropType[] OfferedStartProps = [StartPropType.ColorBomb, StartPropType.Square, StartPropType.Stripe];

    /// <summary>More moves were bought in this attempt.</summary>
    public bool trackAddFiveDetail { get; private set; }

    /// <summary>The player has taken an offer.</summary>
    public void OnConfirmAddFive(AddMovesData addMovesData)
    {
        levelLog.addFiveStep++;
        level.moves += addMovesData.AddMove;
        LevelFailState = LevelFailReason.None;
        trackAddFiveDetail = true;
    }

    /// <summary>The offer has gone: the level goes on with it, or is lost.</summary>
    public void OnAddFiveLevelHide(AddMovesData? addData)
    {
        if (addData is null || level.moves <= 0 || LevelFailState != LevelFailReason.None)
        {
            LoseForGood();
            return;
        }
        PlayStep = LevelPlayStep.Playing;
        Engine.Instance!.TryTriggerClockCountUp(addData.AddMove);
        GiveAddFiveAwards(addData.AddBoosters);
        AddElementFromBufferToBoard();
        // Hints and lessons take their turn again.
        if (Engine.Instance.isStable) GoOn();
    }

    /// <summary>Moves that come with the level, or from beside the board: they fly to their counter from the middle of the screen.</summary>
    public void OnExtraMoveStart(int totalMove)
    {
        level.moves += totalMove;
        if (Camera.Main is { } camera) topBar?.PlayAdd5Animation(camera.Transform.Position);
    }

    /// <summary>After a lost level a prop is offered now and then, before the next attempt.</summary>
    public void OfferAgain()
    {
        if (IsPropOfferDue() && OpenPropOffer() is { } offer) offer.PostAnimateHideEvent += OfferThis;
        else OfferThis();
    }

    /// <summary>Shows nothing but the backdrop.</summary>
    public void ClearBoard()
    {
        if (board != null) board.Owner.Active = false;
    }

    /// <summary>Moves are offered when the last pieces have landed: then the offer names the numbers that the goals show.</summary>
    private void OnLevelFail()
    {
        PlayStep = LevelPlayStep.Ended;
        CallLater(() => ExecuteUtility.ExecuteWithCondition(this, CanTell, OfferMoves), MathF.Max(FailDelay, praiseEnds - TimeCount));

        static bool CanTell() => !Attention.IsElsewhere && !ModelBinder.IsOnTheWay(nameof(ModelPropKey.LevelTargets));
    }

    /// <summary>An advert that was watched meanwhile may have brought moves.</summary>
    private void OfferMoves()
    {
        if (hasEnded) return;
        if (level.moves > 0 && LevelFailState is LevelFailReason.None)
        {
            PlayStep = LevelPlayStep.Playing;
            OnEngineStateChange(EngineState.RoundEnded);
            return;
        }
        levelLog.failedCount++;
        LevelDeal.OfferMoves();
        PopupPanelManager.Show<AddFiveStep>();
    }

    private void LoseForGood()
    {
        var isRung = LevelFailState is LevelFailReason.ClockTimeUp;
        LevelDeal.RefuseMoves();
        LevelEndWithFailure();
        if (isRung) PlayClockTimeOverAnim();
        CallLater(() =>
        {
            AdButtonUtility.ShowAds(true);
            Attention.WhenFree(this, ShowPopupLose);
        }, isRung ? RingTime : 0);
    }

    private void ShowPopupLose()
    {
        SoundManager_N.Instance?.StopBGMusic();
        Show<PopupGameLose>(PopupType.PopupGameLose);
        ClearBoard();
    }

    private void PlayClockTimeOverAnim()
    {
        foreach (var cell in Engine.GetActiveCells(level.currGrid, static cell => cell.element is { type: ElementType.Clock, subType: < 1 }, false, int.MaxValue) ?? [])
            currGridView?.GetElement(cell.element)?.ShowAnim("Over_over", false);
    }

    private void LevelEndWithFailure() => EndAttempt(LevelLogResult.Failed);

    /// <summary>No swap is left, and shuffling cannot make one. That is nobody's fault, so it costs no life; more moves would not help.</summary>
    private void GiveUpStuckBoard()
    {
        PlayStep = LevelPlayStep.Ended;
        AddLevelPlayCount();
        LevelEndWithFailure();
        SoundManager_N.Instance?.PlayLevelFailBGM();
        LevelExit.LeaveStuckBoard(this);
    }

    /// <summary>A lost level is still the player's next one; one beside the road is known by its id alone.</summary>
    private void OfferThis()
    {
        if (!IsBesideRoad) NextLevel.Offer();
        else if (ActivityManager.Instance?.IsOutOfTries() == true) TellOfRest();
        else LevelStart.OpenBeside(level.id);
    }

    /// <summary>At the beach party an attempt needs a shovel. Whoever has none left is offered some, and goes home without.</summary>
    private void TellOfRest()
    {
        // Nobody needs shovels for a party that is over.
        if (BeachActivityController.Current is not { OutlastsLevel: true })
        {
            GoHome();
            return;
        }
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        PopupPanelManager.Show<BeachActivityBuyEnergyUI>(onLoadDone: box => box.OnHideDone += () => Attention.WhenFree(this, () =>
        {
            if (ActivityManager.Instance?.IsOutOfTries() == true) GoHome();
            else LevelStart.OpenBeside(level.id);
        }));
    }

    private static bool IsPropOfferDue() =>
        GameManager_N.Instance is { CurrLevelStatus: { PlayCount: > 0 } status } && status.IsMainOrBonusLevel() && status.PlayCount % AttemptsForOffer == 0
            && PlayerData.current?.stamina.Available() is true;

    /// <summary>One that the player can use already; none before the spoon, which is unlocked first.</summary>
    private static PropBuyBox? OpenPropOffer()
    {
        var level = PlayerData.GetLevel();
        if (!PropConfig.Current.IsPropUnlock(PropsType.Spoon, level - 1)) return null;
        var starts = Array.FindAll(OfferedStartProps, prop => GameConfig.IsStartPropUnlock(prop, level));
        return starts.Length > 0 && RandomSource.Range(0f, 1f) < 0.5f
            ? PropBuyBox.Open((int)starts[RandomSource.Range(0, starts.Length)], SysteItemType.StartProp, PopupType.PopupPropOffer)
            : PropBuyBox.Open((int)PropsType.Spoon, SysteItemType.Prop, PopupType.PopupPropOffer);
    }
}
