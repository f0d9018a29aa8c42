namespace Velvet.ChipCore;

/// <summary>The gates between which milk runs along a road.</summary>
public sealed partial class BoardManager
{
    private SceneObject? objLanternwayGateEnter;
    private SceneObject? objLanternwayGateExit;
    private SceneObject? objLanternwayGateExitArrow;

    /// <summary>The side of the board at which a gate stands.</summary>
    public static Side GetGateDirection(int gateX, int gateY) => gateY switch
    {
        0 => Side.Bottom,
        _ when gateY == height - 1 => Side.Top,
        _ => gateX == 0 ? Side.Left : Side.Right,
    };

    /// <summary>The last board of a level has no way out. The gates of the one before leave with it.</summary>
    private void GenerateLanternwayGate()
    {
        if (CurrentMapIndex + 1 == MapData.main.SubMapCount) (boardData.gateExitX, boardData.gateExitY) = (-1, -1);
        if (boardData.gateEnterX == boardData.gateExitX && boardData.gateEnterY == boardData.gateExitY) return;
        objLanternwayGateEnter = NewGate(boardData.gateEnterX, boardData.gateEnterY, "LanternwayGate", isTurned: true);
        if (boardData.gateExitX != -1 && boardData.gateExitY != -1)
        {
            objLanternwayGateExit = NewGate(boardData.gateExitX, boardData.gateExitY, "LanternwayExit", isTurned: false);
            objLanternwayGateExitArrow = ContentAssistant.main.GetItem("Eff_straw_arrow2", objLanternwayGateExit.Transform);
            objLanternwayGateExitArrow.Transform.LocalAngles = new(0, 0, 180);
        }
        StartEffectLanternwayGateFillMilk(true);
    }

    /// <summary>Milk runs through a gate.</summary>
    public void StartEffectLanternwayGateFillMilk(bool isEnterGate)
    {
        if (!isEnterGate) World.Destroy(objLanternwayGateExitArrow);
        if ((isEnterGate ? objLanternwayGateEnter : objLanternwayGateExit) is not { } gate || gate == null) return;
        var milk = ContentAssistant.main.GetItem("Eff_LWmode_fillmilk", gate.Transform);
        if (!isEnterGate) milk.Transform.LocalAngles = new(0, 0, 180);
    }

    /// <summary>Stands outside of the board, one cell further.</summary>
    private SceneObject NewGate(int x, int y, [Names<SceneObject>(ContentAssistant.Folder)] string template, bool isTurned)
    {
        var side = GetGateDirection(x, y);
        var gate = ContentAssistant.main.GetItem(template, slotGroup!.Transform, PlaceOf(x + Utils.SideOffsetX(side), y + Utils.SideOffsetY(side)));
        // A glass stands upright wherever it is.
        if (isTurned) gate.Transform.LocalAngles = new(0, 0, Utils.SideAngle(side));
        return gate;
    }
}
