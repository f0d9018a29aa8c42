using System.Collections;
using System.Collections.Generic;
using Velvet.App;
using Velvet.Popups;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The level's boosters: a touched card aims one, and the next touched cell receives it.</summary>
public sealed partial class UIGamePlay : Component
{
    private const float ShowSkipAfter = 1;

    private CashItem aimed = CashItem.None;

    public static UIGamePlay Instance { get; private set; } = null!;

    public required List<BoosterCard> Cards { get; init; }
    public required PushButton Skip { get; init; }

    public void UI_Init()
    {
        Skip.Item.Active = false;
        Aim(CashItem.None);
    }

    /// <summary>Chooses a booster, or puts the chosen one back.</summary>
    public void Press(CashItem booster)
    {
        if (MatchManager.Instance.m_StepType != StepType.Wait || PlayerData.current is { } player && player.match3Data.GetIngameBoosterCount((BoosterType)booster) <= 0) return;
        Aim(aimed == booster ? CashItem.None : booster);
    }

    /// <summary>Uses the booster that is being aimed on a cell.</summary>
    public void CashItemUse(Board board)
    {
        if (aimed == CashItem.None || aimed == CashItem.Lightning && board.m_Item is null or { m_Color: ColorType.None }) return;
        var used = aimed;
        Aim(CashItem.None);
        PlayerData.current?.match3Data.AddIngameBooster((BoosterType)used, -1);
        switch (used)
        {
            case CashItem.Hammer: AbilityManager.Instance.Hammer(board, () => GlobalEventObserver.InvokeUseIngameBoosterEvent(used)); break;
            case CashItem.Bomb: AbilityManager.Instance.CrossBomb(board, () => GlobalEventObserver.InvokeUseIngameBoosterEvent(used)); break;
            case CashItem.Lightning: AbilityManager.Instance.ColorThunder(board, () => GlobalEventObserver.InvokeUseIngameBoosterEvent(used)); break;
        }
    }

    /// <summary>Points at the ways to more moves; later stages know more of them.</summary>
    public void ShowArrows(int stage) { }
    public void HideArrows() { }

    public IEnumerator ShowSkipBonusTimeButton()
    {
        yield return Wait.Seconds(ShowSkipAfter);
        Skip.Item.Active = MatchManager.Instance.m_MatchState == MatchState.BonusTime;
    }

    protected override void OnCreate()
    {
        Instance = this;
        Skip.Clicked.Add(() =>
        {
            Skip.Item.Active = false;
            MatchManager.Instance.StopBonusTime();
        });
    }

    private void Aim(CashItem booster)
    {
        aimed = booster;
        for (var i = 0; i < Cards.Count; i++) Cards[i].IsChosen = (CashItem)i == booster;
        MatchManager.Instance.SetTouchState(booster == CashItem.None ? TouchState.Switching : TouchState.CashItemUse);
    }
}
