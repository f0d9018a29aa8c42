using System.IO;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Velvet.Tools;

namespace Velvet.Tests;

/// <summary>What the compiler does not hold: where things stand in the source.</summary>
public sealed partial class HouseTests
{
    /// <summary>The rooms of the engine: each knows only those before it.</summary>
    private static readonly string[] Rooms =
    [
        "maths", "collections", "json", "world", "storage", "input", "drawing", "resources", "audio", "web", "text", "physics", "ui",
        "motion", "particles", "services", "recording", "window",
    ];

    [Fact]
    public void RoomsOfTheEngineKnowOnlyThoseBeforeThem() => Assert.Empty(NamesFromAbove("engine", static path => Array.IndexOf(Rooms, path.Split('/')[1])));

    [Fact]
    public void TheGamesFoundationKnowsNoOtherRoomOfTheGame() =>
        Assert.Empty(NamesFromAbove("game", static path => path.StartsWith("game/foundation/", StringComparison.Ordinal) ? 0 : 1));

    [Fact]
    public void PartsOfAClassAreNamedAfterIt()
    {
        var strays = Sources("engine", "game", "desktop", "tools", "tests").Where(static source =>
            PartialType().Match(source.Text) is { Success: true } part && part.Groups[1].Value != Path.GetFileName(source.Path).Split('.')[0]);
        Assert.Empty(strays.Select(static source => source.Path));
    }

    /// <summary>Where a file names what stands on a higher floor of its own assembly.</summary>
    private static IEnumerable<string> NamesFromAbove(string folder, Func<string, int> floorOf)
    {
        var house = CSharpCompilation.Create(folder,
            Sources(folder).Select(static source => CSharpSyntaxTree.ParseText(source.Text, path: source.Path)),
            ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(static file => MetadataReference.CreateFromFile(file)));
        var top = house.SyntaxTrees.Max(source => floorOf(source.FilePath));
        return
            from source in house.SyntaxTrees
            let floor = floorOf(source.FilePath)
            where floor < top
            let model = house.GetSemanticModel(source)
            from name in source.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
            let known = model.GetSymbolInfo(name).Symbol
            let home = (known as INamedTypeSymbol ?? known?.ContainingType)?.Locations.FirstOrDefault()?.SourceTree
            where home is not null && floorOf(home.FilePath) > floor
            select $"{source.FilePath} knows {name} of {home.FilePath}";
    }

    private static IEnumerable<(string Path, string Text)> Sources(params string[] folders) =>
        from folder in folders
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Root, folder), "*.cs", SearchOption.AllDirectories)
        select (Repository.Relative(file), File.ReadAllText(file));

    [GeneratedRegex(@"^[^\n/]*\bpartial (?:class|record|struct|interface) (\w+)", RegexOptions.Multiline)]
    private static partial Regex PartialType();
}
