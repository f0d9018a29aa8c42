namespace Velvet.Players;

/// <summary>A chapter in play, with its pictures.</summary>
public sealed partial class ChapterView
{
    [NamesText] public string titleId = "";
    public string[] defaultSkin = [];
    public Sprite? backgroundImage;

    /// <summary>One for each thing to buy, in the order of the chapter.</summary>
    public TaskView[] taskView = [];

    /// <summary>Brings in what a record says is bought.</summary>
    public void TakeFrom(UnlockedChapterData record)
    {
        foreach (var bought in record.items)
        {
            if (Array.Find(taskView, view => view.primary.id == bought.id)?.primary is not { } item) continue;
            item.Unlock();
            (item.variantIndex, item.variantUnlockedBits) = (bought.variantIndex, bought.variantUnlockedBits);
        }
    }
}

public sealed class TaskView
{
    public DressupItemData primary = new();
    public Sprite? taskIcon;

    /// <summary>Keys of what the character says once it is bought, in the language of that moment.</summary>
    [NamesText] public string[] taskComment = [];
    [NamesText] public string taskDesc = "";
    public TaskEffect taskEffect = new();
    public TaskType taskType;

    /// <summary>Only the part that belongs to the type is there.</summary>
    public VariantView? variant;
    public AnimationView? animation;
    public FXView? fx;
    public SwapSkinData? swap;

    public void SetVariant(int idx) => primary.variantIndex = idx;
    public bool IsUnlocked() => primary.unlocked;

    /// <summary>A variant that has to be paid for and is not.</summary>
    public bool IsForSale(int idx) => variant!.cost[idx].IsExtra && !primary.IsVariantUnlocked(idx);
}

public sealed class TaskEffect
{
    public PostFxType type;
    public Vector3[] position = [];
}

public sealed class VariantView
{
    public CameraType cameraType;
    public Currency[] cost = new Currency[VariantData.Count];
    public Sprite?[] image = new Sprite?[VariantData.Count];
    public VariantItemData[] items = [];

    /// <summary>What every part wears in a variant.</summary>
    public string[] GetSkins(int variantIndex) => [.. items.Select(item => item.skin[variantIndex])];
    public string[] GetAnimations() => [.. items.Select(static item => item.animation).Where(static name => name.Length > 0)];
}

public sealed class AnimationView
{
    public AnimationItemData[] items = [];

    public string[] GetAnimations() => [.. items.Select(static item => item.animation).Where(static name => name.Length > 0)];
}

public sealed class FXView
{
    public FXItemView[] items = [];
}

public sealed class FXItemView
{
    public CameraType cameraType;
    public string preSkin = "";
    public TaskFxType type;
    public Vector3 position;
    public string postSkin = "";
}
