namespace Velvet.GridCore;

/// <summary>Sets bombs off one after another, first those that take a whole colour.</summary>
public sealed class TriggerBombCmd(List<ElementModel> bombs, float interval) : BaseCommand
{
    private readonly Queue<ElementModel> elementBombList = new(bombs.OrderByDescending(static bomb => bomb.isColorBomb));
    private float timer;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timer -= deltaTime;
        if (timer >= 0) return;
        if (elementBombList.TryDequeue(out var bomb)) Explode(bomb);
        else Done();
    }

    public override string ToString() => nameof(TriggerBombCmd);

    /// <summary>The next one does not wait for a bomb that another has taken along.</summary>
    private void Explode(ElementModel bomb)
    {
        if (bomb.isDead || bomb.isElimLocked) return;
        Engine.EliminateCell(Engine.grid.GetCellAt(bomb.position), ElimSource.Undefined, false, null, null);
        Engine.StartSideEliminate();
        timer = interval;
    }
}
