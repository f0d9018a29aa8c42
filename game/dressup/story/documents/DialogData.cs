namespace Dressup;

/// <summary>People who talk in front of a place.</summary>
public sealed class DialogData
{
    [Names<Sprite>] public string backgroundSprite = "";
    public DialogItemData[] items = [];

    public DialogData() { }

    public DialogData(DialogBuilder builder) =>
        (backgroundSprite, items) = (Resources.PathOf(builder.backgroundSprite), [.. builder.items.Select(static item => new DialogItemData(item))]);
}

/// <summary>What one of them says, and what can be answered.</summary>
public sealed class DialogItemData
{
    public DialogSide side;
    public DialogType type;

    /// <summary>The name in English, which is the key of the others.</summary>
    [NamesText] public string characterName = "";

    /// <summary>Who it is, and the mood: "oma-pia-sad".</summary>
    public string characterAvatar = "";
    [NamesText] public string[] contentId = [];
    [NamesText] public string[] options = [];

    public DialogItemData() { }

    public DialogItemData(DialogItemBuilder builder)
    {
        (side, type, characterName, characterAvatar) = (builder.side, builder.type, builder.name.ToString(), builder.character);
        (contentId, options) = (builder.contentId, [.. builder.options]);
    }
}

/// <summary>The four places of a talk; the last one is a second place on the left.</summary>
public enum DialogSide { Left, Right, Middle, NewLeft }

public enum DialogType { Speak, Think }
