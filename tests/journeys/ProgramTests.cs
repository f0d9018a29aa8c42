/*
 * Starts the game as a process of its own and judges it from outside, by its exit code, its output
 * and the files it leaves. The tests share no state: xUnit makes a new instance for each case, so
 * each has a temporary folder that Dispose deletes. Where a test has to act while the game runs,
 * it first waits for a line of output that shows how far the game has come.
 */
using System.Diagnostics;
using System.IO;
using Velvet.Desktop.Running;

namespace Velvet.Tests;

/// <summary>Starts the real program and looks at what it leaves behind.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-journey-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void PicturesAreTakenAtTheAskedTimesInTheSizeOfTheWindow()
    {
        GameRun.To("--scene", "crowd", "--window", "640x480", "--shots", folder, "--at", "0.5,1", "--quit-after", "1.1", "--no-sound");
        foreach (var name in new[] { "00.50.png", "01.00.png" })
        {
            // Bytes 16 to 23 of a PNG are its width and height, four bytes each with the highest
            // first: 2 * 256 + 128 = 640 and 1 * 256 + 224 = 480.
            var head = File.ReadAllBytes(Path.Combine(folder, name)).AsSpan(16, 8);
            Assert.Equal([0, 0, 2, 128, 0, 0, 1, 224], head.ToArray());
        }
    }

    /// <summary>Names change: when too many lines of the list lead to nothing, `tools first-methods` writes it anew.</summary>
    [Fact]
    public void WhatIsCompiledBeforeItIsNeededIsStillThere()
    {
        var lines = File.ReadAllLines(Path.Combine(ProgramFolder.With("velvet.slnx")!, "desktop", "first-methods.txt"));
        // Only lines that begin with a tab count as methods: of 100, at least 91 must compile. The
        // list may hold no empty line, since line[0] would throw there.
        Assert.True(FirstMethods.Compile(lines) > 0.9 * lines.Count(static line => line[0] == '\t'));
    }

    [Theory]
    [InlineData("--nonsense", 2, "--help lists all")]
    [InlineData("--window 5", 2, "--window does not understand \"5\"")]
    [InlineData("--seed", 2, "--seed needs a value")]
    [InlineData("--shots --no-sound", 2, "--shots needs a value")]
    [InlineData("--at 5..1", 2, "--at does not understand \"5..1\"")]
    [InlineData("--bench-only nothing", 1, "No measure has \"nothing\"")]
    [InlineData("--data VelvetParade.dll", 2, "--data does not understand")]
    [InlineData("--scene nowhere", 1, "There are: FirstScene")]
    [InlineData("--scene DressupScene", 1, "There are: FirstScene, board")]
    [InlineData("--core grid --level 1200", 1, "has no level 1200")]
    [InlineData("--input nowhere.txt", 1, "nowhere.txt")]
    [InlineData("--input VelvetParade.dll", 1, "Line 1 of the recording")]
    [InlineData("--record nowhere/input.txt", 1, "nowhere/input.txt")]
    public void WhatCannotBeStartedIsSaid(string options, int code, string message)
    {
        // The options are split at each space, so no value in the rows above can contain one.
        using var game = GameRun.Start(["--data", folder, .. options.Split(' ')]);
        // Read to the end before waiting: a child that fills the pipe would otherwise block, and
        // neither side would go on.
        var errors = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.Equal(code, game.ExitCode);
        Assert.Contains(message, errors);
    }

    [Theory]
    [InlineData("--bench-only", "finished house")]
    [InlineData("--scene", "crowd", "--no-sound", "--quit-after", "0.1")]
    [InlineData("--record", "/dev/null", "--no-sound", "--quit-after", "0.1")]
    public void OnlyThePlayerTouchesHisOwnGame(params string[] options)
    {
        // No --data is given here, so the program has to choose its folder itself. A child copies
        // the environment when it starts, so the variable is needed only around Start and is
        // removed at once for the other tests.
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", folder);
        using var game = GameRun.Start(options);
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", null);
        game.WaitForExit();
        Assert.Equal(0, game.ExitCode);
        Assert.Empty(Directory.EnumerateFileSystemEntries(folder));
    }

    [Fact]
    public void AProgramThatIsToldToEndClosesItsWindowProperly()
    {
        using var game = GameRun.Start("--data", folder, "--scene", "crowd", "--seed", "1", "--no-sound", "--shots", folder, "--at", "0.1");
        // Waits until the picture is announced, so that the signal meets a running game. Without
        // --quit-after, nothing else here asks it to end.
        Assert.EndsWith("00.10.png", game.StandardOutput.ReadLine());
        Process.Start("kill", $"-TERM {game.Id}").WaitForExit();
        Assert.StartsWith("State after", game.StandardOutput.ReadToEnd());
        game.WaitForExit();
        Assert.Equal(0, game.ExitCode);
    }

    /// <summary>Two would write over each other. One that was killed keeps nobody out.</summary>
    [Fact]
    public void OneProgramAtATimePlaysWithAFolder()
    {
        string[] options = ["--scene", "crowd", "--no-sound", "--quit-after", "0.1"];
        using var first = GameRun.Start("--data", folder, "--scene", "crowd", "--no-sound", "--shots", folder, "--at", "0.1");
        // The first game has to be running in the folder before the second tries it; its first
        // line of output shows that.
        first.StandardOutput.ReadLine();
        var second = GameRun.Of(folder, options);
        Assert.Equal(1, second.ExitCode);
        Assert.StartsWith("Another program plays", second.Errors);
        // Kill leaves the first game no chance to tidy up, so the last start shows that what it
        // left behind does not block the folder.
        first.Kill();
        first.WaitForExit();
        Assert.Equal(0, GameRun.Of(folder, options).ExitCode);
    }
}
