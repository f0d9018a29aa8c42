namespace VelvetEngine;

/// <summary>Fades everything below it and says whether the pointer reaches it.</summary>
public sealed class FadeGroup : Component
{
    private bool canBeUsed = true;

    /// <summary>Multiplied with the opacity of the groups above.</summary>
    [RestoredByPools]
    public float Alpha { get; set; } = 1;

    /// <summary>False: the controls below look and behave as disabled.</summary>
    public bool CanBeUsed
    {
        get => canBeUsed;
        set
        {
            if (canBeUsed == value) return;
            canBeUsed = value;
            if (IsOn) RefreshControls();
        }
    }

    /// <summary>False: the pointer goes through everything below.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Groups above this one have no effect on it and what stands below.</summary>
    public bool IgnoresGroupsAbove { get; set; }

    /// <summary>Stills and blurred views do not show what stands below it, such as buttons that are about to leave.</summary>
    public bool IsLeftOutOfStills { get; set; }

    protected internal override void OnEnabled()
    {
        if (!canBeUsed) RefreshControls();
    }

    protected internal override void OnDisabled()
    {
        if (!canBeUsed) RefreshControls();
    }

    private void RefreshControls()
    {
        using var controls = Rented<Control>.List();
        Owner.GetAllBelow(controls.Items);
        foreach (var control in controls.Items) control.Refresh();
    }

    /// <summary>This group's opacity under that of the groups above.</summary>
    internal float Over(float above) => IgnoresGroupsAbove ? Alpha : Alpha * above;

    /// <summary>The opacity that all groups above an object give it.</summary>
    internal static float AlphaAbove(Transform item) => AlphaOf(item.Parent);

    /// <summary>The opacity that all groups on and above an object give it.</summary>
    internal static float AlphaOf(Transform? item)
    {
        var alpha = 1f;
        for (var at = item; at is not null; at = at.Parent)
        {
            if (at.Owner.Get<FadeGroup>() is not { IsOn: true } group) continue;
            alpha *= group.Alpha;
            if (group.IgnoresGroupsAbove) break;
        }
        return alpha;
    }

    /// <summary>Whether all groups on and above an object let it be used.</summary>
    internal static bool LetsUse(Transform item)
    {
        for (var at = item; at is not null; at = at.Parent)
        {
            if (at.Owner.Get<FadeGroup>() is not { IsOn: true } group) continue;
            if (!group.CanBeUsed) return false;
            if (group.IgnoresGroupsAbove) break;
        }
        return true;
    }

    /// <summary>Whether all groups on and above an object let the pointer stop at it.</summary>
    internal static bool LetsTouch(Transform? item)
    {
        for (var at = item; at is not null; at = at.Parent)
        {
            if (at.Owner.Get<FadeGroup>() is not { IsOn: true } group) continue;
            if (!group.BlocksTouches) return false;
            if (group.IgnoresGroupsAbove) break;
        }
        return true;
    }
}
