namespace Velvet.Popups;

/// <summary>Holds one action of each kind, and lets the most urgent one that has something to show take over the map's screen.</summary>
public static class OrderActionManager
{
    private static readonly SortedDictionary<IOrderActionType, IOrderAction> _actions = [];

    static OrderActionManager() => World.OnReset(ClearActions);

    /// <summary>A later one of the same kind takes the place of the first.</summary>
    public static void RegisterAction(IOrderAction? action)
    {
        if (action is not null) _actions[action.CurrOrderActionType()] = action;
    }

    public static void UnRegisterAction(IOrderAction action)
    {
        if (HasRegister(action)) _actions.Remove(action.CurrOrderActionType());
    }

    public static bool HasRegister(IOrderAction? action) => action is not null && GetRegisterAction(action.CurrOrderActionType()) == action;
    public static IOrderAction? GetRegisterAction(IOrderActionType kind) => _actions.GetValueOrDefault(kind);
    public static void ClearActions() => _actions.Clear();

    /// <summary>Tells whether one of them has shown something.</summary>
    public static bool ExecuteActions()
    {
        foreach (var (kind, action) in _actions.ToArray())
            if (kind != IOrderActionType.End && action.Execute()) return true;
        return false;
    }
}
