using System;
using Velvet.Foundation;

namespace Velvet.GridCore;

/// <summary>Settings that all levels share.</summary>
public sealed partial class LevelSetConfig : Singleton<LevelSetConfig>
{
    private const int FirstLevels = 60;

    public static LevelSetConfig Current => Instance;

    public int PassLevelReward { get; set; }
    public bool OpenTutor { get; set; } = true;

    /// <summary>The last main level that there is for the player.</summary>
    public int MaxOpenedLevel { get; set; } = FirstLevels;

    /// <summary>A colour bomb goes off when another bomb hits it.</summary>
    public bool IsColorBombTirggerByBomb { get; set; }

    /// <summary>Reads the table.</summary>
    public void Init() => throw new NotImplementedException();
}
