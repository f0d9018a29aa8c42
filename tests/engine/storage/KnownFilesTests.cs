/*
 * Checks that a write by the game does not destroy what another program has put into the same
 * file: foreign content is first handed to KnownFiles.Keep, and the write goes ahead only if that
 * returns true.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class KnownFilesTests : IDisposable
{
    /// <summary>
    /// Also redirects the shared player folder to a new directory, before any test body runs.
    /// </summary>
    private readonly string record = Path.Combine(Folders.PlayerData = Directory.CreateTempSubdirectory("velvet-tests-").FullName, "record");

    public void Dispose()
    {
        KnownFiles.Keep = static _ => true;
        World.Begin();
    }

    /// <summary>Keeping one takes a while, in which a program that synchronises may bring the next.</summary>
    [Fact]
    public void WhateverComesBeforeTheGameWritesIsKept()
    {
        List<string> kept = [];
        KnownFiles.Keep = files =>
        {
            kept.Add(Files.Decode(files[record]));
            // Plays the other program while Keep is still running. The first two calls each leave
            // new foreign content, so the write must look again until the third finds the file
            // unchanged.
            if (kept.Count < 3) File.WriteAllText(record, $"other {kept.Count}");
            return true;
        };
        // Null declares the file as known to be absent, so the first write has nothing to keep.
        KnownFiles.Know(record, null);
        Assert.True(Files.WriteText(record, "own"));
        File.WriteAllText(record, "other 0");
        Assert.True(Files.WriteText(record, "own, later"));
        Assert.Equal(["other 0", "other 1", "other 2"], kept);
        Assert.Equal("own, later", File.ReadAllText(record));

        KnownFiles.Keep = static _ => false;
        File.WriteAllText(record, "other 3");
        Assert.False(Files.WriteText(record, "own"));
        Assert.Equal("other 3", File.ReadAllText(record));
        // This is what the game itself wrote last, so Keep is not needed and its refusal does not
        // matter.
        File.WriteAllText(record, "own, later");
        Assert.True(Files.WriteText(record, "own"));
    }
}
