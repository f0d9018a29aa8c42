using System.Text.Json;

namespace Velvet.Services;

/// <summary>What the server has to get, however long it takes and however often the game is left meanwhile: one after the other, from a file.</summary>
internal sealed class OfflineQueue<T> where T : class
{
    /// <summary>Seconds before the next one, and before the same one is tried again.</summary>
    private const double SendInterval = 0.2, RetryDelay = 5;

    /// <summary>Answers after which it is of no use to ask again: the server has it, or will never take it.</summary>
    private static readonly int[] Final = [0, -1, -2];

    private readonly string path;
    private readonly List<T> items;
    private bool isWaiting;
    private double due;

    public OfflineQueue(string path)
    {
        this.path = path;
        items = Read(path);
    }

    /// <summary>Is in the file when this returns. What was added last is not added again.</summary>
    public void Add(T item)
    {
        if (items.Count > 0 && items[^1].Equals(item)) return;
        items.Add(item);
        Save();
    }

    /// <summary>The one whose time has come. It stays here until it is answered.</summary>
    public T? TakeNext()
    {
        if (isWaiting || items.Count == 0 || Clock.RealNow < due) return null;
        isWaiting = true;
        return items[0];
    }

    public void Answered(T item, int ret)
    {
        isWaiting = false;
        due = Clock.RealNow + (ret == 0 ? SendInterval : RetryDelay);
        if (Final.Contains(ret) && items.Remove(item)) Save();
    }

    private static List<T> Read(string path)
    {
        try
        {
            return PlainJson.Read<List<T>>(Files.ReadText(path) ?? "") is { } read ? read.FindAll(static item => item is not null) : [];
        }
        catch (JsonException error)
        {
            Log.Warning($"What waited for the server cannot be read: {error.Message}");
            return [];
        }
    }

    private void Save()
    {
        if (UserModel.Current is not { IsTrial: true }) Files.WriteText(path, PlainJson.Write(items));
    }
}
