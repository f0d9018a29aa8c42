namespace Velvet.Assets;

/// <summary>Where pooled objects are needed; a pool may serve several places.</summary>
[Flags]
public enum PoolPlace
{
    None = 0,
    Map = 1,
    Level = 2,

    /// <summary>All places, those to come included.</summary>
    Global = 4095,
}
