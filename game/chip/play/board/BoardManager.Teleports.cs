namespace Velvet.ChipCore;

/// <summary>Where chips vanish and come out again: a hoop below the one cell, and its twin of the same colour above the other.</summary>
public sealed partial class BoardManager
{
    /// <summary>From the middle of a cell to its edge, where the hoop of the picture is to lie.</summary>
    private const float HoopDistance = 0.32f * slotoffset;

    private void ShowTeleports()
    {
        var color = 0;
        foreach (var cell in Cells())
        {
            if (boardData.teleport[cell.x, cell.y] == 0) continue;
            var place = SlotTeleport.ConvertIDtoPosition(boardData.teleport[cell.x, cell.y]);
            if (GetSlot(place.x, place.y) is not { } target) continue;
            var hoop = "EffPotal" + ChipColours.Letters[color++ % ChipColours.Letters.Length];
            AddHoop(cell, hoop, -SlotGenerator.Upstream(cell.DropDir));
            AddHoop(target, hoop, SlotGenerator.Upstream(target.DropDir));
        }
    }

    private static void AddHoop(Slot cell, [Names<SceneObject>(ContentAssistant.Folder)] string name, Vector3 outwards)
    {
        var hoop = ContentAssistant.main.GetItem(name, cell.Transform);
        var way = outwards.Normalized;
        hoop.Transform.LocalPosition = way * HoopDistance;
        hoop.Transform.LocalAngles = new(0, 0, System.MathF.Atan2(-way.X, way.Y) * 180 / System.MathF.PI);
        foreach (var picture in hoop.GetAllBelow<SpriteRenderer>()) picture.SortingOrder += ChipLooks.FrameOrder - ChipLooks.RailOrder;
    }
}
