using System.IO;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Velvet.Tests;

/// <summary>Lets several runs share the tests of a room: each takes the next class that no other has begun.</summary>
public sealed class NextClass : ITestCaseOrderer
{
    /// <summary>Where each class that was begun has a file. A run that shares with nobody has no such folder.</summary>
    private static readonly string? Begun = Environment.GetEnvironmentVariable("BEGUN_TESTS");

    private static readonly string Room = typeof(NextClass).Assembly.GetName().Name!;

    /// <summary>Asked when it is a class's turn: what is left out does not run.</summary>
    public IEnumerable<T> OrderTestCases<T>(IEnumerable<T> tests)
        where T : ITestCase => Begun is null || MayBegin(Path.Combine(Begun, $"{Room} {tests.First().TestMethod.TestClass.Class.Name}")) ? tests : [];

    private static bool MayBegin(string file)
    {
        try
        {
            using var mark = new FileStream(file, FileMode.CreateNew);
            return true;
        }
        catch (IOException) when (File.Exists(file))
        {
            return false;
        }
    }
}
