namespace Velvet.Ui;

/// <summary>
/// The words of the story in the current language: a key, a bar and a text on each line. <see cref="CustomLocalization"/> looks here for what it lacks
/// itself.
/// </summary>
public static class CustomStoryLocalization
{
    private static Dictionary<string, string> currentLanguageStoryData = [];

    static CustomStoryLocalization() => World.OnReset(ClearData);

    /// <summary>Replaces the held texts.</summary>
    public static void LoadDataCurrentStoryLanguage(GameLanguage language) =>
        currentLanguageStoryData = LanguageStoryDataTable.Instance?.GetDataByLanguage(language) is { } file ? Read(file) : [];

    /// <summary>The texts of a file by their keys. A line without a bar, or with a key that was there before, costs only itself.</summary>
    public static Dictionary<string, string> Read(TextAsset file)
    {
        var texts = new Dictionary<string, string>();
        foreach (var line in file.Text.Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var parts = line.Split('|');
            var key = parts[0].Trim();
            if (key.Length == 0) continue;
            if (parts.Length < 2 || !texts.TryAdd(key, parts[1].Trim())) JxDebug.LogError($"{file.Name}: \"{line}\" has no bar, or its key stands there twice");
        }
        return texts;
    }

    public static void ClearData() => currentLanguageStoryData = [];

    /// <summary>Empty for a key that is not there.</summary>
    public static string GetLocalization(string key) => currentLanguageStoryData.GetValueOrDefault(key, "").Replace("\\n", "\n");
}
