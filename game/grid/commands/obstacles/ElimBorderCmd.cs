namespace Velvet.GridCore;

/// <summary>Shows that a wall between two cells was hit, or takes it away.</summary>
public sealed class ElimBorderCmd(BorderModel border) : BaseCommand
{
    public override void Update(float deltaTime) => Done();

    protected override void Done()
    {
        // Walls stand between cells: their keys count half cells.
        Effects?.ShowEffectAndDestroy("Effects/Particle/border/border_break", border.key2 / 2f, border.key1 / 2f, 0, 1);
        if (border.CanRemove) GridView?.RemoveBorderView(border, true);
        else GridView?.GetBorderView(border)?.Refresh();
        base.Done();
    }

    public override string ToString() => "ElimBorderCmd";
}
