namespace JxCore;

/// <summary>One change on its way to the listeners of a key.</summary>
public sealed class ModelPropChangedData(string propKey, object? changeValue, float delay)
{
    public ModelPropChangedData() : this("", null, 0) { }

    public string propKey = propKey;
    public object? changeValue = changeValue;

    /// <summary>Scaled seconds still to wait.</summary>
    public float delay = delay;
}

/// <summary>
/// Carries changes of models to the views that show them, at once or after a delay. Posters and listeners share only a key.
/// Listeners are looked up when a change is delivered, not when it is posted.
/// </summary>
public sealed class ModelBinder : Singleton_N<ModelBinder>
{
    public delegate void PropChangedListener(object? changeValue);

    /// <summary>Frame times do not add up exactly: what is so near its time has come.</summary>
    private const float Hair = 0.001f;

    private readonly Dictionary<string, PropChangedListener?> listeners = new(StringComparer.Ordinal);
    private readonly List<ModelPropChangedData> delayedEvents = [];

    public static void BindProp(string propKey, PropChangedListener l) => Instance?.Bind(propKey, l);
    public static void UnbindProp(string propKey, PropChangedListener l) => Instance?.Unbind(propKey, l);

    /// <summary>Posts a change: delivered before this returns, or after a delay above 0.</summary>
    public static void OnPropChanged(string propKey, object? changeValue = null, float delay = 0) =>
        Instance?.Tell(propKey, changeValue, delay);

    /// <summary>Posts a prepared change; the record belongs to the binder until it is delivered.</summary>
    public static void OnPropChanged(ModelPropChangedData changedData) => Instance?.Tell(changedData);

    /// <summary>A change of this key waits for its time.</summary>
    public static bool IsOnTheWay(string propKey) => Instance?.delayedEvents.Exists(change => change.propKey == propKey) is true;

    /// <summary>Calls the listeners of a key in the order in which they were bound.</summary>
    public void InvokeListeners(string propKey, object? changeValue) => listeners.GetValueOrDefault(propKey)?.Invoke(changeValue);

    /// <summary>Counts the waiting changes down, newest first; what a listener posts meanwhile is counted from the next step on.</summary>
    protected override void OnFrame()
    {
        for (var i = delayedEvents.Count - 1; i >= 0; i--)
        {
            var change = delayedEvents[i];
            change.delay -= Clock.Delta;
            if (change.delay > Hair) continue;
            delayedEvents.RemoveAt(i);
            InvokeListeners(change.propKey, change.changeValue);
        }
    }

    private void Bind(string propKey, PropChangedListener l) => listeners[propKey] = listeners.GetValueOrDefault(propKey) + l;

    private void Unbind(string propKey, PropChangedListener l)
    {
        if (!listeners.TryGetValue(propKey, out var bound)) return;
        var left = bound - l;
        if (left is null) listeners.Remove(propKey);
        else listeners[propKey] = left;
    }

    private void Tell(string propKey, object? changeValue, float delay)
    {
        if (delay > 0) delayedEvents.Add(new(propKey, changeValue, delay));
        else InvokeListeners(propKey, changeValue);
    }

    private void Tell(ModelPropChangedData changedData)
    {
        if (changedData.delay > 0) delayedEvents.Add(changedData);
        else InvokeListeners(changedData.propKey, changedData.changeValue);
    }
}
