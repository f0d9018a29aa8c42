namespace Velvet.Foundation;

/// <summary>Shuffles and numbers that come from the thread's own generator.</summary>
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

    /// <summary>A random number from 0 up to but without the number of calls so far.</summary>
    public static int GetRandomInt() => ThreadSafeRandom.ThisThreadsRandom.Range(0, ++flag);
}
