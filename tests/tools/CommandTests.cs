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
