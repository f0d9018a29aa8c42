using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Velvet.Tools;
using Xunit;

namespace Velvet.Tests;

/// <summary>What the compiler does not hold: where things stand in the source.</summary>
public sealed partial class HouseTests
{
    [Fact]
    public void PartsOfAClassAreNamedAfterIt()
    {
        var strays = Sources("engine", "game", "desktop", "tools", "tests").Where(static source =>
            PartialType().Match(source.Text) is { Success: true } part && part.Groups[1].Value != Path.GetFileName(source.Path).Split('.')[0]);
        Assert.Empty(strays.Select(static source => source.Path));
    }

    private static IEnumerable<(string Path, string Text)> Sources(params string[] folders) =>
        from folder in folders
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Root, folder), "*.cs", SearchOption.AllDirectories)
        select (Repository.Relative(file), File.ReadAllText(file));

    [GeneratedRegex(@"^[^\n/]*\bpartial (?:class|record|struct|interface) (\w+)", RegexOptions.Multiline)]
    private static partial Regex PartialType();
}
