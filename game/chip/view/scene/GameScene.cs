using Velvet.App;
using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>Starts the player's level, or a given one, when its scene has come.</summary>
public sealed class GameScene : Component
{
    /// <summary>0 for the player's own; none waits for whoever starts one.</summary>
    public int? Level { get; init; }

    protected override void OnFirstFrame()
    {
        if (Level is { } level) GameMain.main.StartProto(level > 0 ? level : PlayerData.GetLevel());
    }
}
