namespace Velvet.GridCore;

/// <summary>A bomb clears the square around it at once.</summary>
public class ElimSquareNoColorCmd : BaseCommand
{
    public ElimSquareNoColorCmd(ElementModel? element, int power)
    {
    }

    public override void Start() => Done();
}
