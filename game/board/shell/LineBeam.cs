namespace Velvet.BoardCore;

/// <summary>
/// A line that bursts: a star flashes, two heads race apart to the edges of the board, light and two ribbons span the way between them, and what lies beside recoils.
/// It lies along its object's width.
/// </summary>
public sealed class LineBeam : Component
{
    /// <summary>A cell in the time that the shot takes for it.</summary>
    private const float Speed = MatchDefine.BoardWidth / 0.08f;

    private const float FlashTime = 0.3f;
    private const float CoolTime = 0.25f;
    private const float HeadSize = 0.8f;

    /// <summary>Ribbons need some room to wind.</summary>
    private const float RibbonStart = 1.5f;
    private const float RecoilStrength = 1.6f;

    private float age;
    private float width;
    private float behind;
    private float ahead;
    private int passed;

    public required SpriteRenderer Beam { get; init; }
    public required SpriteRenderer Ribbons { get; init; }
    public required SpriteRenderer Flash { get; init; }

    /// <summary>Around the flash, in the colour of the piece.</summary>
    public required SpriteRenderer Glow { get; init; }
    public required SpriteRenderer Floor { get; init; }

    /// <summary>The one that flies ahead, and its partner.</summary>
    public required SpriteRenderer Head { get; init; }
    public required SpriteRenderer Tail { get; init; }

    public bool IsOver => age > float.Max(ahead, behind) / Speed + CoolTime;

    /// <summary>Sets out in the direction of an angle and in the opposite one, no further than <paramref name="most"/>.</summary>
    public void Shoot(float angle, ColorType color, float width = 1, float most = float.MaxValue)
    {
        Transform.LocalAngles = new(0, 0, angle);
        var direction = (Quaternion.AboutZ(angle) * new Vector3(1, 0, 0)).XY;
        (ahead, behind) = (float.Min(ToEdge(direction), most), float.Min(ToEdge(-direction), most));
        (age, passed, this.width) = (0, 0, width);
        Glow.Color = BoardPictures.ColorOf(color);
        Owner.Active = true;
        Draw();
    }

    protected override void OnFrame()
    {
        age += Clock.Delta;
        Draw();
        PushNeighbours();
        if (IsOver) Owner.Active = false;
    }

    private void Draw()
    {
        var (front, back) = (float.Min(ahead, Speed * age), float.Min(behind, Speed * age));
        var heat = 1 - Numbers.Clamp01((age - float.Max(ahead, behind) / Speed) / CoolTime);
        Span(Beam, front, back, 0.95f * width * heat, heat);
        Span(Ribbons, front, back, 0.8f * width * heat * float.Cos(age * 26), heat * Numbers.Clamp01((front + back) / RibbonStart - 1));
        Span(Floor, front + 0.3f, back + 0.3f, 1.7f * width, 0.55f * heat);
        Place(Head, front, ahead, 1);
        Place(Tail, -back, behind, -1);
        var flash = Numbers.Clamp01(age / FlashTime);
        var size = float.Sqrt(width) * float.Sin(float.Pi * float.Sqrt(flash));
        Flash.Transform.LocalScale = new(2 * size, 2 * size, 1);
        Glow.Transform.LocalScale = new(1.6f * size, 1.6f * size, 1);
    }

    private static void Span(SpriteRenderer picture, float front, float back, float height, float opacity)
    {
        var size = picture.Sprite!.Size;
        picture.Transform.LocalPosition = new((front - back) / 2, 0, picture.Transform.LocalPosition.Z);
        picture.Transform.LocalScale = new((front + back + MatchDefine.BoardWidth) / size.X, height / size.Y, 1);
        picture.Color = picture.Color.WithA(opacity);
    }

    /// <summary>A head grows as it sets out, and shrinks when it has reached its end.</summary>
    private void Place(SpriteRenderer head, float at, float end, int side)
    {
        var size = HeadSize * float.Sqrt(width) * Numbers.Clamp01(age / 0.06f) * (1 - Numbers.Clamp01((age - end / Speed) / 0.12f));
        head.Transform.LocalPosition = new(at, 0, head.Transform.LocalPosition.Z);
        head.Transform.LocalScale = new(side * size, size, 1);
    }

    private void PushNeighbours()
    {
        for (; passed * MatchDefine.BoardWidth < Speed * age; passed++)
        {
            var way = passed * MatchDefine.BoardWidth;
            if (way <= ahead) EffectManager.PushAside(Transform.PointToWorld(new(way, 0, 0)), RecoilStrength);
            if (way <= behind && passed > 0) EffectManager.PushAside(Transform.PointToWorld(new(-way, 0, 0)), RecoilStrength);
        }
    }

    /// <summary>The way to the edge of the board.</summary>
    private float ToEdge(Vector2 direction)
    {
        const float HalfBoard = MatchDefine.BoardWidth * MatchDefine.MaxX / 2;
        var middle = MatchManager.Instance.GameField.Transform.Position
            + new Vector3(MatchDefine.BoardWidth, -MatchDefine.BoardHeight, 0) * (MatchDefine.MaxX / 2);
        var from = Transform.Position - middle;
        return float.Min(Way(from.X, direction.X), Way(from.Y, direction.Y));

        static float Way(float at, float step) => float.Abs(step) < 0.01f ? float.MaxValue : (HalfBoard - at * float.Sign(step)) / float.Abs(step);
    }
}
