namespace Velvet.ChipCore;

/// <summary>Starts its level when its scene has come.</summary>
public sealed class GameScene : Component
{
    /// <summary>The level to begin with; none leaves that to somebody else.</summary>
    public int? Level { get; init; }

    /// <summary>The number that the player knows it by, if it is another.</summary>
    public int? ShownAs { get; init; }

    protected override void OnFirstFrame()
    {
        if (Level is not { } number) return;
        // The game's start has read them; a scene that is opened by itself reads them here.
        if (MapData.LevelCount == 0) ServerDataTable.Instance?.LoadTableFromLocalFile();
        var level = new MapData(number);
        level.gid = ShownAs ?? number;
        GameMain.main.StartProto(level);
    }
}
