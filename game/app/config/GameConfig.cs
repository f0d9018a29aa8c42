using System;
using JxCore;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.App;

/// <summary>The tables of the home map and its levels, by name.</summary>
public sealed partial class GameConfig : Singleton_N<GameConfig>
{
    public const string AB_DEFAULT_POLICY = "d";
    public const string AB_SMALL_POLICY = "s";
    public const int CONF_DATA_VERSION = 2;

    /// <summary>The version of the tables for each group of players.</summary>
    public static readonly int[] CONF_VERSIONS = [400000, 400001, 400002, 400003];

    /// <summary>Told once, when all tables have been read.</summary>
    public Handlers LoadComplete { get; } = [];

    public int groupID => 0;
    public int confVersion => CONF_VERSIONS[groupID];

    /// <summary>Brings the tables to the classes that use them, one a step.</summary>
    public void Load() => throw new NotImplementedException();

    /// <summary>A table, read afresh by each call; none when there is no such table.</summary>
    public JxJSONObject? GetConfig(string name)
    {
        JxDebug.LogErrorFormat("[GameConfig.GetConfig] Config {0} not exist!", name);
        return null;
    }
}
