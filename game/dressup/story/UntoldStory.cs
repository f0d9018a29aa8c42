using Dressup;

namespace Story;

/// <summary>The story that a player has reached and not heard to its end: whoever closes the window before it is over hears it at the next start.</summary>
public sealed class UntoldStory
{
    private const string Key = "chapter";

    public static bool IsWaiting => Chapter is { } chapter && PlayerPrefsUtils<UntoldStory>.Get(Key, "") == chapter.id;

    /// <summary>The player has not heard any story yet.</summary>
    public static bool IsOpening => IsWaiting && GameDressupController.IsFirstChapter;

    private static UnlockedChapterData? Chapter => PlayerData.current?.dressupData.GetChapterData();

    /// <summary>The player is on the way to the story of the chapter in play. This is on the disk before the record that has come to that chapter.</summary>
    public static void Note()
    {
        PlayerPrefsUtils<UntoldStory>.Set(Key, Chapter?.id);
        Preferences.Save();
    }

    /// <summary>It was told, or skipped.</summary>
    public static void Forget() => PlayerPrefsUtils<UntoldStory>.Clear(save: true);
}
