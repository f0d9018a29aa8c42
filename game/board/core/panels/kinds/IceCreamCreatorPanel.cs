/*
 * Keeps a static count of the creators that are switched on, moved by OnEnabled and OnDisabled and
 * zeroed on a world reset.
 */
namespace Velvet.BoardCore;

/// <summary>Makes new ice cream beside it.</summary>
public sealed class IceCreamCreatorPanel : Panel
{
    static IceCreamCreatorPanel() => World.OnReset(static () => m_Count = 0);

    public static int m_Count { get; private set; }

    public void CreateAnimation() => Look?.Play("make");

    protected override void OnEnabled() => m_Count++;
    protected override void OnDisabled() => m_Count--;
}
