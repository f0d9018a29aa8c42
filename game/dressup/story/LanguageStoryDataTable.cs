/*
 * Finds the text asset that holds a language's story by looking up its entry in one shared table,
 * then loading the asset that entry names.
 */
using System;
using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>Where the words of the story are, language by language.</summary>
public sealed class LanguageStoryDataTable : DataAsset
{
    private static LanguageStoryDataTable? instance;

    public LanguageStoryItem[] languageStoryItems = [];

    static LanguageStoryDataTable() => World.OnReset(static () => instance = null);

    /// <summary>
    /// Loaded at first use and kept until the world resets; a load that gave null is tried again.
    /// </summary>
    public static LanguageStoryDataTable? Instance => instance ??= Resources.Load<LanguageStoryDataTable>("LanguageDataTable");

    /// <summary>
    /// The first matching entry wins; without one the result is null, on which
    /// CustomStoryLocalization turns to English.
    /// </summary>
    public TextAsset? GetDataByLanguageType(LanguageType languageType) =>
        Array.Find(languageStoryItems, item => item.languageType == languageType) is { } found ? Resources.Load<TextAsset>(found.data) : null;
}

public sealed class LanguageStoryItem
{
    public LanguageType languageType;

    [Names<TextAsset>] public string data = "";
}
