namespace Velvet.GridCore;

/// <summary>A mouse runs to another box.</summary>
public sealed class MouseMoveCmd : BaseCommand
{
    public MouseMoveCmd(MouseModel mouse, MiceHelper miceHelper)
    {
    }

    public override void Start() => Done();
}
