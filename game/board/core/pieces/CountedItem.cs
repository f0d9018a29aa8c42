namespace Velvet.BoardCore;

/// <summary>A kind of which the board knows how many live, since that decides whether more come.</summary>
public abstract class CountedItem<TKind> : Item where TKind : CountedItem<TKind>
{
    static CountedItem() => World.OnReset(static () => m_Count = 0);

    /// <summary>Pieces of the kind that are switched on.</summary>
    public static int m_Count { get; private set; }

    protected override void OnEnabled() => m_Count++;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Count--;
    }
}
