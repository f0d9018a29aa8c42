using Popup;

namespace Velvet.BoardCore;

/// <summary>Older buttons of a level, known by their names. What they choose is what the cards of the tray choose.</summary>
public sealed partial class UI_ThreeMatch
{
    private static readonly Dictionary<string, Action<UI_ThreeMatch>> Buttons = new()
    {
        ["Pause"] = static _ => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open(),
        ["C_Item1"] = static screen => screen.CashItemSelect(CashItem.Hammer),
        ["C_Item2"] = static screen => screen.CashItemSelect(CashItem.Bomb),
        ["C_Item3"] = static screen => screen.CashItemSelect(CashItem.Lightning),
        ["Button_Start"] = static _ => AtRest(static match => match.StartGame()),
        ["Button_End"] = static _ => AtRest(static match =>
        {
            MissionManager.Instance.m_FailType = FailType.Limit_Move;
            match.SetMatchState(MatchState.GameFail);
        }),
    };

    public void ButtonClick(SceneObject button)
    {
        if (Buttons.TryGetValue(button.Name, out var act)) act(this);
    }

    /// <summary>Chooses a booster, or puts it back.</summary>
    public void CashItemSelect(CashItem booster) => AtRest(_ => UIGamePlay.Instance.Press(booster));

    /// <summary>The chosen booster falls on a cell.</summary>
    public void CashItemUse(Board board) => AtRest(_ => UIGamePlay.Instance.CashItemUse(board));

    private static void AtRest(Action<MatchManager> act)
    {
        if (MatchManager.Instance is { m_StepType: StepType.Wait } match) act(match);
    }
}
