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
        "motion", "particles", "services", "recording", "window", "extras",
    ];

    /// <summary>The rooms of the game, from what all lean on to what leans on all: each knows only those before it.</summary>
    private static readonly string[] GameRooms =
    [
        "foundation", "actions", "skeleton", "assets", "goods", "player", "measuring", "session", "ui", "people", "adverts", "tutorials", "home", "popups",
        "shop", "level", "map", "services", "dressup", "events", "board", "chip", "grid", "app", "developer", "extras",
    ];

    private static readonly string[] Boards = ["board", "chip", "grid"];

    /// <summary>The parts of every screen know nothing of the player either.</summary>
    private static readonly string[] Ground = ["game/ui/kit/", "game/ui/stack/", "game/ui/fit/", "game/ui/effects/"];

    private static readonly string[] Tools = ["game/foundation/", "game/actions/", "game/skeleton/", "game/assets/", "game/ui/"];

    /// <summary>
    /// Files that name one of a later room, and why. Add none where the earlier room could offer a hook instead; those that are no longer needed have to go.
    /// </summary>
    private static readonly (string From, string To, string Why)[] Exceptions =
    [
        ("ui/curtain/LoadingScreenController.cs", "people/StoryPerson.cs", "somebody tells a tip while one waits, and people are made of the parts of screens"),
        ("map/buttons/MapButtons.cs", "services/mail/MailManager.cs", "the letter box stands at the door"),
        ("map/buttons/MapButtons.cs", "services/mail/LetterArrival.cs", "the letter box stands at the door"),
        ("map/skins/SkinCustomizePanel.cs", "services/account/VantorSocial.cs", "an achievement"),
        ("map/trees/MapVisitUnlockSkinItem.cs", "services/account/VantorSocial.cs", "an achievement"),
        ("map/tasks/TaskInfo.cs", "services/account/AchievementConfig.cs", "an achievement"),
        ("map/trees/MapWishingTreeItem.cs", "services/server/GameServerHelper.cs", "neighbours hang their wishes into the tree"),
        ("map/trees/MapWishingTreeItem.cs", "services/server/GameServerHelper.Visits.cs", "neighbours hang their wishes into the tree"),
        ("services/sync/GameManager_N.Notices.cs", "app/start/Launcher_N.cs", "the player is told of an old version right after the start"),
    ];

    private static readonly Lazy<List<Mention>> MentionsInGame = new(static () => MentionsIn("game"));

    [Fact]
    public void RoomsOfTheEngineKnowOnlyThoseBeforeThem()
    {
        var upwards = MentionsIn("engine").Where(static mention => FloorOf(mention.Home) > FloorOf(mention.Path));
        Assert.Empty(upwards);

        static int FloorOf(string path) => Array.IndexOf(Rooms, path.Split('/')[1]);
    }

    [Fact]
    public void RoomsOfTheGameKnowOnlyThoseBeforeThem()
    {
        var known = Exceptions.Select(static exception => $"{exception.From} names {exception.To}");
        var upwards = InGame(static mention => Array.IndexOf(GameRooms, RoomOf(mention.Home)) > Array.IndexOf(GameRooms, RoomOf(mention.Path)))
            .Select(static mention => $"{mention.Path["game/".Length..]} names {mention.Home["game/".Length..]}");
        Assert.Equal(known.Order(), upwards.Distinct().Order());
    }

    /// <summary>A board that knew another one would have to stand behind it.</summary>
    [Fact]
    public void ABoardKnowsNoOtherBoard() =>
        Assert.Empty(InGame(static mention => Boards.Contains(RoomOf(mention.Path)) && Boards.Contains(RoomOf(mention.Home)) && RoomOf(mention.Path) != RoomOf(mention.Home)));

    [Fact]
    public void TheGroundKnowsNoFeature() => Assert.Empty(InGame(static mention => IsIn(mention.Path, Ground) && !IsIn(mention.Home, Tools)));

    [Fact]
    public void PartsOfAClassAreNamedAfterIt()
    {
        var strays = Sources("engine", "game", "desktop", "tools", "tests").Where(static source =>
            PartialType().Match(source.Text) is { Success: true } part && part.Groups[1].Value != Path.GetFileName(source.Path).Split('.')[0]);
        Assert.Empty(strays.Select(static source => source.Path));
    }

    /// <summary>What follows an "await" on a world waits for its next step, which the test would have to make.</summary>
    [Fact]
    public void TestsOfAWorldDoNotAwait() =>
        Assert.Empty(Sources("tests/engine", "tests/game")
            .SelectMany(static source => AwaitingTest().Matches(source.Text).Select(test => $"{source.Path}: {test.Groups[1].Value}")));

    private static IEnumerable<Mention> InGame(Func<Mention, bool> isFault) => MentionsInGame.Value.Where(isFault);

    private static string RoomOf(string path) => path.Split('/')[1];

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

    [GeneratedRegex(@"\bpublic async \w+ (\w+)")]
    private static partial Regex AwaitingTest();

    [GeneratedRegex("""<Using Include="([\w.]+)" />""")]
    private static partial Regex GlobalUsing();

    [GeneratedRegex(@"^[^\n/]*\bpartial (?:class|record|struct|interface) (\w+)", RegexOptions.Multiline)]
    private static partial Regex PartialType();
}
