using System.IO;

namespace Velvet.Tests;

/// <summary>A new player dresses the heroine through the first chapter, up to the second one.</summary>
public sealed class ChapterJourney : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void AChapterLeadsToTheNextOneAlsoWhenTheWindowIsClosedInBetween()
    {
        Play("first-item.txt");
        Assert.Equal("250 coins, 0 gems, first-glow: 1", Read());

        // What the other things cost is won in levels.
        player.Change(static record => (record["cointCount"], record["gemCount"]) = (5000, 10));
        Play("whole-chapter.txt");
        var atTheEnd = Read();
        Assert.EndsWith("15 gems, first-glow: 10, casting-round-1: 0", atTheEnd);

        player.Change(static record =>
        {
            // The reward of the chapter is owed still; the next show would pay it.
            record["dressupData"]!["owedChapterId"] = "";
            var character = record["dressupData"]!["characters"]![0]!;
            character["currentId"] = "first-glow";
            character["chapters"]!.AsArray().RemoveAt(1);
        });
        foreach (var visit in new[] { "left-in-show.txt", "left-in-story.txt", "second-chapter.txt" })
        {
            Play(visit);
            Assert.Equal(atTheEnd, Read());
        }
    }

    /// <summary>On no holiday, on which offers come by themselves.</summary>
    private void Play(string recording) =>
        player.Visit(Path.Combine("recordings", "chapter", recording), "--clock", "2026-03-02T12:00", "--seed", "3");

    /// <summary>What the player has, and how much of each chapter is bought.</summary>
    private string Read()
    {
        var record = player.Record!;
        var chapters = record["dressupData"]!["characters"]![0]!["chapters"]!.AsArray()
            .Select(static chapter => $"{chapter!["id"]}: {chapter["items"]!.AsArray().Count}");
        return $"{record["cointCount"]} coins, {record["gemCount"]} gems, {string.Join(", ", chapters)}";
    }
}
