namespace VelvetEngine;

/// <summary>Graphics that fill the whole canvas. Nobody draws what lies behind one that cannot be seen through.</summary>
internal static class FullCover
{
    private static readonly List<Graphic> On = [];

    static FullCover() => World.OnReset(On.Clear);

    public static void Add(Graphic cover) => On.Add(cover);
    public static void Remove(Graphic cover) => On.Remove(cover);

    /// <summary>All that earlier cameras draw is hidden.</summary>
    public static bool Fills(Camera camera)
    {
        if (!camera.IsOnScreen) return false;
        foreach (var cover in On) if (Hides(cover) && cover.Canvas!.Viewer == camera) return true;
        return false;
    }

    /// <summary>All that its camera draws before this is hidden.</summary>
    public static bool IsIn(Renderer renderer)
    {
        foreach (var cover in On) if (ReferenceEquals(cover.Canvas?.Sorted, renderer) && Hides(cover)) return true;
        return false;
    }

    /// <summary>Behind a curtain everything is drawn: its pictures have to be there when the curtain opens.</summary>
    private static bool Hides(Graphic cover) =>
        cover is { IsOpaque: true, Color.A: >= 1, Material: null, Canvas.Root.Place: not CanvasPlace.InWorld }
            && !Scenes.AreHidden
            && FadeGroup.AlphaOf(cover.Transform) >= 1
            && cover.Owner.GetAbove<Mask>() is null
            && cover.Owner.GetAbove<ClipArea>() is null;
}
