using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Switches the target's renderer on, as soon as the run is made.</summary>
public sealed class JxShow : JxActionInstant
{
    public override JxActionState? StartAction(SceneObject target)
    {
        target.setVisible(true);
        return base.StartAction(target);
    }

    public override JxFiniteTimeAction Reverse() => new JxHide();
}

/// <summary>Makes the material of the target's renderer transparent, as soon as the run is made. Switching the renderer on does not undo it.</summary>
public sealed class JxHide : JxActionInstant
{
    public override JxActionState? StartAction(SceneObject target)
    {
        target.setColor(target.getColor().WithA(0));
        return base.StartAction(target);
    }

    public override JxFiniteTimeAction Reverse() => new JxShow();
}

/// <summary>Switches the target's renderer on or off, as soon as the run is made.</summary>
public sealed class JxToggleVisibility : JxActionInstant
{
    public override JxActionState? StartAction(SceneObject target)
    {
        target.setVisible(!target.getVisible());
        return base.StartAction(target);
    }
}
