namespace Velvet.Foundation;

/// <summary>Draws from the thread's own generator.</summary>
public static partial class JxExtension
{
    private static int flag;

    static JxExtension() => World.OnReset(() => flag = 0);

    /// <summary>Shuffles the whole list evenly.</summary>
    public static void RandomShuffle<T>(this IList<T> list)
    {
        for (var last = list.Count - 1; last > 0; last--)
        {
            var other = ThreadSafeRandom.ThisThreadsRandom.Range(0, last + 1);
            (list[last], list[other]) = (list[other], list[last]);
        }
    }

    /// <summary>A number below how often this was called.</summary>
    public static int GetRandomInt() => ThreadSafeRandom.ThisThreadsRandom.Range(0, ++flag);
}
