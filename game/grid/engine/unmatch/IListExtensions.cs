namespace UnMatch;

/// <summary>Shuffles fairly: every order is equally likely.</summary>
public static class IListExtensions
{
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var other = RandomSource.Range(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
