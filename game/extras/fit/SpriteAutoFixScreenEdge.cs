namespace Velvet.Extras;

/// <summary>Puts things of the world to the edges of what a camera sees, whatever the shape of the screen.</summary>
public sealed class SpriteAutoFixScreenEdge : Component
{
    /// <summary>How far all of them stay inside, besides their own offsets.</summary>
    public float offset { get; init; }

    public List<FixObject> topObj { get; init; } = [];
    public List<FixObject> bottomObj { get; init; } = [];
    public List<FixObject> leftObj { get; init; } = [];
    public List<FixObject> rightObj { get; init; } = [];

    /// <summary>The main one unless another is named.</summary>
    public Camera? camera { get; init; }

    public void Execute()
    {
        var seeing = camera != null ? camera : Camera.Main;
        if (seeing == null) return;
        var middle = seeing.Transform.Position.XY;
        var half = new Vector2(seeing.Size * seeing.Aspect, seeing.Size);
        foreach (var one in topObj) Place(one, static (at, edge) => at.WithY(edge), middle.Y + half.Y - Inset(one));
        foreach (var one in bottomObj) Place(one, static (at, edge) => at.WithY(edge), middle.Y - half.Y + Inset(one));
        foreach (var one in leftObj) Place(one, static (at, edge) => at.WithX(edge), middle.X - half.X + Inset(one));
        foreach (var one in rightObj) Place(one, static (at, edge) => at.WithX(edge), middle.X + half.X - Inset(one));
    }

    private static void Place(FixObject one, Func<Vector2, float, Vector2> move, float edge)
    {
        if (one.fixObject != null) one.fixObject.Transform.Position = move(one.fixObject.Transform.Position.XY, edge);
    }

    private float Inset(FixObject one) => offset + one.offset;
}
