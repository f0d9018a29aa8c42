namespace Velvet.GridCore;

/// <summary>A well sounds whenever it is hit, and stays.</summary>
public sealed class ElimEndlessWallCmd(ElementModel element) : BaseCommand
{
    public override void Start()
    {
        if (GridView?.GetElement(element) is { } harp)
        {
            harp.ShowAnim("strike", false);
            harp.AddAnim("still", true, 0);
        }
        Sound?.HarpElim();
        Done();
    }
}
