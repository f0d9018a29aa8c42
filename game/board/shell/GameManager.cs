using System;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The shell around the board: it loads what a level needs and starts it.</summary>
public sealed partial class GameManager : Component
{
    public static GameManager Instance { get; private set; } = null!;

    /// <summary>Moves that were left when bonus time began.</summary>
    public static int RemainingMove { get; set; }

    [Fresh] public GameData m_GameData { get; } = new();

    /// <summary>When the level began, in universal time.</summary>
    [Fresh] public DateTime startTime { get; set; }

    public void HideMainUI() => throw new NotImplementedException();

    protected override void OnCreate() => Instance = this;
}
