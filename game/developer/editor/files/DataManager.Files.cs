namespace Velvet.BoardCore;

/// <summary>Records in plain files, for those who make stages.</summary>
public static partial class DataManager
{
    /// <summary>None for a file that is not there.</summary>
    public static T? LoadFromFile<T>(string path) where T : class => Files.ReadText(path) is { } text ? Deserialize<T>(text) : null;

    public static void SaveToFile<T>(string path, T record) where T : class => Files.WriteText(path, Serialize(record));
}
