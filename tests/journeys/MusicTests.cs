/*
 * Replays a recorded evening without a window and judges the music by the volume of its voices
 * after each step. Faults are gathered instead of ending the run, so that a failure names all of
 * them together. The places heard along the way must also come in the expected order. A second
 * test opens level scenes directly and expects a single looping piece in each.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class MusicTests : WithoutWindow
{
    /// <summary>How loud a piece is when it can be heard, and how much it may change in a step.</summary>
    private const float Heard = 0.1f, Jump = 0.2f;

    /// <summary>Seconds that a curtain or a jingle may last.</summary>
    private const float LongestSilence = 2.5f;

    /// <summary>Listens to the first evening: the start, a story, home, two levels and their parties.</summary>
    [Fact]
    public void PiecesFadeIntoEachOtherAndNeverPlayTogether()
    {
        Begin();
        Platform.Consent = new ConsentStandIn { IsRequired = true };
        Scenes.Load(Scenes.Names.First());
        var (places, faults, silence) = (new List<string>(), new List<string>(), 0f);
        var before = new Dictionary<Voice, float>();
        for (var evening = new Playback(Recording.Read(File.ReadAllText("first-evening.txt"))); !evening.IsOver;)
        {
            evening.Step();
            World.Step();
            var now = Audio.Voices.Where(static voice => voice.IsMusic).ToDictionary(static voice => voice, static voice => voice.Volume);
            var heard = now.Where(static piece => piece.Value > Heard).Select(static piece => piece.Key.Clip.Name).ToList();
            // Only unbroken silence adds up. Once it has passed 2.5 seconds, each further silent
            // step adds the same fault again, which is why the list is made distinct at the end.
            silence = heard.Count == 0 ? silence + Clock.StepLength : 0;
            if (heard.Count > 1) faults.Add($"{string.Join(" and ", heard)} play together");
            if (silence > LongestSilence) faults.Add($"silence after {places.LastOrDefault()} in {Scenes.Active.Name}");
            // A voice that is gone counts as volume 0: one that vanishes at 0.5 is a fault, one
            // that has faded to 0.15 first is not. Rises are not judged.
            faults.AddRange(before.Where(piece => piece.Value - now.GetValueOrDefault(piece.Key) > Jump).Select(static piece => $"{piece.Key.Clip.Name} breaks off"));
            // Overlaps and silences leave the place as it was, and a change from play_bgm1 to
            // play_bgm2 is still the same level.
            if (heard.Count == 1 && places.LastOrDefault() != PlaceOf(heard[0])) places.Add(PlaceOf(heard[0]));
            before = now;
        }
        Assert.Empty(faults.Distinct());
        Assert.Equal(["theme", "story", "home", "level", "party", "level", "party", "home"], places);
    }

    [Theory, InlineData("board"), InlineData("chip"), InlineData("grid")]
    public void ALevelThatIsStartedByItselfHasItsMusic(string board)
    {
        Begin();
        Scenes.Load(board);
        Steps(300);
        Assert.True(Assert.Single(Audio.Voices, static voice => voice.IsMusic) is { Loop: true, Volume: > Heard });
    }

    private static string PlaceOf(string piece) => piece switch
    {
        "play_bgm1" or "play_bgm2" => "level",
        "clear_bgm" or "show" => "party",
        "christmas" => "home",
        _ => piece,
    };
}
