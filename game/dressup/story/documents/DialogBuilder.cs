namespace Dressup;

/// <summary>A talk as it is made in the editor: <c>new DialogData(builder)</c> is what its file holds.</summary>
public sealed class DialogBuilder : Component
{
    /// <summary>The file that it is written to.</summary>
    public string fileName = "";

    /// <summary>Who takes part, as a note for whoever writes it.</summary>
    public string[] characterName = [];
    public required Sprite backgroundSprite;
    public DialogItemBuilder[] items = [];
}

public sealed class DialogItemBuilder
{
    public DialogSide side;
    public DialogType type;
    public CharacterName name;

    /// <summary>Who is seen, and the mood: "oma-pia-sad".</summary>
    public string character = "";
    [NamesText] public string[] contentId = [];
    [NamesText] public string[] options = [];
}
