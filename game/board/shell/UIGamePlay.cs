using System;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The level's boosters and offers.</summary>
public sealed class UIGamePlay : Component
{
    public static UIGamePlay Instance { get; private set; } = null!;

    public void UI_Init() => throw new NotImplementedException();

    /// <summary>Uses the booster that is being aimed on a cell.</summary>
    public void CashItemUse(Board board) => throw new NotImplementedException();

    /// <summary>Points at the ways to more moves; later stages know more of them.</summary>
    public void ShowArrows(int stage) => throw new NotImplementedException();
    public void HideArrows() => throw new NotImplementedException();
    public System.Collections.IEnumerator ShowSkipBonusTimeButton() => throw new NotImplementedException();

    protected override void OnCreate() => Instance = this;
}
