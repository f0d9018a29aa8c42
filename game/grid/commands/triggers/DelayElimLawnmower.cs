namespace Velvet.GridCore;

/// <summary>A full lawnmower drives off as soon as it has shown that it is full.</summary>
public sealed class DelayElimLawnmower(CellModel cell) : BaseCommand
{
    /// <summary>Seconds from its last jelly until its bar has filled.</summary>
    private const float FillTime = 1.1f;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (cell.element is { type: ElementType.Lawnmower } lawnmower)
        {
            if (Clock.Now < lawnmower.FullSince + FillTime) return;
            lawnmower.isInvincible = false;
            lawnmower.hp = 1;
            Engine.EliminateCell(cell, ElimSource.None, false, null, null);
        }
        Done();
    }

    public override string ToString() => nameof(DelayElimLawnmower);
}
