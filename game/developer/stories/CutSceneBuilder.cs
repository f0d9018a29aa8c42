using Dressup;

namespace Velvet.Developer
{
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
}

namespace Dressup
{
    public sealed partial class CutSceneData
    {
        public CutSceneData() { }

        public CutSceneData(Velvet.Developer.CutSceneBuilder builder) => items = [.. builder.items.Select(static item => new CutSceneItemData(item))];
    }

    public sealed partial class CutSceneItemData
    {
        public CutSceneItemData() { }

        public CutSceneItemData(Velvet.Developer.CutSceneItemBuilder builder) =>
            (nameChar, backgroundSprite, contentId) = (builder.nameChar, builder.storyImage.Path, builder.contentId);
    }
}
