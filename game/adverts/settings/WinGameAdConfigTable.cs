namespace Velvet.Adverts;

/// <summary>The conditions for adverts after won levels that the game was shipped with.</summary>
public sealed class WinGameAdConfigTable : DataAsset
{
    private static WinGameAdConfigTable? instance;

    public WinGameAdConfigs config = new();

    static WinGameAdConfigTable() => World.OnReset(static () => instance = null);

    public static WinGameAdConfigTable? Instance => instance ??= Resources.Load<WinGameAdConfigTable>("WinGameAdConfigTable");

    /// <summary>Writes them as they can be sent from outside.</summary>
    public void GenerateJson() => Log.Info(PlainJson.Write(config));
}
