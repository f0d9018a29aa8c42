namespace Velvet.Popups;

/// <summary>Holds one action of each kind, and lets the most urgent one that has something to show take over the map's screen.</summary>
public static class OrderActionManager
{
    private static readonly SortedDictionary<IOrderActionType, IOrderAction> Actions = [];

    static OrderActionManager() => World.OnReset(ClearActions);

    /// <summary>A later one of the same kind takes the place of the first.</summary>
    public static void RegisterAction(IOrderAction? action)
    {
        if (action is not null) Actions[action.CurrOrderActionType()] = action;
    }

    public static void UnRegisterAction(IOrderAction action)
    {
        if (HasRegister(action)) Actions.Remove(action.CurrOrderActionType());
    }

    public static bool HasRegister(IOrderAction? action) => action is not null && GetRegisterAction(action.CurrOrderActionType()) == action;
    public static IOrderAction? GetRegisterAction(IOrderActionType kind) => Actions.GetValueOrDefault(kind);
    public static void ClearActions() => Actions.Clear();

    /// <summary>Tells whether one of them has shown something.</summary>
    public static bool ExecuteActions()
    {
        foreach (var (kind, action) in Actions.ToArray())
            if (kind != IOrderActionType.End && action.Execute()) return true;
        return false;
    }
}
