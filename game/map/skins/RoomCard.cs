/*
 * Rebuilds a short list of task rows each time SkinCustomizePanel opens on a thing. Show finds the
 * task that unlocks the thing, takes a window of its area's tasks around it, and has NewRow build
 * each row. The number of rows comes from ChoiceView, which reckons with the same constants how
 * much of the screen the card covers.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>The tasks of a room around the one whose thing is being chosen: what is done, what is under way, and what comes next.</summary>
public sealed class RoomCard : Component
{
    /// <summary>How many tasks are listed where there is room, and how much each takes.</summary>
    public const int MostTasks = 3;
    /// <summary>
    /// 108 in all. ChoiceView takes this off for each task left out, so the card and the camera
    /// shrink by the same measure.
    /// </summary>
    public const float TaskHeight = RowHeight + Spacing;

    internal const float Spacing = 10;
    private const float RowHeight = 98, ChosenHeight = 108;

    private static readonly Color DoneText = Color.Hex("9A6A90"), ChosenText = Color.Hex("8A3A1C");

    /// <summary>
    /// Height of the card as built, taken at the first Show; zero means not taken yet. Shortening
    /// from the current height instead would shrink the card further at each Show.
    /// </summary>
    private float fullHeight;

    public required Label Title { get; init; }

    /// <summary>The rows, one below the other.</summary>
    public required SceneObject List { get; init; }

    /// <summary>Shows some tasks around the one that put a thing there.</summary>
    public void Show(string skinId, int count)
    {
        var card = (RectTransform)Transform;
        if (fullHeight == 0) fullHeight = card.Height;
        // With two tasks the card of 458 becomes 458 - 108 = 350.
        card.Height = fullHeight - (MostTasks - count) * TaskHeight;
        foreach (var row in List.Transform.Children) World.Destroy(row.Owner);
        // Without an unlocking task the list stays empty and the title is left as it was.
        if (MapObjectConfig.Current.GetItem(skinId) is not { activeTasks: [[var own, ..], ..] } thing) return;
        Title.Show("Name." + thing.areaId);
        List<TaskItem> tasks = [.. TaskConfig.Current.items.Values.Where(task => task.areaId == thing.areaId)];
        // Starts one task before the chosen one, but keeps the window full at the end: of 5 tasks
        // with count 3, a chosen index of 4 gives 3, clamped to 2. A task not found gives -2,
        // clamped to 0. The inner Max keeps the upper bound from going below zero when the area
        // has fewer tasks than count.
        var first = Math.Clamp(tasks.FindIndex(task => task.id == own) - 1, 0, Math.Max(0, tasks.Count - count));
        foreach (var task in tasks.Skip(first).Take(count)) List.Add(NewRow(task, isChosen: task.id == own));
    }

    private static SceneObject NewRow(TaskItem task, bool isChosen)
    {
        var status = UserModel.Current?.GetTaskInfo(task.id).Status;
        var isDone = status == TaskStatus.Finish;
        var look = TextLook.Words with { Size = 44, Color = isChosen ? ChosenText : isDone ? DoneText : Palette.Plum };
        var row = new SceneObject(task.id, new RectTransform { Size = new(isChosen ? 904 : 892, isChosen ? ChosenHeight : RowHeight) })
        {
            new Image { Sprite = Resources.Picture(isChosen ? "kit/line-gold" : "kit/line"), TakesTouches = false },
            new SceneObject("Thing", Pinned(Alignment.MiddleLeft, 24, 0, 76, 70))
            {
                new Image { Sprite = Resources.Picture("Assets/Art/AbResources/ZelUI/TaskIcons/" + task.icon), KeepsAspect = true, TakesTouches = false },
            },
            new Caption("Title", look, new RectTransform().Fill(126, 6, 200, 6), align: Alignment.MiddleLeft) { Key = "task." + task.id },
        };
        // Being chosen outranks the status. A task neither finished nor being built shows its
        // price, also when there is no user.
        row.Add(isChosen ? NewPalette() : isDone ? NewTick() : status == TaskStatus.Build ? NewClock(task.id) : NewPrice(task.starCost));
        return row;
    }

    private static SceneObject NewPalette() => new Icon("Choice", "icons/palette", Pinned(Alignment.MiddleRight, -28, 0, 80, 80));
    private static SceneObject NewTick() => new Tick("Done", Pinned(Alignment.MiddleRight, -26, 0, 70, 70));

    /// <summary>It is paid, and being built.</summary>
    private static SceneObject NewClock(string task) => new Panel("Clock", "kit/pill", Pinned(Alignment.MiddleRight, -20, 0, 184, 80))
    {
        new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -8, 3, 80, 80)),
        new Caption("Left", TextLook.WhiteNumber with { Size = 40 }, new RectTransform().Fill(72, 4, 14, 6)) { Inside = { new BuildClock { Task = task } } },
    };

    private static SceneObject NewPrice(int stars) => new Panel("Price", "kit/pill", Pinned(Alignment.MiddleRight, -20, 0, 164, 80))
    {
        new Icon("Star", "icons/star", Pinned(Alignment.MiddleLeft, 2, 3, 80, 80)),
        new Caption("Stars", TextLook.WhiteNumber with { Size = 50 }, new RectTransform().Fill(76, 4, 12, 6), StringUtil.FormatNum(stars)),
    };
}
