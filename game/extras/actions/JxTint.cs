/*
 * Moves the red, green and blue of a target's colour in a straight line to a goal. Both actions
 * share one state that knows only absolute goals, so the relative one first turns its offset into
 * a colour when it is started.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Tints the renderer's material with a colour.</summary>
public sealed class JxTintTo(float duration, float red, float green, float blue) : JxFiniteTimeAction(duration)
{
    public Color Color { get; set; } = new(red, green, blue);

    public override JxActionState? StartAction(SceneObject target) => new JxTintState(this, target, Color);
}

/// <summary>Changes the colour of the renderer's material.</summary>
public sealed class JxTintBy(float duration, float deltaRed, float deltaGreen, float deltaBlue) : JxFiniteTimeAction(duration)
{
    public override JxActionState? StartAction(SceneObject target)
    {
        // The goal is settled here from the colour of this moment: red 0.2 with a delta of 0.3
        // aims at 0.5. Starting the same action again later adds the delta to whatever colour is
        // there by then.
        var from = target.getColor();
        return new JxTintState(this, target, new(from.R + deltaRed, from.G + deltaGreen, from.B + deltaBlue));
    }

    public override JxFiniteTimeAction Reverse() => new JxTintBy(Duration, -deltaRed, -deltaGreen, -deltaBlue);
}

public sealed class JxTintState(JxFiniteTimeAction action, SceneObject target, Color to) : JxTargetState(action, target)
{
    private readonly Color from = target.getColor();

    protected override void Show(SceneObject item, float t) => item.setColor(new(
        JxMathHelper.Lerp(from.R, to.R, t), JxMathHelper.Lerp(from.G, to.G, t), JxMathHelper.Lerp(from.B, to.B, t)));
}
