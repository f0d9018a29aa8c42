using System.IO;

namespace Velvet.Tools.Torture;

/// <summary>
/// A part of the game that must survive any end of it. A game plays that part for ever and says each step before it begins; it is killed in the middle of every
/// one of them, and the next start has to find that the step was done whole or not at all.
/// </summary>
/// <param name="name">As "tools torture NAME" asks for it.</param>
/// <param name="kills">How often the game is killed.</param>
public abstract class Torment(string name, int kills)
{
    public string Name { get; } = name;
    public int Kills { get; } = kills;

    /// <summary>How many steps there are; they come in turn.</summary>
    protected abstract int Steps { get; }

    /// <summary>Milliseconds that the longest step takes.</summary>
    protected abstract int LongestStep { get; }

    /// <summary>The totals of all games, for the last line of the report.</summary>
    protected abstract string Sums { get; }

    /// <summary>Plays until it is killed. What the game logs must not stand among the steps.</summary>
    public void Play(string folder)
    {
        var steps = Console.Out;
        Console.SetOut(TextWriter.Null);
        Play(folder, steps.WriteLine);
    }

    /// <summary>Kills it again and again; the exit code.</summary>
    public int Run()
    {
        var (random, right, report) = (new Random(), 0, Console.Out);
        // What the restarted games log would hide the report.
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        var folder = Directory.CreateTempSubdirectory("velvet-torture-").FullName;
        for (var kill = 0; kill < Kills; kill++)
        {
            var said = DoomedGame.Kill([TortureCommand.CommandName, Name, folder], StepToCut(kill), TimeSpan.FromMilliseconds(random.NextDouble() * LongestStep));
            if (FindFault(folder, said) is { } fault) report.WriteLine($"{Name}, kill {kill + 1}, {said[^1]}: {fault}");
            else right++;
        }
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        report.WriteLine($"{Name}: {right} of {Kills} restarts found everything once. {Sums}");
        return right == Kills ? 0 : 1;
    }

    /// <summary>In which step of this run the game is killed, counted from 1.</summary>
    protected virtual int StepToCut(int kill) => kill % Steps + 1;

    /// <summary>Goes on with the player of a folder, who may be new, and says each step before it begins.</summary>
    protected abstract void Play(string folder, Action<string> say);

    /// <summary>Starts the game again and looks what has become of the last step; none when that is right.</summary>
    /// <param name="folder">The player's.</param>
    /// <param name="said">The steps that were begun, the last of them cut off.</param>
    protected abstract string? FindFault(string folder, string[] said);
}
