namespace Velvet.GridCore;

/// <summary>Shows that a wall between two cells was hit, or takes it away.</summary>
public sealed class ElimBorderCmd(BorderModel border) : BaseCommand
{
    public override void Update(float deltaTime) => Done();

    protected override void Done()
    {
        if (border.CanRemove) GridView?.RemoveBorderView(border, true);
        else GridView?.GetBorderView(border)?.Refresh();
        base.Done();
    }

    public override string ToString() => "ElimBorderCmd";
}
