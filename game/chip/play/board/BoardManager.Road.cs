namespace Velvet.ChipCore;

/// <summary>The gates between which milk runs along a road.</summary>
public sealed partial class BoardManager
{
    /// <summary>From the middle of a cell to the frame beside it.</summary>
    private const float FrameDistance = 0.64f * slotoffset;

    private SceneObject? objLanternwayGateEnter;
    private SceneObject? objLanternwayGateExit;
    private SceneObject? objLanternwayGateExitArrow;

    /// <summary>Where the milk comes from; nothing without a road.</summary>
    public Vector3? MilkSource => objLanternwayGateEnter?.Transform.Position;

    /// <summary>The side of the board at which a gate stands.</summary>
    public static Side GetGateDirection(int gateX, int gateY) => gateY switch
    {
        0 => Side.Bottom,
        _ when gateY == height - 1 => Side.Top,
        _ => gateX == 0 ? Side.Left : Side.Right,
    };

    /// <summary>The last board of a level has no way out. Gates of an earlier board leave together with that board.</summary>
    private void GenerateLanternwayGate()
    {
        if (CurrentMapIndex + 1 == MapData.main.SubMapCount) (boardData.gateExitX, boardData.gateExitY) = (-1, -1);
        if (boardData.gateEnterX == boardData.gateExitX && boardData.gateEnterY == boardData.gateExitY) return;
        objLanternwayGateEnter = NewGate(boardData.gateEnterX, boardData.gateEnterY, "LanternwayGate", isTurned: true);
        if (boardData.gateExitX != -1 && boardData.gateExitY != -1)
        {
            objLanternwayGateExit = NewGate(boardData.gateExitX, boardData.gateExitY, "LanternwayExit", isTurned: false);
            objLanternwayGateExitArrow = NewFlow("Eff_straw_arrow2", objLanternwayGateExit, isEnterGate: false);
        }
        StartEffectLanternwayGateFillMilk(true);
    }

    /// <summary>Milk runs through a gate.</summary>
    public void StartEffectLanternwayGateFillMilk(bool isEnterGate)
    {
        if (!isEnterGate) World.Destroy(objLanternwayGateExitArrow);
        if ((isEnterGate ? objLanternwayGateEnter : objLanternwayGateExit) is { } gate && gate != null) NewFlow("Eff_LWmode_fillmilk", gate, isEnterGate);
    }

    /// <summary>Lies on the frame between a gate and its cell and points the way that milk takes.</summary>
    private SceneObject NewFlow([Names<SceneObject>(ContentAssistant.Folder)] string template, SceneObject gate, bool isEnterGate)
    {
        var (x, y) = isEnterGate ? (boardData.gateEnterX, boardData.gateEnterY) : (boardData.gateExitX, boardData.gateExitY);
        var side = GetGateDirection(x, y);
        var outwards = new Vector3(Utils.SideOffsetX(side), Utils.SideOffsetY(side), 0);
        var flow = ContentAssistant.main.GetItem(template, slotGroup!.Transform, PlaceOf(x, y) + outwards * FrameDistance);
        flow.Transform.LocalAngles = new(0, 0, Utils.SideAngle(side) + (isEnterGate ? -90 : 90));
        flow.Transform.SetParent(gate.Transform);
        return flow;
    }

    /// <summary>Stands outside of the board, one cell further.</summary>
    private SceneObject NewGate(int x, int y, [Names<SceneObject>(ContentAssistant.Folder)] string template, bool isTurned)
    {
        var side = GetGateDirection(x, y);
        var (gateX, gateY) = (x + Utils.SideOffsetX(side), y + Utils.SideOffsetY(side));
        var gate = ContentAssistant.main.GetItem(template, slotGroup!.Transform, PlaceOf(gateX, gateY));
        if (niches.Contains((gateX, gateY))) ContentAssistant.main.GetItem("Niche", gate.Transform);
        // A glass stands upright wherever it is.
        if (isTurned) gate.Transform.LocalAngles = new(0, 0, Utils.SideAngle(side));
        return gate;
    }
}
