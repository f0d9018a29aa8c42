namespace VelvetEngine;

/// <summary>Moves one property from where it stands to a given value.</summary>
internal sealed class ValueRun : TweenRun
{
    private object? target;
    private Property? property;
    private MotionValue start;
    private MotionValue end;

    public Axes Axes { get; set; }
    public bool Snaps { get; set; }

    /// <summary>Turns to the angle as it was given instead of the short way.</summary>
    public bool TurnsFully { get; set; }

    /// <summary>The length is a speed until the way is known.</summary>
    public bool HasSpeed { get; set; }

    public void Aim(object? target, Property? property, in MotionValue end, float seconds)
    {
        (this.target, this.property, this.end) = (target, property, end);
        (Axes, Snaps, TurnsFully, HasSpeed) = (Axes.All, false, false, false);
        Length = seconds > 0 ? seconds : 0;
        Owner = target as WorldItem;
        Ease = Eases.FunctionOf(VelvetEngine.Ease.OutQuad);
    }

    public override void Release()
    {
        base.Release();
        target = null;
        property = null;
    }

    /// <summary>A sequence has to know the length before the way begins: it counts from what stands now.</summary>
    public void SettleLength()
    {
        if (HasSpeed) ReadStart();
    }

    protected override void ReadStart()
    {
        if (property is null) return;
        try
        {
            start = property.Read(target!);
        }
        catch (Exception error)
        {
            EndBy(error);
            return;
        }
        if (property.IsAngle && !TurnsFully) end = new(Near(start.X, end.X), Near(start.Y, end.Y), Near(start.Z, end.Z));
        if (!HasSpeed) return;
        HasSpeed = false;
        var way = Only(end - start, default).Length;
        Length = Length > 0 ? way / Length : 0;
    }

    protected override void ShowStart() => Write(start);
    protected override void ShowShare(int pass, double share) => Write(MotionValue.Lerp(start, end, share));

    private void Write(MotionValue value)
    {
        if (property is null) return;
        try
        {
            if (Snaps) value = value.Rounded;
            property.Write(target!, Axes == Axes.All ? value : Only(value, property.Read(target!)));
        }
        catch (Exception error)
        {
            EndBy(error);
        }
    }

    private MotionValue Only(in MotionValue written, in MotionValue kept) => new(
        (Axes & Axes.X) != 0 ? written.X : kept.X,
        (Axes & Axes.Y) != 0 ? written.Y : kept.Y,
        (Axes & Axes.Z) != 0 ? written.Z : kept.Z,
        (Axes & Axes.W) != 0 ? written.W : kept.W);

    private static double Near(double from, double to) => from + Numbers.DeltaDegrees((float)from, (float)to);
}
