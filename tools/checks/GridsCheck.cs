using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.Foundation;
using Velvet.GridCore;
using Velvet.Tools.Grids;
using VelvetEngine;

namespace Velvet.Tools.Checks;

/// <summary>Every level of the third board must keep to the rules and be one that the game can begin without a complaint.</summary>
public sealed class GridsCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        return LevelFiles.Check(GridFiles.All(), static level => level.File, static level => FaultsOf(GridReader.Read(level.File), level.Id));
    }

    private static IEnumerable<string> FaultsOf(GridLevel level, int id) => GridRules.FaultsOf(level).Concat(Complaints(level, id));

    /// <summary>What the game itself says when it begins with one of the level's boards.</summary>
    private static List<string> Complaints(GridLevel level, int id)
    {
        var complaints = new List<string>();
        Log.Written += Note;
        try
        {
            foreach (var board in Enumerable.Range(0, level.Boards.Length))
            {
                World.Begin();
                GridScene.Begin(level, id, board);
            }
        }
        catch (Exception error) when (error is FormatException or ArgumentException or InvalidOperationException or KeyNotFoundException)
        {
            complaints.Add(error.Message);
        }
        finally
        {
            Log.Written -= Note;
        }
        return complaints;

        void Note(string message, string stack, LogKind kind)
        {
            if (kind is LogKind.Error or LogKind.Exception) complaints.Add(message);
        }
    }
}
