/*
 * Builds the object tree of a line effect: its component, two beams and a charge of four arms.
 * Register stores the builder under Path when the module loads, and the tree is made only when
 * that builder is called. The helpers hang each picture on a child object of its own, so that
 * LineBeam can move and scale it separately.
 */
using System.Runtime.CompilerServices;

namespace Velvet.BoardCore;

public sealed partial class LineEffect
{
    public const string Path = "Board/Effects/Line";

    /// <summary>Between the floor and the pieces.</summary>
    private const float BelowPieces = 1.56f;

    [ModuleInitializer]
    internal static void Register() => Templates.Register(Path, static () =>
    {
        var charge = new SceneObject("Charge") { NewArm(0), NewArm(90), NewArm(180), NewArm(270) };
        // The component has to come first: its out arguments assign first and second, which are
        // added after it.
        return new("Line")
        {
            new LineEffect { First = NewBeam(out var first), Second = NewBeam(out var second), Charge = charge },
            first,
            second,
            charge,
        };
    });

    private static LineBeam NewBeam(out SceneObject item)
    {
        item = new("Beam");
        // With LineEffect's Depth of -1.5 the floor glow ends 0.06 behind the given place, the
        // other pictures in front of it.
        var beam = new LineBeam
        {
            Floor = Below(item, "effects/glow", BelowPieces, "FF8FC8"),
            Beam = Below(item, "board/blast-beam", 0),
            Ribbons = Below(item, "board/blast-ribbons", -0.01f),
            Head = Below(item, "board/blast-head", -0.02f),
            Tail = Below(item, "board/blast-head", -0.02f),
            Glow = Below(item, "effects/glow", -0.025f),
            Flash = Below(item, "effects/spark", -0.03f),
        };
        item.Add(beam);
        return beam;
    }

    private static SpriteRenderer Below(SceneObject item, [Names<Sprite>] string picture, float depth, string tint = "FFFFFF")
    {
        var renderer = new SpriteRenderer { Sprite = Resources.Picture(picture), Color = Color.Hex(tint) };
        item.Add(new SceneObject("Picture", new Transform { LocalPosition = new(0, 0, depth) }) { renderer });
        return renderer;
    }

    private static SceneObject NewArm(float angle)
    {
        // The angle also decides where the charge opens this arm: at 180 it moves to x -0.38.
        var arm = new SceneObject("Arm", new Transform { LocalAngles = new(0, 0, angle), LocalScale = new(ArmSize, ArmSize, 1) });
        Below(arm, "board/blast-head", 0);
        return arm;
    }
}
