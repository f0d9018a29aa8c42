using System.IO;
using System.Runtime.CompilerServices;
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

/// <summary>The drawn boards beside the tests.</summary>
internal static class Showcase
{
    /// <summary>The parts of the files in a folder, each below its title.</summary>
    public static TheoryData<string, string> Read(string folder, [CallerFilePath] string here = "")
    {
        var parts = new TheoryData<string, string>();
        foreach (var file in Directory.GetFiles(Path.Combine(Path.GetDirectoryName(here)!, "showcase", folder)).Order())
        {
            foreach (var part in File.ReadAllText(file)[2..].Split("\n# ")) parts.Add(part.Split('\n')[0], part[part.IndexOf('\n')..]);
        }
        return parts;
    }

    /// <summary>Steps until the board has come to rest, before anything is shuffled.</summary>
    public static void EndTurn()
    {
        do World.Step();
        while (MatchManager.Instance is { m_StepType: not StepType.Shuffling, TakesTouches: false });
    }
}
