namespace Velvet.HomeMap;

/// <summary>Small pictures for the list of characters, by their places in the table. Of whom the player has not met, there is only a hint.</summary>
public sealed class CharacterHeadIconCollection
{
    public static CharacterHeadIconCollection Usual { get; } = new()
    {
        headHideIcons = ["icons/dress", "icons/sun", "icons/hammer", "icons/compass", "icons/alarm-clock", "icons/dog", "icons/cat", "icons/crown"],
    };

    /// <summary>For characters whom the player has met. None are needed, since those are drawn live.</summary>
    [Names<Sprite>] public string[] headIcons { get; init; } = [];
    [Names<Sprite>] public string[] headHideIcons { get; init; } = [];
    [Names<Sprite>] public string headDefaultIcon { get; init; } = "icons/question";

    public Sprite GetHeadIcon(int screenIndex, bool hide) =>
        Resources.Picture((hide ? headHideIcons : headIcons).ElementAtOrDefault(screenIndex) ?? headDefaultIcon);
}
