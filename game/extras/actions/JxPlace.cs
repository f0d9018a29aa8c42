using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Puts the target at a place, as soon as the run is made.</summary>
public sealed class JxPlace(Vector3 pos, bool isWorld) : JxActionInstant
{
    public JxPlace(int posX, int posY, int posZ) : this(new(posX, posY, posZ), false) { }

    public Vector3 Position { get; set; } = pos;
    public bool IsWorld { get; set; } = isWorld;

    public override JxActionState? StartAction(SceneObject target)
    {
        if (IsWorld) target.Transform.Position = Position;
        else target.Transform.LocalPosition = Position;
        return base.StartAction(target);
    }
}
