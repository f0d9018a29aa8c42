namespace Velvet.HomeMap;

/// <summary>The way to a map, which a task opens.</summary>
public sealed class MapPortal : Component
{
    private bool isEnabled = true;

    /// <summary>The map by name.</summary>
    public string targetMapName { get; set; } = "";
    public string TaskId { get; init; } = "";

    /// <summary>Called when the player is there already.</summary>
    [Fresh] public Action? OnClickCurrentMapCB { get; set; }

    /// <summary>Called while the map is still closed.</summary>
    [Fresh] public Action? OnClickLockAreaTip { get; set; }

    public bool IsOpen => UserModel.Current?.IsActive(TaskId) == true;

    public void SetEnable(bool enable) => isEnabled = enable;

    public void OnClick(SceneObject touched)
    {
        if (!isEnabled || UserModel.Current is not { } user) return;
        if (user.CurrentMap.ToString() == targetMapName) OnClickCurrentMapCB?.Invoke();
        else if (IsOpen) ChangeMap();
        else OnClickLockAreaTip?.Invoke();
    }

    public void ChangeMap()
    {
        if (MapScreen.Current is { IsAtRest: true } map) map.TravelTo(Enum.Parse<MapType>(targetMapName));
    }

    protected override void OnFirstFrame() => EventTriggerListener.Get(Owner).onClick += OnClick;
}
