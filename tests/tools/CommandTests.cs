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
}
