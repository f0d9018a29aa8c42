using System.Collections;
using Match3;
using Popup;
using Velvet.Popups;

namespace Velvet.GridCore;

/// <summary>How a level is won or lost, and what it tells the popups around it.</summary>
public sealed partial class LevelController : ILevelEngine
{
    /// <summary>What a win pays before the first bomb of its finale.</summary>
    private const int LeastCash = 100, MostCash = 300;
    private const int LeastStars = 2, MostStars = 5;

    /// <summary>Seconds between the last burst and the word of praise, and between the finale and the party.</summary>
    private const float FirstLook = 0.3f, LastLook = 0.5f;

    private const float FailDelay = 0.5f;

    /// <summary>Words of praise are read to their end.</summary>
    private float praiseEnds;
    private ComboAnim? praise;
    private bool isOver;

    /// <summary>The coins of this win.</summary>
    public int cashReward { get; private set; }

    /// <summary>Moves that were left when the level was won.</summary>
    public int MoveCountRemaining { get; private set; }

    public IReadOnlyList<LevelGoal> Goals => [.. level.targets.Select(static goal => new LevelGoal(GoalPictures.Of(goal.conf), goal.GetRemainNum(), goal.numReq))];
    public int WinBonus => cashReward;
    public bool IsOver => PlayStep is LevelPlayStep.JammingTime or LevelPlayStep.Ended;

    /// <summary>Shows a word of praise; the seconds that it takes.</summary>
    public float ShowCombAnim(string word)
    {
        if (!IsPlayedInScene) return 0;
        praise ??= ComboAnim.Build().Get<ComboAnim>();
        var seconds = praise!.ShowEffect(word);
        praiseEnds = MathF.Max(praiseEnds, TimeCount + seconds);
        return seconds;
    }

    /// <summary>A bomb of the finale has paid.</summary>
    public void AddCash(int cash) => cashReward += cash;

    public void AddMoves(int count)
    {
        level.moves += count;
        if (PlayStep is not LevelPlayStep.Ended) return;
        (PlayStep, LevelFailState) = (LevelPlayStep.Playing, LevelFailReason.None);
        StartGuideActions();
    }

    public void ForceQuitProgress(bool isExitRetry)
    {
        PlayStep = LevelPlayStep.Ended;
        StopAllRoutines();
    }

    public bool TakeHeadStart(HeadStartBoosterType type) => false;

    /// <summary>Ends the finale for those who have seen enough.</summary>
    public void SkipJammingTime()
    {
        if (PlayStep is not LevelPlayStep.JammingTime || isOver) return;
        Engine.Instance?.SkipJammingTime();
        EndFinale();
    }

    private void OnLevelSucceed()
    {
        PlayStep = LevelPlayStep.JammingTime;
        MoveCountRemaining = level.moves;
        cashReward = RandomSource.RangeWithEnd(LeastCash, MostCash);
        levelLog.moveStepLeft = level.moves;
        StartRoutine(Celebrate());
    }

    private IEnumerator Celebrate()
    {
        yield return Wait.Seconds(MathF.Max(FirstLook, praiseEnds - TimeCount));
        CreditWin();
        App.GlobalEventObserver.InvokeBonusTimeEvent();
        SoundManager_N.Instance?.YouDidIt();
        Show<PopupGameComplete>(PopupType.PopupGameComplete).PreAnimateHideEvent = () => StartRoutine(Engine.Instance!.ShowGrandFinalBoom());
    }

    /// <summary>The stars are the player's together with the next level.</summary>
    private static void CreditWin()
    {
        if (App.GameManager_N.Instance is not { } game) return;
        if (game.CurrLevelStatus is { } status) status.IsPass = true;
        game.User?.StarInfo.AddStar(RandomSource.RangeWithEnd(LeastStars, MostStars), TrackGotSource.LevelReward);
    }

    /// <summary>All bombs are gone: the party, once.</summary>
    private void EndFinale()
    {
        if (isOver) return;
        isOver = true;
        PlayerData.current?.collectorData.ApplyItemCount();
        App.GlobalEventObserver.InvokeFinishLevelEvent(true, MoveCountRemaining);
        PopupSystem.Prepare(PopupType.PopupGameWin);
        CallLater(() => LevelAdverts.BeforeParty(() => Show<PopupGameWin>(PopupType.PopupGameWin).SetBonusCoin(cashReward)), LastLook);
    }

    private void OnLevelFail()
    {
        PlayStep = LevelPlayStep.Ended;
        levelLog.failedCount++;
        CallLater(() => Show<PopupGameOutOfMoves>(PopupType.PopupGameOutOfMoves).AcceptEvent = moves => AddMoves((int)moves!), FailDelay);
    }

    /// <summary>More moves don't help a board on which nothing can be moved.</summary>
    private void GiveUpStuckBoard()
    {
        PlayStep = LevelPlayStep.Ended;
        AddLevelPlayCount();
        Show<PopupGameLose>(PopupType.PopupGameLose);
    }

    /// <summary>Touches beside these popups do nothing.</summary>
    private static T Show<T>(PopupType type) where T : PopupBase => (T)PopupSystem.GetOpenBuilder().SetType(type).SetBackBlockerEvent(null).Open()!;
}
