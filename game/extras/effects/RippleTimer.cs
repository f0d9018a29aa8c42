namespace Velvet.Extras;

/// <summary>Makes a ring of the <see cref="UIRipple"/> beside it again and again, each in the next colour.</summary>
public sealed class RippleTimer : Component
{
    private float last;
    private int next;

    /// <summary>In pixels of the virtual screen.</summary>
    public Vector2 Offset;

    /// <summary>Seconds between two rings.</summary>
    public float Rate;
    public List<Color> Colors = [];

    protected override void OnFrame()
    {
        if (Clock.Now - last < Rate || Owner.Get<UIRipple>() is not { } ripples) return;
        last = Clock.Now;
        ripples.CreateRipple(Offset);
        if (Colors.Count > 0)
        {
            ripples.StartColor = ripples.EndColor = Colors[next];
            next = (next + 1) % Colors.Count;
        }
    }
}
