using Popup;
using Velvet.App;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>What the level shows around the board: its goals, offers and results.</summary>
public sealed partial class MatchManager
{
    public Border? Border { get; init; }

    /// <summary>Shows the goals; play begins when they have gone.</summary>
    private void ShowGoals(Stage stage) => CallLater(BeginPlay, 1);

    private void BeginPlay()
    {
        SetMatchState(MatchState.Playing);
        StartRoutine(PlaceHeadStartBooster());
    }

    public void ShowOutOfMoves() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameOutOfMoves).Open();

    private void AnnounceBonusTime()
    {
        GlobalEventObserver.InvokeBonusTimeEvent();
        StartRoutine(UIGamePlay.Instance.ShowSkipBonusTimeButton());
        BonusTime();
    }

    private void GameClear()
    {
        gemRound.SoundManager.StopBGM(useFade: true, fadetime: 0.5f);
        Won.Call();
    }

    private void GameFail()
    {
        var record = GameManager.Instance.m_GameData.SSD_GetData(m_StageIndex);
        record.FailCount++;
        GameManager.Instance.m_GameData.SSD_Save(m_StageIndex, record);
        Lost.Call();
    }

    public Handlers Won { get; } = [];
    public Handlers Lost { get; } = [];
}
