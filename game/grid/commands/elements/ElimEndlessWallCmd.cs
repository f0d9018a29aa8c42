namespace Velvet.GridCore;

/// <summary>A well that never empties was hit.</summary>
public sealed class ElimEndlessWallCmd : BaseCommand
{
    public ElimEndlessWallCmd(ElementModel element)
    {
    }

    public override void Start() => Done();
}
