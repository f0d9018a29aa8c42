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

    /// <summary>What all boards, homes and events stand on.</summary>
    private static readonly string[] Ground =
    [
        "game/foundation/", "game/actions/", "game/skeleton/", "game/assets/", "game/ui/kit/", "game/ui/stack/", "game/ui/fit/", "game/ui/effects/",
    ];

    /// <summary>Rooms without a feature of the game.</summary>
    private static readonly string[] Tools = ["game/foundation/", "game/actions/", "game/skeleton/", "game/assets/", "game/ui/"];

    private static readonly string[] Boards = ["game/board/", "game/chip/", "game/grid/"];

    /// <summary>The start brings all together, and the order of levels chooses among the boards.</summary>
    private static readonly string[] MayNameBoards = ["game/app/", "game/developer/", "game/level/engines/LevelOrder.cs"];

    private static readonly Lazy<List<Mention>> MentionsInGame = new(static () => MentionsIn("game"));

    [Fact]
    public void RoomsOfTheEngineKnowOnlyThoseBeforeThem()
    {
        var upwards = MentionsIn("engine").Where(static mention => FloorOf(mention.Home) > FloorOf(mention.Path));
        Assert.Empty(upwards);

        static int FloorOf(string path) => Array.IndexOf(Rooms, path.Split('/')[1]);
    }

    [Fact]
    public void TheGamesFoundationKnowsNoOtherRoomOfTheGame() =>
        Assert.Empty(InGame(static mention => IsIn(mention.Path, "game/foundation/") && !IsIn(mention.Home, "game/foundation/")));

    [Fact]
    public void ABoardKnowsNoOtherBoard() =>
        Assert.Empty(InGame(static mention => IsIn(mention.Path, Boards) && Boards.Any(board => IsIn(mention.Home, board) && !IsIn(mention.Path, board))));

    [Fact]
    public void OnlyTheStartAndTheOrderOfLevelsNameABoard() =>
        Assert.Empty(InGame(static mention => IsIn(mention.Home, Boards) && !IsIn(mention.Path, Boards) && !IsIn(mention.Path, MayNameBoards)));

    [Fact]
    public void TheGroundKnowsNoFeature() =>
        Assert.Empty(InGame(static mention => IsIn(mention.Path, Ground) && !IsIn(mention.Home, Tools)));

    [Fact]
    public void PartsOfAClassAreNamedAfterIt()
    {
        var strays = Sources("engine", "game", "desktop", "tools", "tests").Where(static source =>
            PartialType().Match(source.Text) is { Success: true } part && part.Groups[1].Value != Path.GetFileName(source.Path).Split('.')[0]);
        Assert.Empty(strays.Select(static source => source.Path));
    }

    private static IEnumerable<Mention> InGame(Func<Mention, bool> isFault) => MentionsInGame.Value.Where(isFault);

    private static bool IsIn(string path, params string[] rooms) => Array.Exists(rooms, room => path.StartsWith(room, StringComparison.Ordinal));

    /// <summary>Where the files of an assembly name what stands in another of its files.</summary>
    private static List<Mention> MentionsIn(string folder)
    {
        var usings = string.Concat(GlobalUsing().Matches(File.ReadAllText(Path.Combine(Repository.Root, "Directory.Build.props")))
            .Select(static name => $"global using {name.Groups[1]};"));
        var house = CSharpCompilation.Create(folder,
            Sources(folder).Append(("usings.cs", usings)).Select(static source => CSharpSyntaxTree.ParseText(source.Item2, path: source.Item1)),
            ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(static file => MetadataReference.CreateFromFile(file)));
        var mentions =
            from source in house.SyntaxTrees.AsParallel()
            let model = house.GetSemanticModel(source)
            from name in source.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
            let home = model.GetSymbolInfo(name).Symbol is { } known ? HomeOf(known) : null
            where home is not null && home != source.FilePath
            select new Mention(source.FilePath, name.Identifier.Text, home);
        return [.. mentions.Distinct()];
    }

    /// <summary>The file of a member, or that which bears the name of a class; none for what is not written here.</summary>
    private static string? HomeOf(ISymbol known)
    {
        if (known is not INamedTypeSymbol && known.ContainingType is null) return null;
        var files = known.Locations.Select(static place => place.SourceTree?.FilePath).OfType<string>().ToList();
        return files.Find(file => Path.GetFileNameWithoutExtension(file) == known.Name) ?? files.FirstOrDefault();
    }

    private readonly record struct Mention(string Path, string Name, string Home);

    private static IEnumerable<(string Path, string Text)> Sources(params string[] folders) =>
        from folder in folders
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Root, folder), "*.cs", SearchOption.AllDirectories)
        select (Repository.Relative(file), File.ReadAllText(file));

    [GeneratedRegex("""<Using Include="([\w.]+)" />""")]
    private static partial Regex GlobalUsing();

    [GeneratedRegex(@"^[^\n/]*\bpartial (?:class|record|struct|interface) (\w+)", RegexOptions.Multiline)]
    private static partial Regex PartialType();
}
