/*
 * Turns a cut scene from its editor builder into plain data, one item per painting in the same
 * order, with each sprite replaced by its resource path.
 */
namespace Dressup;

/// <summary>Paintings with captions, all of them told by one person.</summary>
public sealed class CutSceneData
{
    public CutSceneItemData[] items = [];

    public CutSceneData() { }

    public CutSceneData(CutSceneBuilder builder) => items = [.. builder.items.Select(static item => new CutSceneItemData(item))];
}

public sealed class CutSceneItemData
{
    /// <summary>
    /// Left unset, it is Nerys, the zero value, and not None.
    /// </summary>
    public CharacterName nameChar;
    [Names<Sprite>] public string backgroundSprite = "";
    [NamesText] public string[] contentId = [];

    public CutSceneItemData() { }

    public CutSceneItemData(CutSceneItemBuilder builder) =>
        (nameChar, backgroundSprite, contentId) = (builder.nameChar, Resources.PathOf(builder.storyImage), builder.contentId);
}

public enum CharacterName { Nerys, Ostrel, Velmira, None }
