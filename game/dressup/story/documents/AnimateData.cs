namespace Dressup;

/// <summary>A thing that moves in front of a place.</summary>
public sealed class AnimateData
{
    [Names<Sprite>] public string backgroundName = "";
    public AnimateItemData[] items = [];

    public AnimateData() { }

    public AnimateData(AnimateBuilder builder) =>
        (backgroundName, items) = (Resources.PathOf(builder.background), [.. builder.items.Select(static item => new AnimateItemData(item))]);
}

public sealed class AnimateItemData
{
    [NamesText] public string contentId = "";
    [NamesText] public string[] buttonContentId = [];

    /// <summary>The template of the thing.</summary>
    public string item = "";

    public AnimateItemData() { }

    public AnimateItemData(AnimateItemBuilder builder) =>
        (contentId, buttonContentId, item) = (builder.contentId, builder.buttonContentId, builder.item.Owner.Name);
}
