using System;
using System.IO;
using Xunit;

namespace Velvet.Tests;

/// <summary>The real game from its first start to its second.</summary>
public sealed class StartJourney : IDisposable
{
    private readonly string player = Directory.CreateTempSubdirectory("velvet-journey-").FullName;

    public void Dispose() => Directory.Delete(player, recursive: true);

    [Fact]
    public void WhatANewPlayerChoosesIsThereTheNextTime()
    {
        foreach (var visit in new[] { "new-player.txt", "known-player.txt" })
        {
            var run = GameRun.Of(player, "--speed", "10", "--input", Path.Combine("recordings", "start", visit));
            Assert.Equal((0, ""), (run.ExitCode, run.Errors));
        }
    }
}
