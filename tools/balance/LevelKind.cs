using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.Tools.Stages;
using Velvet.Tools.Trays;

namespace Velvet.Tools.Balance;

/// <summary>The levels of one of the boards: their files, how a game of one is played, and what new ones are mixed of.</summary>
public sealed record LevelKind(string Name, Func<IEnumerable<int>> Numbers, Func<int, string> FileOf, Func<string, int, GameResult> Play, Func<int, int, Recipe> Mix)
{
    public static readonly LevelKind Stages = new("stages", StageStep.Numbers, StageStep.FileOf, static (file, seed) => StageGame.Play(StageReader.Read(file, reduction: 0), seed), StageMixer.Mix);
    public static readonly LevelKind Trays = new("trays", TrayStep.Numbers, TrayStep.FileOf, static (file, seed) => TrayGame.Play(TrayReader.Read(file), seed), TrayMixer.Mix);

    private static readonly LevelKind[] All = [Stages, Trays];

    /// <summary>None for an unknown name.</summary>
    public static LevelKind? Named(string name) => All.FirstOrDefault(kind => kind.Name == name);
}
