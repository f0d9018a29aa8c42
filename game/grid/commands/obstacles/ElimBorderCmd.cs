namespace Velvet.GridCore;

/// <summary>Shows that a wall between two cells was hit.</summary>
public sealed class ElimBorderCmd : BaseCommand
{
    public ElimBorderCmd(BorderModel border)
    {
    }

    public override void Start() => Done();
}
