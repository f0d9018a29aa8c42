/*
 * Holds a task as it is edited, with sprites and transforms, and turns it into the TaskData that
 * is stored. ChapterDataBuilder calls ToData for the tasks below it; that walks the nested
 * builders, writes pictures as paths and transforms as text, and hands the other values on as they
 * are.
 */
using System.Globalization;

namespace Velvet.Developer;

/// <summary>Something to buy in a chapter, with pictures and places of the scene where its file has names and numbers.</summary>
public sealed class TaskDataBuilder : Component
{
    public PrimaryData primary = new();
    public Sprite? taskIcon;
    [NamesText] public string[] taskComment = [];
    [NamesText] public string taskDesc = "";
    public TaskEffectBuilder taskEffect = new();
    public TaskType taskType;
    /// <summary>
    /// The builders start out filled in, because ToData walks their lists without a null check.
    /// Untouched, they give empty lists of items.
    /// </summary>
    public VariantBuilder variantBuilder = new();
    public AnimationBuilder animationBuilder = new();
    public FXBuilder fxBuilder = new();
    public SwapSkinData swap = new();

    /// <summary>
    /// A missing picture becomes an empty path and keeps its place in the list, so the images after
    /// it do not move up.
    /// </summary>
    public TaskData ToData() => new()
    {
        primary = primary,
        taskIcon = taskIcon is null ? "" : Resources.PathOf(taskIcon),
        taskComment = taskComment,
        taskDesc = taskDesc,
        taskEffect = new() { type = taskEffect.type, position = [.. taskEffect.position.Select(PlaceOf)] },
        taskType = taskType,
        variant = new()
        {
            cameraType = variantBuilder.cameraType,
            cost = variantBuilder.cost,
            image = [.. variantBuilder.image.Select(static picture => picture is null ? "" : Resources.PathOf(picture))],
            items = [.. variantBuilder.items.Select(static item => new VariantItemData { animation = item.animation, skin = item.skin })],
        },
        animation = new() { items = [.. animationBuilder.items.Select(static item => item.ToData())] },
        fx = new() { items = [.. fxBuilder.items.Select(static item => item.ToData())] },
        swap = swap,
    };

    /// <summary>As <see cref="VectorUtils.StringToPosition"/> reads it.</summary>
    internal static string PlaceOf(Transform? place)
    {
        // A missing transform counts as the origin and gives (0, 0, 0).
        var point = place?.Position ?? Vector3.Zero;
        // The invariant culture keeps the point as decimal sign, as in (1.5, -2, 0). A decimal
        // comma could not be told from the commas between the numbers.
        return string.Create(CultureInfo.InvariantCulture, $"({point.X}, {point.Y}, {point.Z})");
    }
}

public sealed class TaskEffectBuilder
{
    public PostFxType type;
    public Transform[] position = [];
}

public sealed class VariantBuilder
{
    public CameraType cameraType;
    /// <summary>
    /// Cost, image and the skins of an item have the same fixed length, VariantData.Count, so one
    /// index fits them all.
    /// </summary>
    public Currency[] cost = new Currency[VariantData.Count];
    public Sprite?[] image = new Sprite?[VariantData.Count];
    public VariantItemBuilder[] items = [];
}

public sealed class VariantItemBuilder
{
    public string animation = "";
    public string[] skin = new string[VariantData.Count];
}

public sealed class AnimationBuilder
{
    public AnimationItemBuilder[] items = [];
}

public sealed class AnimationItemBuilder
{
    public CameraType cameraType;
    public string preSkin = "";
    public string animation = "";
    public string postSkin = "";

    /// <summary>
    /// Has no scene objects to turn into text, so the four values pass unchanged.
    /// </summary>
    internal AnimationItemData ToData() => new() { cameraType = cameraType, preSkin = preSkin, animation = animation, postSkin = postSkin };
}

public sealed class FXBuilder
{
    public FXItemBuilder[] items = [];
}

public sealed class FXItemBuilder
{
    public CameraType cameraType;
    public string preSkin = "";
    public TaskFxType type;
    public Transform? position;
    public string postSkin = "";

    /// <summary>
    /// Only the position changes its form, written the same way as the places of a task effect.
    /// </summary>
    internal FXItemData ToData() =>
        new() { cameraType = cameraType, preSkin = preSkin, type = type, position = TaskDataBuilder.PlaceOf(position), postSkin = postSkin };
}
