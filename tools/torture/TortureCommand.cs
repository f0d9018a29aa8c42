/*
 * Runs the torments in one of three ways, chosen by the arguments: none starts this same program
 * once for each torment, a name runs that torment here, and a name with a folder hands the folder
 * to its Play and answers 0. A name that fits no torment throws Misuse. The child processes come
 * back in through Run with a name, so they start no further ones.
 */
using System.Diagnostics;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Torture;

/// <summary>Proves that nothing of value is lost or counted twice, wherever the game ends.</summary>
public sealed class TortureCommand : ICommand
{
    public const string CommandName = "torture";

    private static readonly Torment[] Torments = [new LevelTorment(), new ClaimTorment(), new SaveTorment(), new MapTorment(), new PurchaseTorment()];

    public string Name => CommandName;

    public string Help =>
        $"[{string.Join('|', Torments.Select(static torment => torment.Name))}]: "
        + $"kills the game {Torments.Sum(static torment => torment.Kills)} times, between all steps of what takes time; nothing may be lost or counted twice";

    public int Run(string[] args)
    {
        if (args.Length == 0) return RunAll();
        if (Array.Find(Torments, torment => torment.Name == args[0]) is not { } wanted) throw new Misuse();
        if (args is not [_, var folder]) return wanted.Run();
        wanted.Play(folder);
        return 0;
    }

    /// <summary>Side by side: each process has a world of its own.</summary>
    private static int RunAll()
    {
        var runs = Array.ConvertAll(Torments, static torment => Process.Start(Environment.ProcessPath!, [CommandName, torment.Name]));
        foreach (var run in runs) run.WaitForExit();
        // One failure is enough: exit codes 0, 3 and 0 answer 3.
        return runs.Max(static run => run.ExitCode);
    }
}
