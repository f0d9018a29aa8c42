namespace Velvet.Levels;

/// <summary>Bends a line of text over an arc, lets its letters jump in from left to right, and colours them from top to bottom.</summary>
public sealed class JumpingLetters : VertexEffect
{
    private const int Corners = 4;
    private const float JumpTime = 0.22f;

    /// <summary>Seconds that the jump takes to run over the whole width.</summary>
    private const float RunTime = 0.25f;

    /// <summary>Seconds until the last letter stands.</summary>
    public const float Length = RunTime + JumpTime;

    /// <summary>How much lower the ends lie than the middle, as a share of the height.</summary>
    private const float Bend = 0.22f;

    /// <summary>The middle part of the rectangle, in which letters stand.</summary>
    private const float LetterShare = 0.5f;

    private float age;

    public bool HaveLanded => age >= Length;

    public Color Upper { get; set; } = Color.White;
    public Color Lower { get; set; } = Color.White;

    protected override void OnEnabled() => age = 0;

    protected override void OnFrame() => age += Clock.Delta;

    protected override void Change(Span<Vertex> vertices, Graphic graphic)
    {
        var (rect, area) = (graphic.Rect, graphic.Rect.Rect);
        var half = area.Width / 2;
        for (var letter = 0; letter + Corners <= vertices.Length; letter += Corners)
        {
            var corners = vertices.Slice(letter, Corners);
            var (low, high) = (rect.PointToLocal(corners[0].Position), rect.PointToLocal(corners[2].Position));
            var middle = (low + high) / 2;
            var across = (middle.X - area.Center.X) / half;
            var size = Ease.OutBack.At(Numbers.Clamp01((age - RunTime * (across + 1) / 2) / JumpTime));
            var drop = new Vector3(0, -Bend * area.Height * across * across, 0);
            var turn = Quaternion.AboutZ(MathF.Atan(-2 * Bend * area.Height * across / half) * Numbers.Degrees);
            foreach (ref var corner in corners)
            {
                var place = rect.PointToLocal(corner.Position);
                var tint = Color.Lerp(Lower, Upper, Numbers.Clamp01((place.Y - area.Center.Y) / (area.Height * LetterShare) + 0.5f));
                Color own = corner.Color;
                corner.Color = new Color(own.R * tint.R, own.G * tint.G, own.B * tint.B, own.A);
                corner.Position = rect.PointToWorld(middle + drop + turn * ((place - middle) * size));
            }
        }
    }
}
