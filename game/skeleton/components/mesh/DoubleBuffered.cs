namespace Velvet.Skeletons;

/// <summary>Two of a kind used by turns, so that what is being drawn is never written.</summary>
public sealed class DoubleBuffered<T>(Func<T> make)
{
    private readonly T a = make(), b = make();
    private bool usingA;

    public T GetNext()
    {
        usingA = !usingA;
        return usingA ? a : b;
    }
}
