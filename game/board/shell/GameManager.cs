using System;
using Velvet.App;
using Velvet.Popups;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The shell around the board: it starts the player's level when its scene has come.</summary>
public sealed partial class GameManager : Component
{
    static GameManager() => World.OnReset(static () => RemainingMove = 0);

    public static GameManager Instance { get; private set; } = null!;

    /// <summary>Moves that were left when bonus time began.</summary>
    public static int RemainingMove { get; set; }

    [Fresh] public GameData m_GameData { get; } = new();

    /// <summary>When the level began, in universal time.</summary>
    [Fresh] public DateTime startTime { get; set; }

    /// <summary>The stage to play; 0 for that of the player, none to wait for whoever starts one.</summary>
    public int? Level { get; init; }

    protected override void OnCreate() => Instance = this;

    protected override void OnFirstFrame()
    {
        if (Level is { } level) CallLater(() => Begin(level), 0);
    }

    private static void Begin(int level)
    {
        PlayerData.current?.collectorData.ResetItemCount();
        if (!MatchManager.Instance.StartGame(level > 0 ? level : PlayerData.current?.match3Data.level ?? 1)) LevelExit.GoHome();
    }
}
