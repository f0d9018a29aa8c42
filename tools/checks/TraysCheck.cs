using Velvet.Tools.Trays;

namespace Velvet.Tools.Checks;

/// <summary>Every tray must be one that the chip board can play, and say the same once it was written into the tables.</summary>
public sealed class TraysCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        World.Begin();
        return LevelFiles.Check(TrayStep.Written.Numbers(), TrayStep.Written.FileOf, static number => TrayRules.FaultsOf(TrayReader.Read(TrayStep.Written.FileOf(number))));
    }
}
