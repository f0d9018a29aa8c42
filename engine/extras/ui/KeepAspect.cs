namespace VelvetEngine;

/// <summary>Makes its rectangle as large as fits the parent with this width for a height of 1.</summary>
public sealed class KeepAspect : LayoutRule
{
    private float aspect = 1;

    public float Aspect { get => aspect; set => Change(ref aspect, value); }

    internal override void Apply(bool across)
    {
        if (across || aspect <= 0 || Rect.Parent is not RectTransform parent) return;
        var room = parent.Size;
        Rect.Size = room.X > room.Y * aspect ? new(room.Y * aspect, room.Y) : new(room.X, room.X / aspect);
    }
}
