using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>The laser of a colour bomb, drawn out until it reaches a piece.</summary>
public sealed class SkelColorLaser : Component
{
    /// <summary>By the cells on the way, how long the beam is drawn and when it arrives.</summary>
    private static readonly (int Below, string Animation, float Length, float Seconds)[] Beams =
    [
        (4, "2_3", 4.5f, 0.1f),
        (6, "4_5", 9.7f, 0.13333334f),
        (8, "6_7", 12.855f, 0.2f),
        (10, "8_9", 16, 0.26666668f),
        (int.MaxValue, "10_11", 19.15f, 0.33333334f),
    ];

    /// <summary>Neighbours shine in different colours.</summary>
    private static readonly Color[] Glows = [Color.Hex("FF4FA8"), Color.Hex("FFB02E"), Color.Hex("B06BFF"), Color.Hex("35B0FF"), Color.Hex("5FE06A")];

    public MySkeletonAnimation? newLaser;
    public SceneObject[] masks = [];

    /// <summary>Seconds until the laser reaches a piece so many cells away, seen or not.</summary>
    public static float ReachTime(Vector2 offset) => BeamTo(offset).Seconds;

    /// <summary>Points at a place and starts; the seconds until it is there.</summary>
    public float StartFly(Vector2 offset)
    {
        var beam = BeamTo(offset);
        var distance = offset.Length;
        foreach (var mask in masks)
        {
            mask.Transform.LocalScale = new(distance / 2, 1, 1);
            mask.Transform.LocalPosition = new(distance / 2, 0, mask.Transform.LocalPosition.Z);
        }
        Transform.LocalAngles = new(0, 0, Vector2.SignedAngle(Vector2.Right, offset));
        if (newLaser == null) return beam.Seconds;
        newLaser.Transform.LocalScale = new(distance / beam.Length, 1, 1);
        newLaser.state?.SetAnimation(0, beam.Animation, false);
        if (newLaser.Skeleton?.FindSlot("glow") is { } glow)
        {
            var colour = Glows[(Math.Abs((int)offset.X) * 2 + Math.Abs((int)offset.Y)) % Glows.Length];
            (glow.r, glow.g, glow.b) = (colour.R, colour.G, colour.B);
        }
        return beam.Seconds;
    }

    private static (int Below, string Animation, float Length, float Seconds) BeamTo(Vector2 offset)
    {
        var cells = Math.Abs((int)offset.X) + Math.Abs((int)offset.Y);
        return Array.Find(Beams, beam => cells < beam.Below);
    }
}
