using static Velvet.ChipCore.BoardOutlineType;

namespace Velvet.ChipCore;

/// <summary>The frame of the board: a piece for each corner between cells.</summary>
public sealed partial class BoardManager
{
    private const float FadeTime = 0.42f;

    /// <summary>By the cells around a corner that are there: upper left 1, upper right 2, lower left 4, lower right 8.</summary>
    private static readonly BoardOutlineType[] OutlineTypes = [Null, RoundRB, RoundLB, HB, RoundRT, VR, LT_RB, LT, RoundLT, RT_LB, VL, RT, HT, LB, RB, Null];

    /// <summary>Places beside the board that its frame runs around.</summary>
    private readonly List<(int X, int Y)> niches = [];

    private SceneObject? boardOutlineGroup;
    private Tween outlineFade;

    /// <summary>How large the board is drawn: smaller on narrow screens, and where gates stand beside it.</summary>
    private static Vector3 FittedScale => Screen.Aspect >= 0.5625f && Target != GoalTarget.Lanternway ? Vector3.One : new(0.84f, 0.84f, 1);

    public BoardOutlineType GetOutlineType(int x, int y)
    {
        var mask = 0;
        if (IsFramed(x - 1, y)) mask |= 1;
        if (IsFramed(x, y)) mask |= 2;
        if (IsFramed(x - 1, y - 1)) mask |= 4;
        if (IsFramed(x, y - 1)) mask |= 8;
        return OutlineTypes[mask];

        bool IsFramed(int cellX, int cellY) => GetSlot(cellX, cellY) is not null || niches.Contains((cellX, cellY));
    }

    public void DrawBoardOutline()
    {
        World.Destroy(boardOutlineGroup);
        boardOutlineGroup = new("outline");
        boardOutlineGroup.Transform.SetParent(slotGroup!.Transform, keepWorld: false);
        FindNiches();
        for (var x = -1; x <= width + 1; x++)
            for (var y = -1; y <= height + 1; y++) AddOutline(GetOutlineType(x, y), x, y);
    }

    public void FadeBoardOutline(bool isFadeIn)
    {
        outlineFade.Kill();
        outlineFade = Tween.Run(FadeTime, Show).Ease(Ease.Linear).On(this);

        void Show(float way) => ShowOutline(isFadeIn ? way : 1 - way);
    }

    public void OffBoardOutline() => ShowOutline(0);

    private void ShowOutline(float alpha)
    {
        if (boardOutlineGroup == null) return;
        foreach (var piece in boardOutlineGroup.GetAllBelow<SpriteRenderer>()) piece.Color = new(1, 1, 1, alpha);
        foreach (var gleam in boardOutlineGroup.GetAllBelow<ParticleSystem>()) gleam.Emits = alpha >= 1;
    }

    /// <summary>A gate at a round corner stands inside of the frame, which runs on around it; others lie over the frame.</summary>
    private void FindNiches()
    {
        niches.Clear();
        if (Target != GoalTarget.Lanternway) return;
        Add(boardData.gateEnterX, boardData.gateEnterY);
        if (CurrentMapIndex + 1 < MapData.main.SubMapCount) Add(boardData.gateExitX, boardData.gateExitY);

        void Add(int x, int y)
        {
            if (!IsInvalidCoordi(x, y)) return;
            var side = GetGateDirection(x, y);
            var (stepX, stepY) = (Utils.SideOffsetX(side), Utils.SideOffsetY(side));
            if (GetSlot(x + stepY, y + stepX) is null || GetSlot(x - stepY, y - stepX) is null) niches.Add((x + stepX, y + stepY));
        }
    }

    private static BoardOutlineType EdgeOf(BoardOutlineType type) => type switch
    {
        RoundLT => LT_Edge,
        RoundRT => RT_Edge,
        RoundLB => LB_Edge,
        RoundRB => RB_Edge,
        _ => type,
    };

    private void AddOutline(BoardOutlineType type, int x, int y)
    {
        if (type == Null) return;
        if (Target == GoalTarget.Digging) type = EdgeOf(type);
        ContentAssistant.main.GetItem("BoardOutline_" + type, boardOutlineGroup!.Transform, PlaceOf(x, y) - new Vector3(slotoffset / 2, slotoffset / 2, 0));
    }
}
