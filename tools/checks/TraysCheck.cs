using System.Collections.Generic;
using System.Linq;
using Velvet.Tools.Trays;
using VelvetEngine;

namespace Velvet.Tools.Checks;

/// <summary>Every tray must be one that the chip board can play, and say the same once it was written into the tables.</summary>
public sealed class TraysCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        World.Begin();
        return [.. TrayStep.Numbers().SelectMany(static number => TrayRules.FaultsOf(TrayReader.Read(TrayStep.FileOf(number))).Select(fault => new Fault(Repository.Relative(TrayStep.FileOf(number)), fault)))];
    }
}
