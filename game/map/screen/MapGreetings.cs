using Velvet.Home;
using Velvet.Popups;

namespace Velvet.HomeMap;

/// <summary>What greets the player on the map, on arrival and whenever something has closed.</summary>
public sealed class MapGreetings : HomeGreeter
{
    private readonly IOrderAction[] actions;

    /// <summary>What ended while the player was here is no greeting: it is shown at the next quiet moment.</summary>
    private readonly HashSet<string> endedNow = [];

    public MapGreetings() => actions = [new OwedStars(), new EndedBuilds(this), .. Others.Select(static make => make())];

    /// <summary>What other rooms greet with, made for each visit. Added from a <c>[ModuleInitializer]</c>.</summary>
    internal static List<Func<IOrderAction>> Others { get; } = [];

    /// <summary>The player has come to a map.</summary>
    internal static event Action? Arrived;

    public required MapScreen Map { get; init; }

    protected override bool IsAtRest => Map.IsQuiet;

    protected override void OnCreate()
    {
        foreach (var action in actions) OrderActionManager.RegisterAction(action);
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, Note);
        HomeNews.House.Know();
        Arrived?.Invoke();
    }

    protected override void OnRest()
    {
        if (UserModel.Current?.EndedBuilds.Find(endedNow.Contains) is { } task && Map.CanShowEnd(task)) Map.Tasks.ShowEnd(task);
        else _ = Homecoming.Greet(OrderActionManager.ExecuteActions);
    }

    protected override void OnDestroyed()
    {
        foreach (var action in actions) OrderActionManager.UnRegisterAction(action);
        EventManager.UnregisterEvent<string>(TaskInfo.FinishTaskEvent, Note);
    }

    private void Note(string task) => endedNow.Add(task);

    /// <summary>Stars come back when tasks have become cheaper.</summary>
    private sealed class OwedStars : IOrderAction
    {
        public IOrderActionType CurrOrderActionType() => IOrderActionType.TaskUpdatePanel;
        public bool Execute() => TaskUpdateShow.Show();
    }

    /// <summary>What became ready while nobody looked, and the room that it has opened.</summary>
    private sealed class EndedBuilds(MapGreetings greetings) : IOrderAction
    {
        public IOrderActionType CurrOrderActionType() => IOrderActionType.BuildingCutscne;

        public bool Execute() =>
            UserModel.Current?.EndedBuilds.Find(greetings.Map.CanShowEnd) is { } task ? greetings.Map.Tasks.ShowEnd(task) : greetings.Map.Tasks.ShowNextRoom();
    }
}
