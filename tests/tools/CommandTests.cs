using System.IO;
using Velvet.Tools;

namespace Velvet.Tests;

public sealed class CommandTests
{
    /// <summary>Each would else begin its work, or take the word for a folder.</summary>
    [Theory]
    [InlineData("evening")]
    [InlineData("chapter-sheets")]
    public void WhoAsksForHelpStartsNothing(string command)
    {
        Assert.Equal(0, Program.Main([command, "--help"]));
        Assert.False(Directory.Exists("--help"));
    }

    /// <summary>A misspelt option would else begin days of play, or be left out without a word.</summary>
    [Theory]
    [InlineData("evening", "--seed", "4")]
    [InlineData("balance", "stages", "1", "2", "many")]
    [InlineData("contact-sheet", ".", "--out", "sheet.png", "--columns")]
    [InlineData("tables")]
    public void AMistakeIsToldInALine(params string[] words)
    {
        var (console, errors) = (Console.Error, new StringWriter());
        Console.SetError(errors);
        var code = Program.Main(words);
        Console.SetError(console);
        Assert.Equal(1, code);
        Assert.Contains($"Usage: tools {words[0]} ", Assert.Single(errors.ToString().Trim().Split('\n')));
    }

    /// <summary>An encrypted save can begin as a plain text does, or as a pack without any table.</summary>
    [Theory]
    [InlineData((byte)'{')]
    [InlineData((byte)0)]
    public void ASaveIsReadWhateverItBeginsWith(byte first)
    {
        var key = Settings.Get("userFileKey")!;
        var save = Enumerable.Range(0, int.MaxValue).Select(coins => JxXXTea.Encrypt($$"""{"coins":{{coins}}}""", key)).First(save => save[0] == first);
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, save);
        var (console, output) = (Console.Out, new StringWriter());
        Console.SetOut(output);
        var code = Program.Main(["tables", file]);
        Console.SetOut(console);
        File.Delete(file);
        Assert.Equal(0, code);
        Assert.Contains("\"coins\"", output.ToString());
    }
}
