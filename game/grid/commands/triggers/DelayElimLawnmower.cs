namespace Velvet.GridCore;

/// <summary>A full lawnmower shows that it is full, and then drives off.</summary>
public sealed class DelayElimLawnmower(CellModel cell) : BaseCommand
{
    /// <summary>Until its bar has filled.</summary>
    private float delay = 1.1f;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        delay -= deltaTime;
        if (delay > 0) return;
        if (cell.element is { type: ElementType.Lawnmower } lawnmower)
        {
            lawnmower.isInvincible = false;
            lawnmower.hp = 1;
            Engine.EliminateCell(cell, ElimSource.None, false, null, null);
        }
        Done();
    }

    public override string ToString() => nameof(DelayElimLawnmower);
}
