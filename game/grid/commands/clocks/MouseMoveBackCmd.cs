namespace Velvet.GridCore;

/// <summary>A mouse finds no other box and hides again.</summary>
public sealed class MouseMoveBackCmd : BaseCommand
{
    public MouseMoveBackCmd(MouseModel mouse, MiceHelper miceHelper)
    {
    }

    public override void Start() => Done();
}
