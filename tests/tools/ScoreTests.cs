/*
 * Checks the keys and start times that Score gives to the notes of short scores. Tempo 60 makes a
 * beat last one second, so the two can be compared directly.
 */
using Velvet.Tools.Sounds;

namespace Velvet.Tests;

public sealed class ScoreTests
{
    /// <summary>
    /// Words share the four beats of a bar evenly: in "1 - | - 1" each lasts two, so the last one
    /// starts at 4 + 2 = 6, and F/A makes its key 57 instead of 53.
    /// </summary>
    [Theory]
    [InlineData("C5 . - E5_G5", new[] { 72, 76, 79 }, new[] { 0, 3, 3.5 })]
    [InlineData("1 3? 5 *!", new[] { 53, 57, 60, 53, 57, 60 }, new[] { 0, 1, 2, 3, 3, 3.0 })]
    [InlineData("a b c d", new[] { 53, 57, 60, 65 }, new[] { 0, 1, 2, 3.0 })]
    [InlineData("1 - | - 1", new[] { 53, 57 }, new[] { 0, 6.0 })]
    public void WordsBecomeKeysOfTheChordAtTheirBeat(string bars, int[] keys, double[] beats)
    {
        var score = new Score(["tempo 60", "form A", "voice v harp volume 50% from E3", "[A]", bars.Contains('|') ? "chords F | F/A" : "chords F", $"v {bars}"]);

        var notes = score.Parts().Single().Notes;

        Assert.Equal(keys, notes.Select(n => n.Key));
        foreach (var (note, beat) in notes.Zip(beats)) Assert.InRange(note.Start - beat, 0, 0.1);
    }

    [Fact]
    public void SectionsContinueOthers()
    {
        // B keeps the chords and first bar of A and puts A5, key 81, into the second. Four bars of
        // three beats make 12 seconds.
        var score = new Score(["tempo 60", "beats 3", "form A B", "voice v harp volume 50%", "[A]", "chords C | F", "v C5 | F5", "[B = A]", "v = | A5"]);

        Assert.Equal([72, 77, 72, 81], score.Parts().Single().Notes.Select(n => n.Key));
        Assert.Equal(12, score.Length);
    }
}
