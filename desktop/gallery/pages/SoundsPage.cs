/*
 * Lets one hear the music and the effects of the game. The upper panel has the volume, a button
 * for each piece of music and one to stop; the list below has a button for each remaining clip.
 * Play joins the two controls: it changes the piece and then applies the volume that the slider
 * shows. MusicPlayer is static and would outlast the page, so an EndsMusic component sits on the
 * page to silence it.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Music that fades from piece to piece, and every effect at a touch.</summary>
[GalleryPage(PageGroup.Content, "Sounds", "icons/notes")]
internal static class SoundsPage
{
    private const float FadeTime = 0.5f;
    private static readonly (string Name, string Icon)[] Music =
    [
        ("home", "icons/house"),
        ("level", "pieces/strawberry"),
        ("parade", "icons/balloon"),
        ("event", "icons/party"),
        ("story", "icons/book"),
        ("tender", "icons/moon"),
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        // A fade time of 0 makes the loudness follow the slider at once.
        var volume = new SliderBar("Volume", At(60, -105, 720, 32), 1) { Changed = { static volume => MusicPlayer.FadeTo(volume, 0) } };
        var music = new Panel(
            "Music",
            "kit/card",
            new RectTransform
            {
                AnchorMin = new(0, 1),
                AnchorMax = Vector2.One,
                Pivot = new(0.5f, 1),
                SizeDelta = new(-80, 330),
                AnchoredPosition = new(0, -232),
            })
        {
            new Icon("Speaker", "icons/speaker", At(-400, -105, 80, 80)),
            volume,
        };
        foreach (var (i, (name, icon)) in Music.Index())
        {
            // The three colours take turns. Places run from -400 to 5 * 136 - 400 = 280, which
            // leaves room for the stop button at 415; a seventh piece would come to 416 and cover
            // it.
            music.Add(new PushButton(name, ButtonLook.Tile(new[] { "yellow", "sky", "lilac" }[i % 3]), At(i * 136 - 400, 50, 122, 122))
            {
                Icon = icon,
                Clicked = { () => Play(name) },
            });
        }
        music.Add(new PushButton("Stop", ButtonLook.Round(Tint.Red), At(415, 50, 110, 110))
        {
            Icon = "kit/glyph-pause",
            Clicked = { static () => MusicPlayer.Stop(FadeTime) },
        });

        var effects = new ScrollList("Effects", new RectTransform().Fill(30, 24, 24, 24), cell: new(284, 100), spacing: new(16, 18));
        foreach (var (number, name) in Names().Index())
        {
            // Three effects in a row share a tint, and after six tints, at number 18, the first
            // returns. When Sounds.Play gives null, the message says that the effect is silent.
            effects.Add(new PushButton(name, ButtonLook.Small((Tint)(number / 3 % 6)), At(0, 0, 284, 100))
            {
                Text = name.Replace('_', ' '),
                Sound = "",
                Clicked = { () => stage.Say(Sounds.Play(name) is null ? $"{name} is silent" : name) },
            });
        }
        return new SceneObject("Sounds", new RectTransform().Fill())
        {
            new EndsMusic(),
            music,
            new Panel("Card", "kit/card", new RectTransform().Fill(40, 190, 40, 594)) { effects },
        };

        void Play(string name)
        {
            MusicPlayer.Play(SoundClip.Find(name), fadeOut: FadeTime, fadeIn: FadeTime);
            MusicPlayer.FadeTo(volume.Slider.Value, FadeTime);
            stage.Say($"Music: {name}");
        }
    }

    /// <summary>
    /// Searches all sound clips, leaves out those without a name of a file and those listed in
    /// Music, and sorts the rest by name.
    /// </summary>
    private static IEnumerable<string> Names() =>
        Resources.LoadAll<SoundClip>("")
            .Where(static clip => clip.HasNameOfFile && Music.All(piece => piece.Name != clip.Name)).Select(static clip => clip.Name).Order();

    private sealed class EndsMusic : Component
    {
        protected override void OnDestroyed() => MusicPlayer.Stop(FadeTime);
    }
}
