using System.IO;

namespace Velvet.Tests;

/// <summary>The real game from its first start to its second.</summary>
public sealed class StartJourney : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void WhatANewPlayerChoosesIsThereTheNextTime()
    {
        foreach (var visit in new[] { "new-player.txt", "known-player.txt" }) player.Visit(Path.Combine("recordings", "start", visit));
    }
}
