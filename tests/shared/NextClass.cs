using System.IO;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Velvet.Tests;

/// <summary>Lets several runs share the tests of a room: each takes the next class that no other has begun.</summary>
public sealed class NextClass : ITestCaseOrderer, ITestCollectionOrderer
{
    /// <summary>Begun last, these would keep all the others waiting.</summary>
    private static readonly string[] Longest = ["TouchTests", "GalleryJourney", "GardenJourney"];

    /// <summary>Where each class that was begun has a list of its tests. A run that shares with nobody has no such folder.</summary>
    private static readonly string? Begun = Environment.GetEnvironmentVariable("BEGUN_TESTS");

    private static readonly string Room = typeof(NextClass).Assembly.GetName().Name!;

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> classes) =>
        classes.OrderByDescending(static one => Array.Exists(Longest, one.DisplayName.EndsWith));

    /// <summary>Asked when it is a class's turn: what is left out does not run.</summary>
    public IEnumerable<T> OrderTestCases<T>(IEnumerable<T> tests)
        where T : ITestCase
    {
        if (Begun is null) return tests;
        var list = Path.Combine(Begun, $"{Room} {tests.First().TestMethod.TestClass.Class.Name}.begun");
        try
        {
            new FileStream(list, FileMode.CreateNew).Dispose();
        }
        catch (IOException) when (File.Exists(list))
        {
            return [];
        }
        File.WriteAllLines(list, tests.Select(static test => test.DisplayName.Split('(')[0]));
        return tests;
    }
}
