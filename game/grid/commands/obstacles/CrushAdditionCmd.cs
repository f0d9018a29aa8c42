namespace Velvet.GridCore;

/// <summary>Shows that what lies under the pieces was hit.</summary>
public sealed class CrushAdditionCmd : BaseCommand
{
    public CrushAdditionCmd(AdditionModel addition, int targetIndex)
    {
    }

    public override void Start() => Done();
}
