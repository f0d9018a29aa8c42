/*
 * Loads sprites, texts, data and templates by path from a content folder that is built afresh for
 * each test. The constructor points the shared Folders.Content at a temporary directory, writes
 * intact and damaged files there, begins a new world and only then listens to the log. The tests
 * compare what Resources hands out and count the messages heard. Dispose takes back the log
 * handler and the folder, since both outlive the test.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class ResourcesTests : IDisposable
{
    private const string Atlas = """

        kit.png
        size: 64,32
        format: RGBA8888
        filter: Linear,Linear
        repeat: none
        kit/card
          rotate: false
          xy: 8,4
          size: 10,12
          split: 1,2,3,4
          orig: 20,16
          offset: 5,2
          index: -1
        kit/+5
          xy: 0,0
          size: 2,2
        kit/out
          xy: 60,0
          size: 5,2
        """;

    /// <summary>
    /// Field initialisers run before the constructor body, so this still sees the folder from
    /// before the redirection.
    /// </summary>
    private readonly string before = Folders.Content;
    private readonly List<string> complaints = [];

    public ResourcesTests()
    {
        Folders.Content = Directory.CreateTempSubdirectory("velvet-content-").FullName;
        Write("atlases/kit.atlas", Atlas);
        // Turns the last size into "5,x". One bad number spoils the whole atlas: torn/card is not
        // found, though its own lines are intact.
        Write("atlases/torn.atlas", Atlas[..^1] + "x");
        Write("data/Table/Text.txt", "\uFEFFÜber");
        Write("data/Table/2.json", "[]");
        Write("data/Table/10.json", "[]");
        Write("data/Menu.json", """{"title":"Home","unknown":[1]}""");
        Write("data/Torn.json", """{"title":"Ho""");
        World.Begin();
        Log.Written += Hear;
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        Folders.Content = before;
    }

    [Fact]
    public void ASpriteKnowsItsPlaceOnAPageThatIsMissing()
    {
        var card = Resources.Load<Sprite>("kit/card")!;

        Assert.Equal("card", card.Name);
        // The atlas counts y from the top of the page, Area from the bottom: 32 - 4 - 12 = 16. The
        // split 1,2,3,4 likewise becomes 1,4,2,3.
        Assert.Equal(new Rect(8, 16, 10, 12), card.Area);
        Assert.Equal(new Vector4(1, 4, 2, 3), card.Border);
        Assert.Equal((new Vector2(20, 16), new Vector2(5, 2)), (card.FullSize, card.Trim));
        Assert.Same(card.Texture, Resources.Load<Sprite>("kit/+5")!.Texture);
        // The short name is looked up beside the sprite that the image already has, so Sprite must
        // be set before SpriteName.
        Assert.Same(Resources.Load<Sprite>("kit/+5"), new Image { Sprite = card, SpriteName = "+5" }.Sprite);
        Assert.Single(complaints);
    }

    [Fact]
    public void WhatIsMissingOrDamagedIsNoneAndOneLine()
    {
        Assert.Null(Resources.Load<Sprite>("kit/Card"));
        Assert.Null(Resources.Load<Sprite>("torn/card"));
        // It would end at 60 + 5 = 65, beyond the page width of 64.
        Assert.Null(Resources.Load<Sprite>("kit/out"));
        Assert.Null(Resources.Load<TextAsset>("../data/Menu"));
        Assert.Null(Resources.Load<Menu>("Torn"));
        Assert.Null(Resources.Load<SceneObject>("Popups/None"));
        Assert.Null(Resources.Load<Material>("None"));
        Assert.Null(Resources.Load<Sprite>("kit/Card"));
        Assert.Same(MissingMark.Sprite, Resources.Picture("kit/Card"));
        // Nine requests went wrong but left eight messages, so asking again for kit/Card does not
        // add a line each time.
        Assert.Equal(8, complaints.Count);
    }

    [Fact]
    public void TwoTypesMayShareAPath()
    {
        Templates.Register("Menu", () => new SceneObject("Menu") { new Marker() });

        Assert.Equal("Home", Resources.Load<Menu>("Menu")!.title);
        Assert.Equal("Menu", Resources.Load<Menu>("Menu")!.Name);
        Assert.Equal("Menu", Resources.Load<SceneObject>("Menu")!.Name);
        Assert.NotNull(Resources.Load<Marker>("Menu"));
        Assert.Equal("Über", Resources.Load<TextAsset>("Table/Text")!.Text);
    }

    [Fact]
    public void AllBelowAPathComeInAFixedOrder()
    {
        // Names are ordered as text, not as numbers, which puts "10" before "2".
        Assert.Equal(["10", "2", "Text"], Resources.LoadAll<TextAsset>("Table").Select(text => text.Name));
        // A path matches whole folder names; "Tab" is merely the beginning of one.
        Assert.Empty(Resources.LoadAll<TextAsset>("Tab"));
        // Torn.json is among the five, because as plain text it needs no parsing.
        Assert.Equal(5, Resources.LoadAll<TextAsset>("").Count);
    }

    [Fact]
    public void ALaterLoadIsThereInTheNextStep()
    {
        var request = Resources.LoadLater<TextAsset>("Table/Text");
        Assert.False(request.IsDone);
        World.Step();
        Assert.Equal("Text", request.Asset!.Name);
    }

    [Fact]
    public void OnlyWhatIsInUseSurvivesTheFreeing()
    {
        var kept = Resources.Load<TextAsset>("Table/Text");
        var dropped = LoadAndForget();
        Resources.FreeUnused();
        Assert.False(dropped.IsAlive);
        Assert.Same(kept, Resources.Load<TextAsset>("Table/Text"));
    }

    /// <summary>
    /// Kept out of line so that no reference to the asset lingers in the caller's frame and keeps
    /// it alive.
    /// </summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private static WeakReference LoadAndForget() => new(Resources.Load<TextAsset>("Table/2"));

    private void Hear(string message, string stack, LogKind kind) => complaints.Add(message);

    private static void Write(string name, string text)
    {
        var file = Path.Combine(Folders.Content, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private sealed class Marker : Component;

    private sealed class Menu : DataAsset
    {
        public string title = "";
    }
}
