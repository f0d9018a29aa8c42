using static Velvet.ChipCore.BoardOutlineType;

namespace Velvet.ChipCore;

/// <summary>The frame of the board: a piece for each corner between cells.</summary>
public sealed partial class BoardManager
{
    private const float FadeTime = 0.42f;

    /// <summary>By the cells around a corner that are there: upper left 1, upper right 2, lower left 4, lower right 8.</summary>
    private static readonly BoardOutlineType[] OutlineTypes = [Null, RoundRB, RoundLB, HB, RoundRT, VR, LT_RB, LT, RoundLT, RT_LB, VL, RT, HT, LB, RB, Null];

    private SceneObject? boardOutlineGroup;
    private Tween outlineFade;

    /// <summary>The board in the size that narrow screens leave it, or the gates beside it.</summary>
    private static Vector3 FittedScale => Screen.Aspect >= 0.5625f && Target != GoalTarget.Lanternway ? Vector3.One : new(0.84f, 0.84f, 1);

    public BoardOutlineType GetOutlineType(int x, int y)
    {
        var mask = 0;
        if (GetSlot(x - 1, y) is not null) mask |= 1;
        if (GetSlot(x, y) is not null) mask |= 2;
        if (GetSlot(x - 1, y - 1) is not null) mask |= 4;
        if (GetSlot(x, y - 1) is not null) mask |= 8;
        return OutlineTypes[mask];
    }

    public void DrawBoardOutline()
    {
        World.Destroy(boardOutlineGroup);
        boardOutlineGroup = new("outline");
        boardOutlineGroup.Transform.SetParent(slotGroup!.Transform, keepWorld: false);
        var corners = new BoardOutlineType[width + 1, height + 1];
        for (var x = 0; x <= width; x++)
            for (var y = 0; y <= height; y++) corners[x, y] = GetOutlineType(x, y);
        if (Target == GoalTarget.Lanternway) OpenGates(corners);
        for (var x = 0; x <= width; x++)
            for (var y = 0; y <= height; y++) AddOutline(corners[x, y], x, y);
    }

    public void FadeBoardOutline(bool isFadeIn)
    {
        outlineFade.Kill();
        outlineFade = Tween.Run(FadeTime, Show).Ease(Ease.Linear).On(this);
        // A frame that has just been drawn would be seen whole until the next step.
        Show(0);

        void Show(float way) => ShowOutline(isFadeIn ? way : 1 - way);
    }

    public void OffBoardOutline() => ShowOutline(0);

    private void ShowOutline(float alpha)
    {
        if (boardOutlineGroup == null) return;
        foreach (var piece in boardOutlineGroup.GetAllBelow<SpriteRenderer>()) piece.Color = new(1, 1, 1, alpha);
        foreach (var gleam in boardOutlineGroup.GetAllBelow<ParticleSystem>()) gleam.Emits = alpha >= 1;
    }

    /// <summary>Where a gate stands the frame is open: its round corners run on straight.</summary>
    private void OpenGates(BoardOutlineType[,] corners)
    {
        Open(boardData.gateEnterX, boardData.gateEnterY);
        if (CurrentMapIndex + 1 < MapData.main.SubMapCount) Open(boardData.gateExitX, boardData.gateExitY);

        void Open(int x, int y)
        {
            if (!IsInvalidCoordi(x, y)) return;
            switch (GetGateDirection(x, y))
            {
                case Side.Top:
                    Replace(x + 1, y + 1, RoundRT, VR);
                    Replace(x, y + 1, RoundLT, VL);
                    break;
                case Side.Bottom:
                    Replace(x + 1, y, RoundRB, VR);
                    Replace(x, y, RoundLB, VL);
                    break;
                case Side.Left:
                    Replace(x, y + 1, RoundLT, HT);
                    Replace(x, y, RoundLB, HB);
                    break;
                default:
                    Replace(x + 1, y + 1, RoundRT, HT);
                    Replace(x + 1, y, RoundRB, HB);
                    break;
            }
        }

        void Replace(int x, int y, BoardOutlineType round, BoardOutlineType straight)
        {
            if (corners[x, y] == round) corners[x, y] = straight;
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
