/*
 * Lists the open tasks of the current map together with the finished ones of one room, and passes
 * the player's choice on to the map. Build sets up the window once, and Fill makes the rows when
 * the panel starts to show. Rows of running builds leave their label in clocks, which OnFrame
 * refreshes. Nothing is begun or paid here: Choose closes the panel first and then lets MapScreen
 * act.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>The tasks of the room that is under way: what is done, what waits and what it costs, and what is being built.</summary>
public sealed class TaskListBox : PopupPanel
{
    private const float RowHeight = 112;

    /// <summary>
    /// Only NewState adds to this, for tasks that are being built, so that OnFrame need not search
    /// the rows.
    /// </summary>
    private readonly List<(TaskInfo Task, Label Time)> clocks = [];

    public required Label Title { get; init; }
    public required SceneObject List { get; init; }

    private static UserModel? User => UserModel.Current;

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<TaskListBox>("Popup/TaskListBox", PopupPanelType.Default, Build);

    public void OnClose() => Close();

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        if (User is { } user && MapScreen.Current is { } map) Fill(user, map);
        base.OnShowEffectStart();
    }

    protected override void OnFrame()
    {
        // The time stops at 0 but the status is not changed here; the panel closes only once
        // Builders has set the task to Finish.
        foreach (var (task, time) in clocks) time.Text = StringUtil.FormatTime(Builders.TimeLeft(task));
        // When something has become ready, the map shows it.
        if (clocks.Exists(static clock => clock.Task.Status == TaskStatus.Finish)) OnClose();
    }

    private void Fill(UserModel user, MapScreen map)
    {
        var all = user.GetTasks(TaskStatus.Active, TaskStatus.Build);
        List<string> open = [.. all.Where(map.IsHere)];
        // The first open task on this map decides the room. When there is none, the last area in
        // the table that belongs to this map is taken, so its finished tasks can still be looked
        // at.
        var room = AreaConfig.Current.GetItem(TaskConfig.Current.GetItem(open.FirstOrDefault() ?? "")?.areaId ?? "")
            ?? AreaConfig.Current.items.LastOrDefault(area => area.MapType == map.Map.ToString());
        if (room is null) return;
        Title.Show("Name." + room.id);
        // No open task at all means that the end is reached; open tasks that are only on another
        // map give the other text.
        if (open.Count == 0)
            List.Add(new Caption("End", TextLook.Heading, new RectTransform { Size = new(800, RowHeight) }) { Key = all.Count == 0 ? "map.tasks.end" : "map.tasks.beyond" });
        foreach (var item in TaskConfig.Current.items.Values)
        {
            var task = user.GetTaskInfo(item.id);
            // Rows keep the order of the table, whatever their status. An open task is listed even
            // when it belongs to another room of this map, a finished one only when it belongs to
            // the room in the title.
            if (open.Contains(item.id) || item.areaId == room.id && task.Status == TaskStatus.Finish) List.Add(NewRow(user, item, task));
        }
    }

    private SceneObject NewRow(UserModel user, TaskItem item, TaskInfo task)
    {
        // The yellow tile depends on status and stars alone; whether Builders.Count is reached is
        // not asked here.
        var canBegin = task.Status == TaskStatus.Active && Builders.CanPay(user, item);
        var look = ButtonLook.Choice(isChosen: false) with { Picture = canBegin ? "kit/tile-yellow" : "kit/choice" };
        var row = new PushButton(item.id, look, new RectTransform { Size = new(800, RowHeight) }) { Sound = "select" };
        row.Add(new SceneObject("Thing", Pinned(Alignment.MiddleLeft, 18, 0, 92, 92))
        {
            new Image { Sprite = AssetUtility.CreateTaskIcon(item.icon), KeepsAspect = true, TakesTouches = false },
        });
        row.Add(new Caption("Title", TextLook.Words with { Size = 42 }, new RectTransform().Fill(128, 8, 200, 8), align: Alignment.MiddleLeft)
        {
            Key = "task." + item.id,
        });
        row.Add(NewState(item, task));
        row.Clicked.Add(() => Choose(item.id));
        return row;
    }

    private SceneObject NewState(TaskItem item, TaskInfo task)
    {
        if (task.Status == TaskStatus.Finish) return new Tick("Done", Pinned(Alignment.MiddleRight, -36, 0, 72, 72));
        // Fill passes no Unactive task, so this is either Active or Build. An active task shows
        // its cost, moved right to leave space for the star. For a build the cost is only a first
        // text, which OnFrame replaces with the time left.
        var text = new Caption("Text", TextLook.WhiteNumber with { Size = 44 }, At(task.Status == TaskStatus.Active ? 30 : 0, 0, 130, 60), $"{item.starCost}");
        var pill = new Panel("State", "kit/pill", Pinned(Alignment.MiddleRight, -20, 0, 168, 76)) { text };
        if (task.Status == TaskStatus.Active) pill.Add(new Icon("Star", "icons/star", At(-44, 2, 68, 68)));
        else clocks.Add((task, text.Label));
        return pill;
    }

    /// <summary>The list makes room for what is shown.</summary>
    private void Choose(string task)
    {
        // Touches during the opening or closing effect are dropped, so a quick second one cannot
        // add another handler. Rows of finished tasks do nothing.
        if (IsShowingOrHiding() || User is not { } user || user.GetTaskInfo(task).Status == TaskStatus.Finish) return;
        // Added before Close so that it is in place when hiding ends. The map is looked up only
        // then, as it may be gone by that time.
        OnHideDone += () => MapScreen.Current?.Touch(user, task);
        Close();
    }

    private static SceneObject Build()
    {
        var window = new PopupWindow("TaskListBox", width: 900);
        var list = new SceneObject("Tasks", new RectTransform()) { new Column { Spacing = 18 }, new FitContent { Width = false } };
        var box = new TaskListBox { Title = window.Ribbon.Label, List = list };
        // The handler belongs to the box, so the box has to exist before the button can be wired.
        window.CloseButton.Clicked.Add(box.OnClose);
        window.Add(box);
        window.Add(list);
        return window;
    }
}
