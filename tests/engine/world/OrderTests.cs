/*
 * Pins down what repeatable runs rest on: random numbers that follow from the seed, and
 * collections and sorts whose order follows from insertion.
 */
namespace Velvet.Tests;

public sealed class OrderTests : WorldTest
{
    [Fact]
    public void TheSameSeedDrawsTheSameNumbersInTheirRange()
    {
        World.Begin(seed: 7);
        var first = Draw();
        World.Begin(seed: 7);
        Assert.Equal(first, Draw());
        World.Begin(seed: 8);
        Assert.NotEqual(first, Draw());

        Assert.Equal([2, 3, 4], Enumerable.Range(0, 200).Select(_ => RandomSource.Range(2, 5)).Distinct().Order());
        Assert.Equal([2, 3], Enumerable.Range(0, 200).Select(_ => RandomSource.RangeWithEnd(2, 3)).Distinct().Order());
        // An end below the start gives the start instead of an error.
        Assert.Equal(5, RandomSource.Range(5, 0));

        static (int, float, int)[] Draw() =>
            [.. Enumerable.Range(0, 50).Select(_ => (RandomSource.Range(0, 1000), RandomSource.Range(-1f, 1f), RandomSource.NewStream().Range(0, 1000)))];
    }

    [Fact]
    public void SetsAndSortsKeepTheOrderOfInsertion()
    {
        var set = new OrderedSet<string> { "a", "b", "c" };
        // Removed and added again, "a" moves to the end instead of returning to its old place.
        set.Remove("a");
        set.Add("d");
        set.Add("a");
        Assert.Equal(["b", "c", "d", "a"], set);

        List<int> numbers = [.. Enumerable.Range(0, 100)];
        numbers.SortStable((a, b) => (a % 3).CompareTo(b % 3));
        // OrderBy is stable, so it serves as the measure: 0, 3, 6 and so on, then 1, 4, 7.
        Assert.Equal(Enumerable.Range(0, 100).OrderBy(number => number % 3), numbers);
    }
}
