using System.IO;

namespace Velvet.Tests;

/// <summary>The first visits to the house on the hill: the door, four tasks and a talk, and one that is built while the game is closed.</summary>
public sealed class MapJourney : IDisposable
{
    private const int FirstLevelOfMap = 19;
    private const int Stars = 30;

    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void WhatWasBuiltIsThereTheNextDay()
    {
        Visit("start/new-player.txt", "2026-09-10T10:00");
        player.Change(static record =>
        {
            record["match3Data"]!["level"] = FirstLevelOfMap;
            // The map opens no panels for somebody who is still new.
            record["mainLevel"] = FirstLevelOfMap;
            record["starsWon"] = Stars;
            // No offer comes by itself so soon after another.
            record["localLastActivePopupTime"] = "09/11/2026 09:59:59";
        });
        Visit("map/first-tasks.txt", "2026-09-11T10:00");
        Visit("map/come-back.txt", "2026-09-12T10:00");
    }

    private void Visit(string recording, string clock) =>
        player.Visit(Path.Combine("recordings", recording), "--language", "en", "--clock", clock, "--seed", "2", "--quit-after", "90");
}
