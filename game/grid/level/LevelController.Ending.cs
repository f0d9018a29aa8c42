using System.Collections;
using Popup;
using Velvet.Activities;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>How a level is won.</summary>
public sealed partial class LevelController
{
    public const string LEVEL_WIN_GOT_COIN = "LEVEL_WIN_GOT_COIN";

    /// <summary>What a win pays before the first bomb of its finale.</summary>
    private const int LeastCash = 100, MostCash = 300;
    private const int LeastStars = 2, MostStars = 5;

    /// <summary>Seconds between the last burst and the word of praise, and between the finale and the party.</summary>
    private const float FirstLook = 0.3f, LastLook = 0.5f;

    /// <summary>So many levels show their finale to the end: who is still busy with the board would skip it by chance.</summary>
    private const int LastWatchedLevel = 4;

    /// <summary>Words of praise stay so long, or until a touch.</summary>
    private float praiseEnds;
    private ComboAnim? praise;

    /// <summary>The finale has ended, by itself or by a touch.</summary>
    private bool isOver;

    /// <summary>Lies over the screen while the finale goes on: a touch ends it.</summary>
    public SceneObject? trigger;

    /// <summary>The coins of this win.</summary>
    public int cashReward { get; private set; }

    /// <summary>Its stars for the house.</summary>
    public int gemReward { get; private set; }

    /// <summary>About so many stars are won on the way to a level of the player.</summary>
    public static int StarsBefore(int level) =>
        Enumerable.Range(1, Math.Max(level - 1, 0)).Count(static won => LevelRoad.BoardOf(won) is LevelBoard.Grid) * (LeastStars + MostStars) / 2;

    /// <summary>Shows a word of praise; the seconds that it takes.</summary>
    public float ShowCombAnim(string word)
    {
        if (!IsPlayedInScene) return 0;
        praise ??= AssetUtility.CreateComboAnim()!;
        var seconds = praise.ShowEffect(word);
        praiseEnds = MathF.Max(praiseEnds, TimeCount + seconds);
        return seconds;
    }

    /// <summary>A bomb of the finale has paid.</summary>
    public void AddCash(int cash) => cashReward += cash;

    /// <summary>Ends the finale for those who have seen enough. The bombs that still stand there pay.</summary>
    public void SkipJammingTime()
    {
        if (PlayStep is not LevelPlayStep.JammingTime || isOver) return;
        AddCash(Engine.Instance!.SkipJammingTime());
        EffectController.current?.ClearAllEffect();
        EndAWinningGame(lastLook: 0);
    }

    /// <summary>The last goal is met, also while pieces still fall. Draws what the win pays.</summary>
    private void OnGoalsMet()
    {
        if (PlayStep is not LevelPlayStep.Playing || gemReward > 0) return;
        cashReward = RandomSource.RangeWithEnd(LeastCash, MostCash);
        gemReward = RandomSource.RangeWithEnd(LeastStars, MostStars);
        AddLevelPlayCount();
        UpdateLevelLogInfo(LevelLogResult.Succ);
        LevelDeal.Win();
    }

    /// <summary>The board rests, and the win is celebrated.</summary>
    private void OnLevelSucceed()
    {
        OnGoalsMet();
        PlayStep = LevelPlayStep.JammingTime;
        LevelDeal.Raise(cashReward + Engine.Instance!.CashOfFinale);
        levelLog.moveStepLeft = level.moves;
        SettingsBar.Current?.OnLevelWin();
        SoundManager_N.Instance?.PlayJammingTimeBGM();
        StartRoutine(DelayShowWin());
    }

    private IEnumerator DelayShowWin()
    {
        yield return Wait.Seconds(FirstLook);
        yield return Wait.Until(() => TimeCount >= praiseEnds || Pointer.WentDown);
        praise?.Leave();
        yield return Wait.Until(static () => !Attention.IsElsewhere);
        StopGuideActions();
        GlobalEventObserver.InvokeBonusTimeEvent();
        SoundManager_N.Instance?.YouDidIt();
        Show<PopupGameComplete>(PopupType.PopupGameComplete).PreAnimateHideEvent = BeginFinale;
    }

    private void BeginFinale()
    {
        StartRoutine(Engine.Instance!.ShowGrandFinalBoom());
        if (trigger != null) trigger.Active = level.id > LastWatchedLevel;
    }

    /// <summary>All bombs are gone: the party, once.</summary>
    private void EndAWinningGame(float lastLook = LastLook)
    {
        if (isOver) return;
        isOver = true;
        if (trigger != null) trigger.Active = false;
        EndAttempt(LevelLogResult.Succ);
        ActivityManager.Instance?.OnLevelComplete();
        EventManager.ExecuteEvent(LEVEL_WIN_GOT_COIN, cashReward);
        cashReward = LevelDeal.Raise(cashReward);
        CallLater(() => Attention.WhenFree(this, () => LevelAdverts.BeforeParty(ShowPopupWin)), lastLook);
    }

    private void ShowPopupWin()
    {
        SoundManager_N.Instance?.PlayLevelWinBGM();
        var party = Show<PopupGameWin>(PopupType.PopupGameWin, static party => party.HasMusic = false);
        party.SetBonusCoin(cashReward);
        party.PostAnimateShowEvent = ClearBoard;
    }

    /// <summary>Touches beside these popups do nothing.</summary>
    private static T Show<T>(PopupType type, Action<T>? prepare = null) where T : PopupBase =>
        (T)PopupSystem.GetOpenBuilder().SetType(type).SetBackBlockerEvent(null).SetPreparation(popup => prepare?.Invoke((T)popup)).Open()!;
}
