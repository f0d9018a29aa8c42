using Story;

namespace Dressup;

/// <summary>Things that move in front of a place, as they are put together in the editor: <c>new AnimateData(builder)</c> is what their file holds.</summary>
public sealed class AnimateBuilder : Component
{
    /// <summary>The file that it is written to.</summary>
    public string fileName = "";
    public required Sprite background;
    public AnimateItemBuilder[] items = [];
}

public sealed class AnimateItemBuilder
{
    [NamesText] public string contentId = "";
    [NamesText] public string[] buttonContentId = [];
    public required AnimatorItemHandler item;
}
