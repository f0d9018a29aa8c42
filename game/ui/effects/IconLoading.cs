namespace Velvet.Ui;

/// <summary>Turns its icon clockwise while something loads.</summary>
public sealed class IconLoading : Component
{
    /// <summary>Degrees a second.</summary>
    public float speed = 360;

    protected override void OnFrame() => Transform.LocalRotation = Quaternion.AboutZ(-speed * Clock.SceneNow);
}
