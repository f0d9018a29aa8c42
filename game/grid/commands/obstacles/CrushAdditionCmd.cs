namespace Velvet.GridCore;

/// <summary>Shows that what lies under the pieces was hit.</summary>
/// <param name="targetIndex">The goal that it flies to, or -1.</param>
public sealed class CrushAdditionCmd(AdditionModel addition, int targetIndex) : BaseCommand
{
    private readonly Addition? view = GridView?.GetAddition(addition);

    public override void Start()
    {
        view?.ShowCollectAnim(targetIndex);
        view?.OnHPChange();
        Done();
    }
}
