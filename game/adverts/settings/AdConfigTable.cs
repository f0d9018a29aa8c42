namespace Velvet.Adverts;

/// <summary>The placements that the game was shipped with.</summary>
public sealed class AdConfigTable : DataAsset
{
    private static AdConfigTable? instance;

    public AdConfig adConfig = new();

    static AdConfigTable() => World.OnReset(static () => instance = null);

    public static AdConfigTable? Instance => instance ??= Resources.Load<AdConfigTable>("AdConfigTable");
}
