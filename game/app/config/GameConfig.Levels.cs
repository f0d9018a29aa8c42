using System;
using Velvet.GridCore;

namespace Velvet.App;

/// <summary>The levels of the home map, and what their rules share.</summary>
public sealed partial class GameConfig
{
    /// <summary>Seconds until a swap is hinted at.</summary>
    public static float HINT_INTERVAL { get; set; } = 5;

    /// <summary>Tutorials are on.</summary>
    public bool enableTutor { get; set; } = true;

    /// <summary>The main, side or bonus level of a number; none when there is no such level.</summary>
    public LevelConfig? GetLevel(int level) => throw new NotImplementedException();

    public static bool IsStartPropUnlock(StartPropType type, int level) => PropConfig.Current.IsPropUnlock(type, level);

    /// <summary>Devices with little memory get smaller pictures.</summary>
    public static string CurrABPolicy() => throw new NotImplementedException();
}
