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
        ChipBoard.ReadLevels();
        var level = new MapData(number);
        level.gid = ShownAs ?? number;
        GameMain.main.StartProto(level);
    }
}
