using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Runtime.CompilerServices;

namespace Velvet.Tools.Balance;

/// <summary>Several games at once. Each process has one world, so every player is a process that waits for levels to play.</summary>
public sealed class Players : IDisposable
{
    /// <summary>The argument with which this program becomes a player instead of running a command.</summary>
    public const string Argument = "player";

    /// <summary>Leaves other work on the machine its share.</summary>
    public const int Count = 3;

    private readonly BlockingCollection<Process> idle = [];

    public Players()
    {
        for (var i = 0; i < Count; i++)
            idle.Add(Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [BalanceCommand.CommandName, Argument])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            })!);
    }

    /// <summary>Plays a level's file so many times, each time with another seed. Can be called from several threads.</summary>
    public Tally Play(LevelKind kind, string file, int games)
    {
        var player = idle.Take();
        player.StandardInput.WriteLine($"{kind.Name} {games} {file}");
        var answer = player.StandardOutput.ReadLine() ?? throw new EndOfStreamException($"{Repository.Relative(file)} cannot be played");
        idle.Add(player);
        return Tally.Read(answer);
    }

    public void Dispose()
    {
        while (idle.TryTake(out var player))
        {
            player.StandardInput.Close();
            player.WaitForExit();
            player.Dispose();
        }
    }

    /// <summary>What a player's process does: it reads levels to play until there are no more.</summary>
    public static int Wait()
    {
        var folder = Directory.CreateTempSubdirectory("velvet-balance-").FullName;
        (Folders.Content, Folders.PlayerData) = (Repository.Built, folder);
        // The game's own log must not stand among the answers.
        var answers = Console.Out;
        Console.SetOut(TextWriter.Null);
        RuntimeHelpers.RunModuleConstructor(typeof(DelayBehaviour).Module.ModuleHandle);
        while (Console.ReadLine()?.Split(' ', 3) is [var kind, var games, var file]) answers.WriteLine(PlayAll(LevelKind.Named(kind)!, file, SeedsOf(games)));
        Directory.Delete(folder, recursive: true);
        return 0;
    }

    /// <summary>"200" are the first so many games, "40+5" five from the fortieth on.</summary>
    private static IEnumerable<int> SeedsOf(string games)
    {
        int[] numbers = [.. games.Split('+').Select(static number => int.Parse(number, CultureInfo.InvariantCulture))];
        return numbers is [var first, var count] ? Enumerable.Range(first, count) : Enumerable.Range(0, numbers[0]);
    }

    private static Tally PlayAll(LevelKind kind, string file, IEnumerable<int> seeds)
    {
        try
        {
            return new([.. seeds.Select(seed => kind.Play(file, seed))]);
        }
        catch (Exception error) when (error is TimeoutException or InvalidOperationException)
        {
            Console.Error.WriteLine($"{Repository.Relative(file)}: {error.Message}");
            return new([]);
        }
    }
}
