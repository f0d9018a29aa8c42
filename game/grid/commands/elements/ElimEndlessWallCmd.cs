namespace Velvet.GridCore;

/// <summary>A harp sounds whenever it is hit, and stays.</summary>
public sealed class ElimEndlessWallCmd(ElementModel element) : BaseCommand
{
    public override void Start()
    {
        if (GridView?.GetElement(element)?.anim is { } strings)
        {
            strings.state.SetAnimation(0, "strike", false);
            strings.state.AddAnimation(0, "still", true, 0);
        }
        Sound?.HarpElim();
        Done();
    }
}
