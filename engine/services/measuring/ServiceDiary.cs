namespace VelvetEngine;

/// <summary>What the measuring services were told, for developer screens and tests. Nothing of it leaves the machine.</summary>
public static class ServiceDiary
{
    private const int Most = 500;

    private static readonly Queue<string> Kept = [];

    static ServiceDiary() => World.OnReset(() =>
    {
        Kept.Clear();
        Written = null;
    });

    public static event Action<string>? Written;

    /// <summary>The latest lines, oldest first.</summary>
    public static IReadOnlyCollection<string> Lines => Kept;

    internal static void Write(string service, string what, IEnumerable<KeyValuePair<string, object>>? values = null)
    {
        var line = $"{service}: {what}";
        foreach (var (name, value) in values ?? []) line += FormattableString.Invariant($" {name}={value}");
        if (Kept.Count == Most) Kept.Dequeue();
        Kept.Enqueue(line);
        Guarded.Call(Written, line);
    }
}
