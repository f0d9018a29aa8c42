namespace VelvetEngine;

/// <summary>Numbered groups of objects: they say which cameras draw an object, not in which order.</summary>
public static class RenderLayers
{
    public const int Default = 0;
    public const int GameEffect = 1;
    public const int UI = 5;
    public const int UIInGame = 8;

    /// <summary>From here on, only cameras that ask for a layer see it: what stands there is pictured apart.</summary>
    public const int Studios = 9;
}
