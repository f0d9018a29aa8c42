namespace Velvet.Developer;

public enum LoadingType { Circle, Icon }

/// <summary>Covers the screen while an answer from outside is awaited.</summary>
public sealed class Loading : Component
{
    public static Loading Instance { get; private set; } = null!;

    public required SceneObject root { get; init; }

    /// <summary>For each <see cref="LoadingType"/> its picture.</summary>
    public required SceneObject loading1 { get; init; }
    public required SceneObject loading2 { get; init; }

    public bool m_isShow { get; private set; }

    public void SetShow(bool v, LoadingType type)
    {
        root.Active = m_isShow = v;
        if (v) (loading1.Active, loading2.Active) = (type == LoadingType.Circle, type == LoadingType.Icon);
    }

    protected override void OnCreate()
    {
        Instance = this;
        root.Active = m_isShow;
    }
}
