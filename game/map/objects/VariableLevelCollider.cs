namespace Velvet.HomeMap;

/// <summary>What can be touched of a thing that grows: one group of areas for each of its levels, as children "collider_0" and so on.</summary>
public sealed class VariableLevelCollider : Component
{
    public const string TouchedEvent = "On_Sandcastle_Click";

    private readonly List<List<SceneObject>> groups = [];
    private bool isEnable = true;

    public int currentLevel { get; set; }

    /// <summary>Shows the areas of a level. -1 takes no touches; less than that means the present level.</summary>
    public void ExectFixCollider(int level)
    {
        if (level < -1) level = currentLevel;
        isEnable = level >= 0;
        var shown = Math.Min(Math.Max(level, 0), groups.Count - 1);
        foreach (var (i, group) in groups.Index())
            foreach (var area in group) area.Active = i == shown;
    }

    public void SetColliderEnable(bool enable) => isEnable = enable;

    protected override void OnCreate()
    {
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Owner.Find($"collider_{i}") is not { } holder)
            {
                JxDebug.LogError($"沙堡碰撞块 collider_{i}找不着");
                continue;
            }
            groups.Add([.. holder.Transform.Children.ToArray().Select(static child => child.Owner)]);
            foreach (var area in groups[^1]) EventTriggerListener.Get(area).onClick += OnClick;
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var area in groups.SelectMany(static group => group)) EventTriggerListener.Get(area).onClick -= OnClick;
    }

    private void OnClick(SceneObject touched)
    {
        if (isEnable) EventManager.ExecuteEvent(TouchedEvent);
    }
}
