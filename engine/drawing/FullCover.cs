namespace VelvetEngine;

/// <summary>What may fill the whole view. Nobody draws what lies behind it then.</summary>
internal interface IFullCover
{
    /// <summary>What draws it, after all that it may hide.</summary>
    Renderer? DrawnBy { get; }

    /// <summary>Nothing shines through.</summary>
    bool HidesAll { get; }
}

/// <summary>Knows what the covers that are switched on hide.</summary>
internal static class FullCover
{
    private static readonly List<IFullCover> On = [];

    public static bool IsAnyOn => On.Count > 0;

    static FullCover() => World.OnReset(On.Clear);

    public static void Add(IFullCover cover) => On.Add(cover);
    public static void Remove(IFullCover cover) => On.Remove(cover);

    /// <summary>Whether a camera draws a cover that hides all from earlier cameras.</summary>
    public static bool Fills(Camera camera)
    {
        // Behind a curtain everything is drawn: its pictures have to be there when the curtain opens.
        if (!camera.IsOnScreen || Scenes.AreHidden) return false;
        foreach (var cover in On) if (cover.DrawnBy?.IsSeenBy(camera) == true && cover.HidesAll) return true;
        return false;
    }

    /// <summary>Whether a renderer draws a cover that hides all before it. In a still none does, since the cover itself may be left out.</summary>
    public static bool IsIn(Renderer renderer)
    {
        if (Scenes.AreHidden || Camera.TakesStill) return false;
        foreach (var cover in On) if (ReferenceEquals(cover.DrawnBy, renderer) && cover.HidesAll) return true;
        return false;
    }
}
