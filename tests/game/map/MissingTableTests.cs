/*
 * Empties one table at a time and checks that the map still begins and runs for two seconds.
 * Exceptions are collected from the log and must be absent, while the errors must not be empty,
 * since the loss has to be reported.
 */
using System.IO;

namespace Velvet.Tests.Map;

/// <summary>A table without rows is told, and costs only what stands in it.</summary>
public sealed class MissingTableTests : MapTest
{
    private readonly List<string> thrown = [];

    public MissingTableTests() => Log.Written += Note;

    /// <summary>
    /// The log event outlives the test, so the handler is removed before the base cleans up.
    /// </summary>
    public override void Dispose()
    {
        Log.Written -= Note;
        base.Dispose();
    }

    [Theory]
    [InlineData("AreaConfig")]
    [InlineData("CharacterInfo")]
    [InlineData("Character_Sorting")]
    [InlineData("ToyCarActivityCommonConf")]
    [InlineData("levels")]
    public void TheMapGoesOnWithoutATable(string table)
    {
        var folder = Path.Combine(Folders.PlayerData, "Config");
        Directory.CreateDirectory(folder);
        // Written before Enter, because that is where the tables are loaded.
        ConfigPack.Write(Path.Combine(folder, "400011.dat"), [KeyValuePair.Create(table, "{}")]);
        Enter(tasks: 14);
        Steps(120);
        Assert.Empty(thrown);
        Assert.NotEmpty(Errors);
    }

    private void Note(string message, string stack, LogKind kind)
    {
        if (kind is LogKind.Exception) thrown.Add(message);
    }
}
