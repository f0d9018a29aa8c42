using System.Collections.Generic;
using Velvet.BoardCore;
using VelvetEngine;

namespace gemRound;

/// <summary>Teaches on the board: a page masks it and allows only the move that it is about.</summary>
public sealed partial class KanvuiTutorialManager : Component
{
    private readonly List<Board> touchable = [];

    public static KanvuiTutorialManager Instance { get; private set; } = null!;

    [Fresh] public bool inTutorial { get; private set; }
    [Fresh] public int Page { get; private set; }

    public bool CanTouchingItem(Board board) => !inTutorial || touchable.Contains(board);
    public bool CanSwitchingItem(Board a, Board b) => CanTouchingItem(a) && CanTouchingItem(b);

    public TutorialInfo? GetTutorialInfo(int stage, int page) => null;
    public void Tutorial_Stage_Init() => JellyMon.firstFullJellyMon = true;
    public bool Tutorial_Start(int stage, int start_page, int end_page) => false;

    public void Tutorial_End()
    {
        inTutorial = false;
        touchable.Clear();
    }

    protected override void OnCreate() => Instance = this;
}
