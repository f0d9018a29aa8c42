namespace Dressup;

/// <summary>Paintings with captions as they are made in the editor: <c>new CutSceneData(builder)</c> is what their file holds.</summary>
public sealed class CutSceneBuilder : Component
{
    /// <summary>The file that it is written to.</summary>
    public string fileName = "";
    public CutSceneItemBuilder[] items = [];
}

public sealed class CutSceneItemBuilder
{
    public CharacterName nameChar;
    public required Sprite storyImage;
    [NamesText] public string[] contentId = [];
}
