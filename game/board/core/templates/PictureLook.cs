namespace Velvet.BoardCore;

/// <summary>Looks that are single pictures with living parts. They breathe at rest, each in its own time, and move as a whole.</summary>
public sealed class PictureLook : BoardLook
{
    private const float BreathDepth = 0.02f;
    private const float BreathTime = 2.6f;

    /// <summary>How hard a pushed look is drawn back, and how soon it rests.</summary>
    private const float Spring = 420;
    private const float Damping = 16;

    private const float DropHeight = 1.6f;
    private const float DropTime = 0.24f;
    private const float SquashTime = 0.22f;

    /// <summary>How much larger a held look is, and how fast it gets there.</summary>
    private const float HeldSize = 0.14f;
    private const float GripSpeed = 18;

    private static readonly Dictionary<string, Motion> Motions = new()
    {
        ["hit"] = new(0.3f, static (look, time) => Tween.Sequence()
            .Append(Tween.RotateLocal(look, 4, time * 0.2f)).Append(Tween.RotateLocal(look, -4, time * 0.3f))
            .Append(Tween.RotateLocal(look, 2, time * 0.25f)).Append(Tween.RotateLocal(look, 0, time * 0.25f)).On(look)),
        ["break"] = new(
            0.18f,
            static (look, time) =>
                Tween.Sequence().Append(Tween.Scale(look, 1.12f, time * 0.3f)).Append(Tween.Scale(look, 0, time * 0.7f).Ease(Ease.InQuad)).On(look)),
        ["jump"] = new(0.5f, static (look, time) => Tween.Sequence()
            .Append(Tween.ScaleY(look, 0.75f, time * 0.2f)).Append(Tween.ScaleY(look, 1.2f, time * 0.4f)).Append(Tween.ScaleY(look, 1, time * 0.4f)).On(look)),
        ["eat"] = new(0.45f, static (look, time) => Tween.Scale(look, new Vector3(1.25f, 0.85f, 1), time / 4).Loop(4, backAndForth: true)),
        ["change"] = new(0.4f, static (look, time) => Tween.ScaleX(look, 0, time / 2).Loop(2, backAndForth: true)),
        ["make"] = new(0.5f, static (look, time) => Tween.Scale(look, 1.15f, time / 2).Loop(2, backAndForth: true)),
        ["burst"] = new(1.1f, static (look, time) => Tween.Shake(look, time, 0.05f)),
        ["charge"] = new(0.6f, static (look, time) => Tween.RotateLocal(look, -720, time).FullTurn().Ease(Ease.InQuad)),
    };

    private readonly record struct Motion(float Seconds, Func<Transform, float, Tween> Start);

    private LookPart[] parts = [];
    private float phase;
    private Vector2 offset;
    private Vector2 speed;
    private float dropsAt = float.NegativeInfinity;
    private bool isHeld;
    private float grip;

    /// <summary>It vanishes, or has gone: another picture does not bring it back.</summary>
    private bool isHidden;

    /// <summary>Breathes and swings; holds the picture and its parts.</summary>
    public required SceneObject Body { get; init; }
    public required SpriteRenderer Picture { get; init; }

    /// <summary>In the order in which they are asked for.</summary>
    public List<Sprite> Pictures { get; init; } = [];

    /// <summary>Its pictures in their cell, as a share of their stored size.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Living things breathe.</summary>
    public bool Breathes { get; init; }

    public override bool Show(int index)
    {
        if (!isHidden) StandStill();
        if (index < 0 || index >= Pictures.Count) return false;
        Picture.Sprite = JewelPack.Dress(Pictures[index]);
        foreach (var part in parts) part.Suit(index);
        return true;
    }

    public override float Play(string motion)
    {
        foreach (var part in parts) part.Play(motion);
        if (!Motions.TryGetValue(motion, out var move)) return 0;
        // A movement that begins in the middle of another one would end there too.
        if (!isHidden) StandStill();
        move.Start(Transform, move.Seconds);
        return move.Seconds;
    }

    public override void Rest()
    {
        StandStill();
        (Transform.LocalPosition, isHeld, grip) = (Vector3.Zero, false, 0);
    }

    public override void Appear(bool visible)
    {
        base.Appear(visible);
        isHidden = !visible;
    }

    public override void Hold(bool isHeld) => this.isHeld = isHeld;

    public override void Land() => dropsAt = Clock.Now - DropTime;

    public override void Push(Vector2 speed) => this.speed += speed;

    public override void DropIn(float delay) => dropsAt = Clock.Now + delay;

    protected override void OnCreate()
    {
        phase = 2 * MathF.PI * Rhythm.Next();
        parts = [.. GetAllBelow<LookPart>(inactiveToo: true)];
    }

    protected override void OnDisabled() => (offset, speed, dropsAt) = (Vector2.Zero, Vector2.Zero, float.NegativeInfinity);

    protected override void OnFrame()
    {
        if (!Breathes) return;
        speed -= (offset * Spring + speed * Damping) * Clock.Delta;
        offset += speed * Clock.Delta;
        var breath = BreathDepth * MathF.Sin(phase + Clock.Now * 2 * MathF.PI / BreathTime);
        var (height, squash, size) = Dropping();
        grip += ((isHeld ? 1 : 0) - grip) * float.Min(1, GripSpeed * Clock.Delta);
        var scale = Size * BoardPictures.Scale * size * (1 + HeldSize * grip);
        Body.Transform.LocalPosition = new(offset.X, offset.Y + height - squash * MatchDefine.BoardHeight / 2, 0);
        Body.Transform.LocalScale = new(scale * (1 - breath + squash), scale * (1 + breath - squash), 1);
    }

    private void StandStill()
    {
        Tween.KillOf(Transform);
        (Transform.LocalScale, Transform.LocalAngles) = (Vector3.One, Vector3.Zero);
    }

    /// <summary>How high it still is, how much it is squashed by its landing, and how large it is.</summary>
    private (float Height, float Squash, float Size) Dropping()
    {
        var age = Clock.Now - dropsAt;
        return age switch
        {
            < 0 => (DropHeight, 0, 0),
            < DropTime => (DropHeight * (1 - age * age / (DropTime * DropTime)), 0, float.Min(1, 3 * age / DropTime)),
            // It gets flat quickly, and round again more slowly.
            < DropTime + SquashTime => (0, 0.18f * MathF.Sin(MathF.PI * MathF.Sqrt((age - DropTime) / SquashTime)), 1),
            _ => (0, 0, 1),
        };
    }
}
