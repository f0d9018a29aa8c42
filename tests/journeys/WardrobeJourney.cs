/*
 * Follows a hurried visit to the wardrobe through the player's saved record. The first visit has
 * to come before the change, because it creates the record that is edited; the recording then
 * plays on that state, and the items are read back from the file.
 */
using System.IO;
using System.Text.Json.Nodes;

namespace Velvet.Tests;

public sealed class WardrobeJourney : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>What was paid for is hers, what was only tried on is not, and home has its buttons again.</summary>
    [Fact]
    public void HasteLeadsBackHome()
    {
        player.Visit(Path.Combine("recordings", "start", "new-player.txt"), "--seed", "2", "--quit-after", "60");
        player.Change(static record =>
        {
            (record["gemCount"], record["match3Data"]!["level"], record["mainLevel"]) = (20, 2, 2);
            var chapter = record["dressupData"]!["characters"]![0]!["chapters"]![0]!;
            // Each item starts at variant 0 with only the lowest bit of its unlocked variants set.
            chapter["items"] = new JsonArray([.. new[] { "config_toc", "config_ao", "config_quan" }
                .Select(static id => new JsonObject { ["id"] = id, ["variantIndex"] = 0, ["variantUnlockedBits"] = 1 })]);
        });
        player.Visit(Path.Combine("recordings", "home", "wardrobe-in-a-hurry.txt"), "--clock", "2026-03-02T12:00", "--quit-after", "60");
        var items = player.Record!["dressupData"]!["characters"]![0]!["chapters"]![0]!["items"]!.AsArray();
        // All three began at 0, so the 2 of config_quan was saved during the visit, while the
        // other two are unchanged.
        Assert.Equal(["config_toc 0", "config_ao 0", "config_quan 2"], items.Select(static item => $"{item!["id"]} {item["variantIndex"]}"));
    }
}
