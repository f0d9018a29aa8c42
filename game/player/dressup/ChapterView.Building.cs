/*
 * Turns the description of a chapter into the view that the game plays with. Load reads the file
 * and hands it to Deserialize, which has NewTask build one TaskView for each thing to buy, with
 * names turned into pictures and texts into positions. Nothing is bought in a fresh view, so
 * TakeFrom has to follow to bring in the player's record. Arrays that need no conversion, such as
 * costs and skins, are shared with the ChapterData.
 */
namespace Velvet.Players;

public sealed partial class ChapterView
{
    /// <summary>The chapter that the player is in; none without a player.</summary>
    public static ChapterView? LoadCurrent() =>
        PlayerData.current?.dressupData.currentId is { } character && CharacterDataTable.Instance?.GetData(character)?.GetCurrentChapterData() is { } entry
            ? Load(entry)
            : null;

    /// <summary>The chapter as its file describes it; none when there is no such file.</summary>
    public static ChapterView? Load(ChapterDataTable chapter)
    {
        if (ChapterData.Load(chapter) is not { } data) return null;
        var view = new ChapterView();
        view.Deserialize(data);
        return view;
    }

    public void Deserialize(ChapterData data)
    {
        (titleId, defaultSkin) = (data.titleId, data.defaultSkin);
        backgroundImage = Resources.Picture(data.backgroundImage);
        taskView = [.. data.taskData.Select(NewTask)];
    }

    /// <summary>
    /// Builds only the part that taskType names and leaves the other three null: an FX task has fx
    /// but no variant, and a Test task has none of the four. IsForSale relies on this and can be
    /// asked only of a Variant task.
    /// </summary>
    private static TaskView NewTask(TaskData data) => new()
    {
        primary = new() { id = data.primary.taskId, previousId = data.primary.previousId, costToUnlock = data.primary.price },
        taskIcon = PictureOf(data.taskIcon),
        taskComment = data.taskComment,
        taskDesc = data.taskDesc,
        taskEffect = new() { type = data.taskEffect.type, position = [.. data.taskEffect.position.Select(VectorUtils.StringToPosition)] },
        taskType = data.taskType,
        variant = data.taskType is TaskType.Variant
            ? new()
            {
                cameraType = data.variant.cameraType,
                cost = data.variant.cost,
                image = [.. data.variant.image.Select(PictureOf)],
                items = data.variant.items,
            }
            : null,
        animation = data.taskType is TaskType.Animation ? new() { items = data.animation.items } : null,
        fx = data.taskType is TaskType.FX ? new() { items = [.. data.fx.items.Select(NewEffect)] } : null,
        swap = data.taskType is TaskType.SwapSkin ? data.swap : null,
    };

    /// <summary>
    /// An empty name gives null without a lookup. The entry keeps its place in the image array, so
    /// image[2] still belongs to variant 2.
    /// </summary>
    private static Sprite? PictureOf([Names<Sprite>] string name) => name.Length > 0 ? Resources.Picture(name) : null;

    private static FXItemView NewEffect(FXItemData data) => new()
    {
        cameraType = data.cameraType,
        preSkin = data.preSkin,
        type = data.type,
        position = VectorUtils.StringToPosition(data.position),
        postSkin = data.postSkin,
    };
}
