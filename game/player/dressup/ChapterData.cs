namespace Velvet.Players;

/// <summary>A chapter as its file describes it.</summary>
public sealed class ChapterData
{
    /// <summary>The key of a text.</summary>
    [NamesText] public string titleId = "";
    public string assetBundle = "";
    public string[] defaultSkin = [];
    [Names<Sprite>] public string backgroundImage = "";

    /// <summary>What can be bought, in order.</summary>
    public TaskData[] taskData = [];

    /// <summary>None when there is no such file.</summary>
    public static ChapterData? Load(ChapterDataTable chapter) =>
        Resources.Load<TextAsset>(chapter.dressupConfig) is { } file ? PlainJson.Read<ChapterData>(file.Text) : null;
}

/// <summary>Something to buy in a chapter. Its type tells which one of the last four parts counts.</summary>
public sealed class TaskData
{
    public PrimaryData primary = new();

    /// <summary>Empty for none.</summary>
    [Names<Sprite>] public string taskIcon = "";

    /// <summary>Keys of what the character says once it is bought.</summary>
    [NamesText] public string[] taskComment = [];
    [NamesText] public string taskDesc = "";
    public TaskEffectData taskEffect = new();
    public TaskType taskType;
    public VariantData variant = new();
    public AnimationData animation = new();
    public FXData fx = new();
    public SwapSkinData swap = new();
}

public enum TaskType
{
    Variant,
    Animation,
    FX,
    SwapSkin,
    Test,
}

public sealed class PrimaryData
{
    public string taskId = "";

    /// <summary>What has to be bought first; empty for nothing.</summary>
    public string previousId = "";
    public Currency price = new();
}

/// <summary>The sparkle of something new. Positions are texts such as "(0.5, 2, 0)".</summary>
public sealed class TaskEffectData
{
    public PostFxType type;
    public string[] position = [];
}

public enum PostFxType
{
    Small,
    Part,
    Head,
    Large,
}

public enum CameraType
{
    ZoomOut,
    ZoomIn,
}

/// <summary>Clothes in three variants: all arrays of the parts below have three entries.</summary>
public sealed class VariantData
{
    public const int Count = 3;

    public CameraType cameraType;
    public Currency[] cost = new Currency[Count];

    /// <summary>Pictures to choose from; where there is none, the heroine is seen in the variant.</summary>
    [Names<Sprite>] public string[] image = ["", "", ""];
    public VariantItemData[] items = [];
}

public sealed class VariantItemData
{
    /// <summary>Played when a variant is put on; empty for none.</summary>
    public string animation = "";
    public string[] skin = new string[VariantData.Count];
}

public sealed class AnimationData
{
    public AnimationItemData[] items = [];
}

/// <summary>Something that the character does, with the looks before and after.</summary>
public sealed class AnimationItemData
{
    public CameraType cameraType;
    public string preSkin = "";
    public string animation = "";
    public string postSkin = "";
}

public sealed class FXData
{
    public FXItemData[] items = [];
}

public sealed class FXItemData
{
    public CameraType cameraType;
    public string preSkin = "";
    public TaskFxType type;
    public string position = "";
    public string postSkin = "";
}

public enum TaskFxType
{
    WashFace,
    WashHair,
}

public sealed class SwapSkinData
{
    public string preSkin = "";
    public string postSkin = "";
}
