using MySkel;
using Velvet.Skeletons;

namespace JxCore;

/// <summary>Tints the skeleton of its object in a colour that clips and other code may change.</summary>
public sealed class SkelColor : Component
{
    public Color color = Color.White;

    /// <summary>The tint that the skeleton has now.</summary>
    private Color tint = Color.White;

    public void Apply(Color color)
    {
        var shown = Owner.Get<MySkeletonAnimation>();
        if (shown != null && shown.Skeleton is { } skeleton) skeleton.SetColor(color);
    }

    protected override void OnEnabled() => Change(color);

    protected override void OnFrame()
    {
        if (color != tint) Change(color);
    }

    protected override void OnDisabled() => Change(Color.White);

    private void Change(Color to)
    {
        tint = to;
        Apply(to);
    }
}
