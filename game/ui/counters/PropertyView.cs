namespace Velvet.Ui;

/// <summary>
/// A counter of the top bar. What is on its way to it belongs to the player already, but is held back here:
/// the counter shows the player's number less all that is held back.
/// </summary>
public abstract class PropertyView<T> : Component
{
    private readonly List<PropertyViewDelayInfo<T>> tempInfo = [];

    /// <summary>Told when something is held back, or no longer.</summary>
    public Handlers onDelayInfoChanged { get; } = [];

    /// <summary>Told when something that was held back has arrived.</summary>
    public Handlers onDelayComplete { get; } = [];

    public HashSet<PropertyViewDelayInfo<T>> DelayInfo { get; } = [];

    /// <summary>Something is held back for a known time.</summary>
    public bool HasDelayInfo
    {
        get
        {
            foreach (var info in DelayInfo)
            {
                if (!info.DelayTimeNotSure) return true;
            }
            return false;
        }
    }

    /// <summary>Holds a part back for some seconds, or until it is taken away.</summary>
    public PropertyViewDelayInfo<T> AddDelayInfo(float delay, T value, bool delayTimeNotSure) =>
        AddDelayInfo(new(Clock.UnscaledNow, delay, value, delayTimeNotSure));

    public PropertyViewDelayInfo<T> AddDelayInfo(PropertyViewDelayInfo<T> info)
    {
        if (DelayInfo.Add(info)) onDelayInfoChanged.Call();
        return info;
    }

    public virtual bool RemoveDelayInfo(PropertyViewDelayInfo<T> info)
    {
        if (!DelayInfo.Remove(info)) return false;
        onDelayInfoChanged.Call();
        return true;
    }

    public void ClearDelayValues()
    {
        if (DelayInfo.Count == 0) return;
        DelayInfo.Clear();
        onDelayInfoChanged.Call();
    }

    public void InvokeOnDelayInfosChanged() => onDelayInfoChanged.Call();

    /// <summary>Flights end with their scene, this counter does not.</summary>
    protected override void OnSceneUnloaded(Scene scene) => ClearDelayValues();

    protected override void OnFrame()
    {
        tempInfo.Clear();
        foreach (var info in DelayInfo)
        {
            if (info.Check()) tempInfo.Add(info);
        }
        if (tempInfo.Count == 0) return;
        DelayInfo.ExceptWith(tempInfo);
        onDelayComplete.Call();
        onDelayInfoChanged.Call();
    }
}
