namespace Velvet.Popups;

/// <summary>Something that may take over the map's screen when it is its turn.</summary>
public interface IOrderAction
{
    IOrderActionType CurrOrderActionType();

    /// <summary>Tells whether it has shown something.</summary>
    bool Execute();
}
