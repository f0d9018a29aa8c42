using Velvet.Tools.Build;

namespace Velvet.Tools.Checks;

/// <summary>Goes through levels, a file each. One that cannot be read is a fault like any other, and does not hide those of the next.</summary>
internal static class LevelFiles
{
    public static Fault[] Check<T>(IEnumerable<T> levels, Func<T, string> fileOf, Func<T, IEnumerable<string>> faultsOf) =>
        [.. levels.SelectMany(level => FaultsOf(fileOf(level), () => faultsOf(level)))];

    private static Fault[] FaultsOf(string file, Func<IEnumerable<string>> faults)
    {
        try
        {
            return [.. faults().Select(fault => new Fault(Repository.Relative(file), fault))];
        }
        catch (LevelFault fault)
        {
            return [new(fault.Place, fault.What)];
        }
    }
}
