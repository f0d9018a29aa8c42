using System;
using System.Collections.Generic;
using Velvet.Foundation;
using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>The words of the story in the current language: a key, a bar and a text on each line. <see cref="CustomLocalization"/> looks here for what it lacks itself.</summary>
public static class CustomStoryLocalization
{
    private static readonly Dictionary<string, string> currentLanguageStoryData = [];

    static CustomStoryLocalization() => World.OnReset(ClearData);

    /// <summary>Replaces the held texts; a language that nobody has translated the story into reads English.</summary>
    public static void LoadDataCurrentStoryLanguage(LanguageType languageType)
    {
        ClearData();
        var table = LanguageStoryDataTable.Instance;
        if ((table?.GetDataByLanguageType(languageType) ?? table?.GetDataByLanguageType(LanguageType.ENGLISH)) is not { } file) return;
        foreach (var line in file.Text.Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var parts = line.Split('|');
            var key = parts[0].Trim();
            if (key.Length == 0) continue;
            if (parts.Length < 2 || !currentLanguageStoryData.TryAdd(key, parts[1].Trim())) JxDebug.LogError($"{file.Name}: \"{line}\" has no bar, or its key stands there twice");
        }
    }

    public static void ClearData() => currentLanguageStoryData.Clear();

    /// <summary>Empty for a key that is not there.</summary>
    public static string GetLocalization(string key) => currentLanguageStoryData.GetValueOrDefault(key, "").Replace("\\n", "\n");
}
