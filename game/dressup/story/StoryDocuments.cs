namespace Dressup;

/// <summary>People who talk before a place.</summary>
public sealed class DialogData
{
    [Names<Sprite>] public string backgroundSprite = "";
    public DialogItemData[] items = [];
}

/// <summary>What one of them says, and what can be answered.</summary>
public sealed class DialogItemData
{
    public DialogSide side;

    /// <summary>The name in English, which is the key of the others.</summary>
    [NamesText] public string characterName = "";

    /// <summary>Who it is, and the mood: "oma-pia-sad".</summary>
    public string characterAvatar = "";
    [NamesText] public string[] contentId = [];
    [NamesText] public string[] options = [];
}

public enum DialogSide { Left, Right, Middle, NewLeft }

/// <summary>Paintings with captions, all of them told by one person.</summary>
public sealed class CutSceneData
{
    public CutSceneItemData[] items = [];
}

public sealed class CutSceneItemData
{
    public CharacterName nameChar;
    [Names<Sprite>] public string backgroundSprite = "";
    [NamesText] public string[] contentId = [];
}

public enum CharacterName { Nerys, Ostrel, Velmira, None }

/// <summary>A thing that moves before a place.</summary>
public sealed class AnimateData
{
    [Names<Sprite>] public string backgroundName = "";
    public AnimateItemData[] items = [];
}

public sealed class AnimateItemData
{
    [NamesText] public string contentId = "";
    [NamesText] public string[] buttonContentId = [];

    /// <summary>The template of the thing.</summary>
    public string item = "";
}
