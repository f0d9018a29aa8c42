/*
 * Plays a small subtitle text for five seconds, looks at the label every quarter of a second and
 * compares the changes seen.
 */
using JxCore;

namespace Velvet.Tests.Foundation;

public sealed class SubtitleTests : GameTest
{
    /// <summary>
    /// Mixes both kinds of line ends. The second entry would cover the whole run, but with spaces
    /// around its arrow it is passed over.
    /// </summary>
    private const string Text =
        "1\r\n00:00:01,000-->00:00:02,000\r\nDear\r\nall\r\n\r\n2\n00:00:00,000 --> 00:00:09,000\nSpaces around the arrow\n\n3\n00:00:03,000-->00:00:04,500\nTwill";

    [Fact]
    public void EachTextIsShownInItsTime()
    {
        var label = new Label();
        var player = new SubtitlePlayer { Text = label, Subtitle = Text };
        _ = new SceneObject("Subtitles") { player };
        player.Play();
        List<string> shown = [];
        for (var quarter = 0; quarter < 20; quarter++)
        {
            Steps(15);
            // Only changes are noted, and the empty label at the start is not one.
            if (shown.LastOrDefault("") != label.Text) shown.Add(label.Text);
        }
        Assert.Equal(["Dear\r\nall", "", "Twill", ""], shown);
        // The player stops after the last accepted entry, at 4.5 s.
        Assert.Equal(SubtitlePlayer.State.Stopped, player.CurrentState);
    }
}
