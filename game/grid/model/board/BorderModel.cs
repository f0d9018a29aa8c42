namespace Velvet.GridCore;

/// <summary>A wall between two cells, which stands at their doubled coordinates.</summary>
public sealed class BorderModel(int key1, int key2, BorderConfig conf)
{
    public int key1 { get; } = key1;
    public int key2 { get; } = key2;
    public int Hp { get; set; } = conf.hp;

    /// <summary>It never breaks.</summary>
    public bool IsSteady { get; } = conf.isSteady;
    public bool CanRemove => !IsSteady && Hp < 1;
}
