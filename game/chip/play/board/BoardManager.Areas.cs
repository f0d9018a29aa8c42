/*
 * Surrounds moving and rotating areas with pooled edge lights and hangs direction signs on them.
 * Both Draw methods clear the area's former effects, let FrameArea fill its list with lights, and
 * then call AddSign. That order matters, because a sign is shown by a light that must already be
 * in the list.
 */
namespace Velvet.ChipCore;

/// <summary>The golden frames of areas that move or turn, with signs that tell where they go next.</summary>
public sealed partial class BoardManager
{
    public void DrawMovingSlotOutlineEffect(MapDataMovingSlot area)
    {
        area.ClearEffects();
        // The frame lies where the area is now: at the target when the next move is back, else at
        // the start.
        var (x, y) = area.isMoveReverse ? (area.targetX, area.targetY) : (area.startX, area.startY);
        var (stepX, stepY) = (Math.Sign(area.targetX - area.startX), Math.Sign(area.targetY - area.startY));
        if (area.isMoveReverse) (stepX, stepY) = (-stepX, -stepY);
        FrameArea(area.listEffects, x, y, area.width, area.height);
        // Rows run downwards from the top, so an area of 3 by 2 at (2, 5) spans (2, 5) to (4, 4),
        // and its middle is halfway between these two.
        var middle = (PlaceOf(x, y) + PlaceOf(x + area.width - 1, y - area.height + 1)) / 2;
        // Half the area's size along the step brings the sign from the middle to the edge that
        // leads.
        var front = middle + new Vector3(stepX * area.width, stepY * area.height, 0) * (slotoffset / 2);
        AddSign(area.listEffects, 0, "badge-slide", front, MathF.Atan2(stepY, stepX) * 180 / MathF.PI);
    }

    public void DrawRotationSlotOutlineEffect(MapDataRotationSlot area)
    {
        area.ClearEffects();
        var (left, top, last) = (area.Left, area.Top, area.size - 1);
        FrameArea(area.listEffects, left, top, area.size, area.size);
        var corner = new Vector3(slotoffset / 2, slotoffset / 2, 0);
        // The two signs sit at opposite outer corners, top right and bottom left, the second
        // turned by 180 degrees.
        AddSign(area.listEffects, 0, "badge-turn", PlaceOf(left + last, top) + corner, mirrored: !area.isClockwork);
        AddSign(area.listEffects, 1, "badge-turn", PlaceOf(left, top - last) - corner, 180, !area.isClockwork);
    }

    private void FrameArea(List<SceneObject> lights, int left, int top, int columns, int rows)
    {
        for (var x = left; x < left + columns; x++)
        {
            for (var y = top; y > top - rows; y--)
            {
                // Holes in the area get no light; the cells around them do, since IsRim counts a
                // missing neighbour as outside.
                if (GetSlot(x, y) is not { } cell) continue;
                foreach (var side in Utils.straightSides)
                    if (IsRim(side)) AddLight(side);

                bool IsRim(Side side)
                {
                    var (nextX, nextY) = (x + Utils.SideOffsetX(side), y + Utils.SideOffsetY(side));
                    return nextX < left || nextX >= left + columns || nextY > top || nextY <= top - rows || GetSlot(nextX, nextY) is null;
                }

                void AddLight(Side side)
                {
                    if (SpawnStringGamePlaying.GetSpawnObject(SpawnStringGamePlayingType.MovableBoardEffect) is not { } light) return;
                    // LieAt is handed IsRim itself, so it can ask about other sides of the same
                    // cell as well.
                    light.Get<AreaEdge>()!.LieAt(cell, side, IsRim);
                    lights.Add(light);
                }
            }
        }
    }

    /// <summary>Each sign belongs to a light and goes with it.</summary>
    private void AddSign(List<SceneObject> lights, int index, [Names<Sprite>("chip/")] string picture, Vector3 place, float angle = 0, bool mirrored = false)
    {
        // With fewer lights than the index asks for, the sign is left out.
        if (index < lights.Count) lights[index].Get<AreaEdge>()?.ShowSign(picture, slotGroup!.Transform.PointToWorld(place), angle, mirrored);
    }
}
