/*
 * Makes a range of stages in parallel, overwriting the file of each number with the text that
 * StageMaker has found by playing.
 */
using System;
using System.Globalization;
using System.IO;
using System.Linq;
using Velvet.Tools.Balance;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Stages;

/// <summary>Makes stages anew, each one played until it is as hard as wished.</summary>
public sealed class MakeStagesCommand : ICommand
{
    public string Name => "make-stages";
    public string Help => "FIRST LAST: mixes these stages anew and plays them until they are as hard as wished";

    public int Run(string[] args)
    {
        if (args is not [var first, var last]) return ICommand.Fail(Help);
        var from = int.Parse(first, CultureInfo.InvariantCulture);
        using var players = new Players();
        var maker = new StageMaker(players);
        // Both ends count: 5 and 8 make four stages. ForAll returns only when all are done, so the
        // players are not disposed of while games still run.
        Enumerable.Range(from, int.Parse(last, CultureInfo.InvariantCulture) - from + 1).AsParallel().WithDegreeOfParallelism(Players.Count).ForAll(number =>
        {
            var text = maker.Make(number);
            File.WriteAllText(StageStep.FileOf(number), text);
            Console.WriteLine($"{number,5}  {text.Split('\n')[0]}");
        });
        return 0;
    }
}
