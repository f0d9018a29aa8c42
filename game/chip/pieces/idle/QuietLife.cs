namespace Velvet.ChipCore;

/// <summary>Moves a picture a little now and then, as its temper says, and each at its own time. What the piece does moves the object above.</summary>
public sealed class QuietLife : Component
{
    private float phase;
    private float size;

    public required Temper Temper { get; init; }

    protected override void OnCreate() => (phase, size) = (Rhythm.Next(), Transform.LocalScale.X);

    protected override void OnFrame()
    {
        var time = (Clock.Now / Temper.Period + phase) % 1 * Temper.Period;
        var share = float.Min(time / Temper.Length, 1);
        // It begins and ends softly.
        var swing = MathF.Sin(2 * MathF.PI * Temper.Swings * share) * MathF.Sin(MathF.PI * share);
        var way = (Temper.Way * swing + new Vector2(0, Temper.Hop * MathF.Abs(swing))) * BoardManager.slotoffset;
        Transform.LocalPosition = new(way.X, way.Y, 0);
        Transform.LocalAngles = new(0, 0, Temper.Lean * swing);
        Transform.LocalScale = new(size * (1 + Temper.Squash * swing), size * (1 - Temper.Squash * swing), 1);
    }
}
