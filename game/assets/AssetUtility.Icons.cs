namespace Velvet.Assets;

/// <summary>Pictures by name. They are loaded as they are and never come from a pool.</summary>
public static partial class AssetUtility
{
    private const string SkinEditFolder = "Assets/Art/AbResources/ZelEnv/UI/SkinEdit";

    private static readonly Dictionary<string, Sprite> SkinEditSprites = [];
    private static readonly Dictionary<string, Sprite> PreloadedSprites = [];

    static AssetUtility()
    {
        World.OnReset(Forget);
        Resources.OnFree(Forget);
    }

    public static Sprite? CreateIcon([Names<Sprite>("Icons/")] string name) => Resources.Load<Sprite>("Icons/" + name);
    public static Sprite? CreateHeartImage() => CreateIcon("Heart");
    public static Sprite? CreateStarImage() => CreateIcon("Star");
    public static Sprite? CreateDiamondImage() => CreateIcon("Gold");
    public static Sprite? CreateUnlimitedEnergyImage() => CreateIcon("UnlimitedEnergy");
    public static Sprite? CreateSpinCardImage() => CreateIcon("SpinCard");
    public static Sprite? CreatePreLevelGroupIcon() => CreateIcon("Prelevel_Boosters_Group");

    /// <summary>Few pictures have one for each language: a missing one is no fault.</summary>
    public static Sprite? CreateMultiLangSprite(string path) => Resources.Find<Sprite>(path);

    public static Sprite? CreateSkinImage([Names<Sprite>("Assets/Art/AbResources/ZelUI/SkinIcons/")] string skinName) =>
        OrError(
            Resources.Load<Sprite>("Assets/Art/AbResources/ZelUI/SkinIcons/" + skinName),
            $"CreateSkinImage Error: Assets/Art/AbResources/ZelUI/SkinIcons/{skinName}.png");

    public static Sprite? CreateTaskIcon([Names<Sprite>("Assets/Art/AbResources/ZelUI/TaskIcons/")] string name) =>
        OrError(
            Resources.Load<Sprite>("Assets/Art/AbResources/ZelUI/TaskIcons/" + name),
            $"LoadSprite Error: Assets/Art/AbResources/ZelUI/TaskIcons/{name}.png");

    /// <summary>The picture of a tutorial's template.</summary>
    public static Sprite? CreateTutorImage([Names<SceneObject>("Tutorial/")] string name) => LoadAsset("Tutorial/" + name)?.Get<SpriteRenderer>()?.Sprite;

    /// <summary>The picture of a level's goal.</summary>
    public static Sprite? CreateRequireImage([Names<SceneObject>("Requires/")] string name, bool check)
    {
        var path = "Requires/" + name;
        if (PreloadedSprites.TryGetValue(path, out var known)) return known;
        if (LoadAsset(path, check)?.Get<SpriteRenderer>()?.Sprite is { } found) return PreloadedSprites[path] = found;
        return null;
    }

    /// <summary>The picture on an icon's template, or on that of another icon.</summary>
    public static Sprite? CreateIconImage([Names<SceneObject>("IconPrefabs/")] string name, [Names<SceneObject>("IconPrefabs/")] string defaultName = "")
    {
        var path = name.StartsWith("treasurechest", StringComparison.Ordinal) ? "Assets/Art/AbResources/ZelUI/CoinSaleGiftBox/" + name : "IconPrefabs/" + name;
        var icon = InstantiatePrefab(path, check: defaultName == "", instantiate: false);
        if (icon is null && defaultName != "") icon = LoadAsset("IconPrefabs/" + defaultName);
        return icon?.GetBelow<Image>()?.Sprite;
    }

    public static ResourceRequest<Sprite> CreateLocalMailPhoto([Names<Sprite>("LocalMailPhotos/")] string name) =>
        Resources.LoadLater<Sprite>("LocalMailPhotos/" + name);

    /// <summary>Reads all pictures of the skin editor; of equal names the first counts.</summary>
    public static void LoadSkinEditSprites()
    {
        foreach (var sprite in Resources.LoadAll<Sprite>(SkinEditFolder)) SkinEditSprites.TryAdd(sprite.Name, sprite);
    }

    public static Sprite? GetSkinEditSpriteWithName(string name)
    {
        if (SkinEditSprites.Count == 0) LoadSkinEditSprites();
        return SkinEditSprites.GetValueOrDefault(name);
    }

    public static Sprite? CreateEditorViewIcon(string name) => OrError(GetSkinEditSpriteWithName(name), $"LoadEditorSprite Error:{name}.png");
    public static Sprite? CreateEditorBubble() => OrError(GetSkinEditSpriteWithName("articleLabelBg"), "LoadEditorSprite Error: articleLabelBg.png");

    /// <summary>Lets go of the pictures that are known by name: each would hold its whole page in memory.</summary>
    private static void Forget()
    {
        SkinEditSprites.Clear();
        PreloadedSprites.Clear();
    }

    private static Sprite? OrError(Sprite? sprite, string message)
    {
        if (sprite is null) Log.Error(message);
        return sprite;
    }
}
