using static VelvetEngine.RectTransform;

namespace Match3;

/// <summary>
/// The lights in the dark. Each is a hole of some shape, and they hang within one another with the dark in the innermost, so that it is seen outside of all of
/// them. Places count from the middle of the screen.
/// </summary>
public partial class TutorialView
{
    /// <summary>How far a light reaches beyond the thing.</summary>
    private const float Margin = 16;

    private readonly SceneObject canvasMask = new("Lights", At(0, 0, 0, 0));
    private readonly Panel dark = new("Dark", "kit/pixel", At(0, 0, 6000, 6000)) { Image = { Color = Palette.Veil } };
    private readonly List<SceneObject> slotMasks = [];

    /// <summary>Lights a cell of a board, or anything else with corners.</summary>
    public RectTransform PlaceSlotMask(Rect slot) => Place("kit/light", slot.Center, slot.Size + new Vector2(2 * Margin, 2 * Margin), 0);

    /// <summary>Lights two cells as one.</summary>
    public RectTransform PlaceSlotCombinedMask(Rect slot, Rect neighbour)
    {
        var way = neighbour.Center - slot.Center;
        var size = new Vector2(slot.Width + way.Length + 2 * Margin, slot.Height + 2 * Margin);
        return Place("kit/light", slot.Center + way / 2, size, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }

    /// <summary>Lights a picture in its own shape.</summary>
    public RectTransform PlaceImageMask(Image targetImage)
    {
        var seen = ScreenPlace.Of((RectTransform)targetImage.Transform);
        var light = Place("kit/light", seen.Center, seen.Size, 0);
        var shape = slotMasks[^1].Get<Image>()!;
        (shape.Sprite, shape.KeepsAspect) = (targetImage.Sprite, targetImage.KeepsAspect);
        return light;
    }

    /// <summary>All is dark.</summary>
    public void ClearMasks()
    {
        dark.Item.Transform.SetParent(canvasMask.Transform);
        if (slotMasks.Count > 0) World.Destroy(slotMasks[0]);
        slotMasks.Clear();
    }

    private void Light(params ReadOnlySpan<Rect> things)
    {
        ClearMasks();
        foreach (var thing in things)
        {
            if (IsRound) Place("effects/circle", thing.Center, thing.Size + new Vector2(2 * Margin, 2 * Margin), 0);
            else PlaceSlotMask(thing);
        }
    }

    private RectTransform Place([Names<Sprite>] string shape, Vector2 place, Vector2 size, float angle)
    {
        var around = slotMasks.Count > 0 ? slotMasks[^1] : canvasMask;
        var hole = At(0, 0, size.X, size.Y);
        var light = new SceneObject("Light", hole)
        {
            new Image { Sprite = Resources.Picture(shape), TakesTouches = false },
            new Mask { ShowsShape = false, IsInverted = true },
        };
        around.Add(light);
        hole.Position = canvasMask.Transform.PointToWorld(place);
        hole.Rotation = canvasMask.Transform.Rotation * Quaternion.AboutZ(angle);
        dark.Item.Transform.SetParent(hole);
        slotMasks.Add(light);
        return hole;
    }
}
