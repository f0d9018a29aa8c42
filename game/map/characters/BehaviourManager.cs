namespace Velvet.HomeMap;

/// <summary>What a character is going to do, one thing after another.</summary>
public sealed class BehaviourManager : Component
{
    private readonly Queue<IBehaviour> behaviours = [];
    private IBehaviour? current;

    public void Add(IBehaviour behaviour) => behaviours.Enqueue(behaviour);
    public bool CurBehaviourIsEmpty() => current?.IsDone() != false;
    public bool IsEmpty() => behaviours.Count == 0 && CurBehaviourIsEmpty();

    /// <summary>Drops everything at once.</summary>
    public void Clear()
    {
        behaviours.Clear();
        current?.Interrupt();
        current = null;
    }

    protected override void OnFrame()
    {
        if (!CurBehaviourIsEmpty() || !behaviours.TryDequeue(out current)) return;
        current.Execute();
    }
}
