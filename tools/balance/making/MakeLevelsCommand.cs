/*
 * Checks the kind and range first, then shares one maker among several threads, each overwriting
 * its own level's file as soon as a fitting text is found.
 */
using System.IO;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Balance;

/// <summary>Makes levels anew, each one played until it is as hard as wished.</summary>
public sealed class MakeLevelsCommand : ICommand
{
    public string Name => "make-levels";
    public string Help => "stages|trays|grids FIRST LAST: mixes these levels anew and plays them until they are as hard as wished";

    public int Run(string[] args)
    {
        if (args is not [var name, var first, var last] || LevelKind.Named(name) is not { } kind) throw new Misuse();
        var (from, to) = (Arguments.Whole(first), Arguments.Whole(last));
        // Both ends count: "5 7" makes three levels, "5 5" one.
        if (from < 1 || to < from) throw new Misuse();
        using var players = new Players();
        var maker = new LevelMaker(players, kind);
        // Each game batch occupies one player process, so more threads than players would only
        // wait for an idle one.
        Enumerable.Range(from, to - from + 1).AsParallel().WithDegreeOfParallelism(Players.Count).ForAll(number =>
        {
            var text = maker.Make(number);
            File.WriteAllText(kind.Written.FileOf(number), text);
            Console.WriteLine($"{number,5}  {text.Split('\n')[0]}");
        });
        return 0;
    }
}
