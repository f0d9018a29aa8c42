using Velvet.Home;
using Velvet.Popups;

namespace Velvet.HomeMap;

/// <summary>What greets the player on the map, on arrival and whenever something has closed.</summary>
public sealed class MapGreetings : HomeGreeter
{
    private readonly IOrderAction[] actions;

    public MapGreetings() => actions = [new OwedStars(), .. Others.Select(static make => make())];

    /// <summary>What other rooms greet with, made for each visit. Added from a <c>[ModuleInitializer]</c>.</summary>
    internal static List<Func<IOrderAction>> Others { get; } = [];

    /// <summary>The player has come to a map.</summary>
    internal static event Action? Arrived;

    public required MapScreen Map { get; init; }

    protected override bool IsAtRest => Map.IsQuiet;

    protected override void OnCreate()
    {
        foreach (var action in actions) OrderActionManager.RegisterAction(action);
        HomeNews.House.Know();
        Arrived?.Invoke();
    }

    /// <summary>A homecoming has only so many greetings. What was built, and the room that it has opened, do not count: they are always shown.</summary>
    protected override void OnRest()
    {
        if (Homecoming.Greet(OrderActionManager.ExecuteActions)) return;
        if (UserModel.Current?.EndedBuilds.Find(Map.CanShowEnd) is { } task) Map.Tasks.ShowEnd(task);
        else Map.Tasks.ShowNextRoom();
    }

    protected override void OnDestroyed()
    {
        foreach (var action in actions) OrderActionManager.UnRegisterAction(action);
    }

    /// <summary>Stars come back when tasks have become cheaper.</summary>
    private sealed class OwedStars : IOrderAction
    {
        public IOrderActionType CurrOrderActionType() => IOrderActionType.TaskUpdatePanel;
        public bool Execute() => TaskUpdateShow.Show();
    }
}
