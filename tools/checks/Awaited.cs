using System.IO;

namespace Velvet.Tools.Checks;

/// <summary>
/// Sets aside the faults that "awaited.txt" lists, so that code can be written before its content. A line that no fault needs any more is a fault itself.
/// </summary>
internal static class Awaited
{
    private static readonly string List = Path.Combine(Repository.Root, "tools", "checks", "awaited.txt");

    public static IEnumerable<Fault> TakeFrom(IReadOnlyCollection<Fault> faults)
    {
        var awaited = File.ReadLines(List).Where(static line => line.Length > 0 && line[0] != '#').ToHashSet();
        var found = faults.Select(static fault => fault.Message).ToHashSet();
        return
        [
            .. faults.Where(fault => !awaited.Contains(fault.Message)),
            .. awaited.Where(line => !found.Contains(line)).Select(line => new Fault(Repository.Relative(List), $"nothing lacks this any more: {line}")),
        ];
    }
}
