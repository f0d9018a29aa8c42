using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>Looks that are single pictures. They breathe at rest, each in its own time, and move as a whole.</summary>
public sealed class PictureLook : BoardLook
{
    private const float BreathDepth = 0.02f;
    private const float BreathTime = 2.6f;

    private static readonly Dictionary<string, Motion> Motions = new()
    {
        ["jump"] = new(0.5f, static (look, time) => Tween.Sequence()
            .Append(Tween.ScaleY(look, 0.75f, time * 0.2f)).Append(Tween.ScaleY(look, 1.2f, time * 0.4f)).Append(Tween.ScaleY(look, 1, time * 0.4f))),
        ["eat"] = new(0.45f, static (look, time) => Tween.Scale(look, new Vector3(1.25f, 0.85f, 1), time / 4).Loop(4, backAndForth: true)),
        ["change"] = new(0.4f, static (look, time) => Tween.ScaleX(look, 0, time / 2).Loop(2, backAndForth: true)),
        ["make"] = new(0.5f, static (look, time) => Tween.Scale(look, 1.15f, time / 2).Loop(2, backAndForth: true)),
        ["burst"] = new(1.1f, static (look, time) => Tween.Shake(look, time, 0.05f)),
        ["charge"] = new(0.6f, static (look, time) => Tween.RotateLocal(look, -720, time).FullTurn().Ease(Ease.InQuad)),
        ["fly"] = new(0, static (look, _) => Tween.ScaleX(look, 0.35f, 0.09f).Loop(backAndForth: true)),
    };

    /// <summary>What a motion does to the picture; one without a length goes on until another look is shown.</summary>
    private readonly record struct Motion(float Seconds, System.Func<Transform, float, Tween> Start);

    private float phase;

    public required SpriteRenderer Picture { get; init; }

    /// <summary>In the order in which they are asked for.</summary>
    public List<Sprite> Pictures { get; init; } = [];

    /// <summary>Living things breathe.</summary>
    public bool Breathes { get; init; }

    public override bool Show(int index)
    {
        Tween.KillOf(Transform);
        (Transform.LocalScale, Transform.LocalAngles) = (Vector3.One, Vector3.Zero);
        if (index < 0 || index >= Pictures.Count) return false;
        Picture.Sprite = Pictures[index];
        return true;
    }

    public override float Play(string motion)
    {
        if (!Motions.TryGetValue(motion, out var move)) return 0;
        move.Start(Transform, move.Seconds);
        return move.Seconds;
    }

    protected override void OnCreate() => phase = RandomSource.Range(0, 2 * System.MathF.PI);

    protected override void OnFrame()
    {
        if (!Breathes) return;
        var breath = BreathDepth * System.MathF.Sin(phase + Clock.Now * 2 * System.MathF.PI / BreathTime);
        Picture.Transform.LocalScale = new(BoardPictures.Scale * (1 - breath), BoardPictures.Scale * (1 + breath), 1);
    }
}
