namespace Velvet.ChipCore;

/// <summary>The pictures of rails and tunnels. Each is drawn once, from left to right or from below to the left, and turned.</summary>
public sealed partial class BoardManager
{
    /// <summary>By the number of the piece of rail: whether it bends, and how it is turned.</summary>
    private static readonly (bool Bends, float Angle)[] RailPieces =
    [
        default, (false, 0), (false, 180), (false, -90), (false, 90), (true, 90), (true, 0), (true, -90), (true, 180),
        (true, 90), (true, 180), (true, -90), (true, 0), (false, 0), (false, 180), (false, -90), (false, 90),
    ];

    private static readonly (bool Bends, float Angle)[] TunnelPieces = [default, (false, 0), (false, 90), (true, 0), (true, 90), (true, 180), (true, -90)];

    private void LayTracks(Slot cell)
    {
        var (rail, tunnel) = (boardData.railImage[cell.x, cell.y], boardData.tunnel[cell.x, cell.y]);
        if (rail > 0 && rail < RailPieces.Length) Lay(cell, RailPieces[rail].Bends ? "RailCorner" : "RailStraight", RailPieces[rail].Angle);
        if (tunnel > 0 && tunnel < TunnelPieces.Length) Lay(cell, TunnelPieces[tunnel].Bends ? "TunnelCorner" : "TunnelStraight", TunnelPieces[tunnel].Angle);
    }

    private static void Lay(Slot cell, [Names<SceneObject>(ContentAssistant.Folder)] string template, float angle)
    {
        ContentAssistant.main.GetItem(template, cell.Transform).Transform.LocalAngles = new(0, 0, angle);
    }
}
