namespace Dressup;

/// <summary>People who talk before a place.</summary>
public sealed partial class DialogData
{
    [Names<Sprite>] public string backgroundSprite = "";
    public DialogItemData[] items = [];
}

/// <summary>What one of them says, and what can be answered.</summary>
public sealed partial class DialogItemData
{
    public DialogSide side;
    public DialogType type;

    /// <summary>The name in English, which is the key of the others.</summary>
    [NamesText] public string characterName = "";

    /// <summary>Who it is, and the mood: "oma-pia-sad".</summary>
    public string characterAvatar = "";
    [NamesText] public string[] contentId = [];
    [NamesText] public string[] options = [];
}

/// <summary>The four places of a talk; the last one is a second place on the left.</summary>
public enum DialogSide { Left, Right, Middle, NewLeft }

public enum DialogType { Speak, Think }

/// <summary>Paintings with captions, all of them told by one person.</summary>
public sealed partial class CutSceneData
{
    public CutSceneItemData[] items = [];
}

public sealed partial class CutSceneItemData
{
    public CharacterName nameChar;
    [Names<Sprite>] public string backgroundSprite = "";
    [NamesText] public string[] contentId = [];
}

public enum CharacterName { Nerys, Ostrel, Velmira, None }

/// <summary>A thing that moves before a place.</summary>
public sealed partial class AnimateData
{
    [Names<Sprite>] public string backgroundName = "";
    public AnimateItemData[] items = [];
}

public sealed partial class AnimateItemData
{
    [NamesText] public string contentId = "";
    [NamesText] public string[] buttonContentId = [];

    /// <summary>The template of the thing.</summary>
    public string item = "";
}
