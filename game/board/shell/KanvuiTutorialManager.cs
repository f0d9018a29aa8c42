using System;
using Velvet.BoardCore;
using VelvetEngine;

namespace gemRound;

/// <summary>Teaches on the board: a page masks it and allows only the move that it is about.</summary>
public sealed class KanvuiTutorialManager : Component
{
    public static KanvuiTutorialManager Instance { get; private set; } = null!;

    public bool inTutorial => throw new NotImplementedException();
    public bool CanTouchingItem(Board board) => throw new NotImplementedException();
    public bool CanSwitchingItem(Board a, Board b) => throw new NotImplementedException();
    public TutorialInfo? GetTutorialInfo(int stage, int page) => throw new NotImplementedException();
    public void Tutorial_Stage_Init() => throw new NotImplementedException();
    public bool Tutorial_Start(int stage, int start_page, int end_page) => throw new NotImplementedException();
    public void Tutorial_End() => throw new NotImplementedException();

    protected override void OnCreate() => Instance = this;
}
