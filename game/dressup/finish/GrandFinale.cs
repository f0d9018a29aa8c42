using System.Collections;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>How the last evening ends: she sings into the dark, roses climb over the stage, and everybody comes up to her.</summary>
public sealed class GrandFinale
{
    private const float DuskTime = 1, Breath = 1.7f, BloomTime = 3.2f, RiseTime = 0.45f, Interval = 0.22f, MusicFade = 0.5f;

    /// <summary>From how far below the guests come, and how softly the roses begin to be seen.</summary>
    private const float Below = 800, Softness = 60;

    private static readonly Vector2 Arch = new(1107, 1318);

    /// <summary>Two rows, each behind a hedge that hides where their pictures end. They come up in reverse order, so the cat is the last.</summary>
    private static readonly (string Name, float X, float Y)[]
        BehindAll = [("button", 0, -15), ("nerys", -350, 240), ("blanche", 390, 225)],
        InFront = [("aurelio", 255, 60), ("leon", 445, -30), ("tilda", -238, 62), ("oma-pia", -405, 30)];

    private readonly Heroine heroine;
    private readonly SceneObject night, before;
    private readonly RectTransform roses = Pinned(Alignment.LowerCenter, 0, 330, Arch.X, 0);
    private readonly Part[] guests;

    /// <param name="heroine">Whose evening it is.</param>
    /// <param name="behind">What lies behind her.</param>
    /// <param name="before">What lies in front of her.</param>
    public GrandFinale(Heroine heroine, SceneObject behind, SceneObject before)
    {
        (this.heroine, this.before) = (heroine, before);
        behind.Add(night = new("Night", new RectTransform().Fill())
        {
            new Panel("Dark", "kit/pixel", new RectTransform().Fill()) { Image = { Color = Color.Hex("230C46").WithA(0.84f), TakesTouches = false } },
            new Icon("Light", "effects/glow", At(0, 60, 1500, 1700)) { Image = { KeepsAspect = false, Color = Color.Hex("FF8FC8").WithA(0.5f) } },
            new SceneObject("Fireflies", new RectTransform().Fill()) { new DriftingLights { TakesTouches = false } },
        });
        behind.Add(new SceneObject("Roses", roses)
        {
            new ClipArea { Softness = new(0, Softness) },
            new Icon("Arch", "stage/arch", Pinned(Alignment.LowerCenter, 0, 0, Arch.X, Arch.Y)),
        });
        guests = [.. BehindAll.Select(NewGuest), NewHedge(60), .. InFront.Select(NewGuest), NewHedge(-50)];
        foreach (var guest in guests) before.Add(guest);
        night.Active = before.Active = false;
    }

    /// <summary>Ends when everybody is there and the lights go on.</summary>
    public IEnumerator Play()
    {
        AudioManager.Instance?.BeginMusic(AudioClipId.BigSong, MusicFade, fadeIn: 0);
        night.FadeIn(DuskTime);
        heroine.Play("big-song");
        yield return Wait.Seconds(Breath);
        Tween.Run(BloomTime, share => roses.Height = share * (Arch.Y + Softness)).On(roses).Ease(Ease.InOutSine);
        yield return Wait.Seconds(BloomTime);
        before.Active = true;
        foreach (var (i, guest) in guests.Reverse().Index())
        {
            var place = guest.Rect.AnchoredPosition;
            guest.Rect.AnchoredPosition = place - new Vector2(0, Below);
            Tween.MoveAnchored(guest.Rect, place, RiseTime).Ease(Ease.OutCubic).Delay(i * Interval);
        }
        yield return Wait.Seconds(guests.Length * Interval + RiseTime);
        night.FadeOut(DuskTime);
    }

    private static Icon NewHedge(float height) => new("Hedge", "stage/hedge", Pinned(Alignment.LowerCenter, 0, height, 1200, 250));

    private static StoryPerson NewGuest((string Name, float X, float Y) guest)
    {
        var size = guest.Name == "button" ? new Vector2(190, 240) : new(330, 430);
        var person = Cast.New(guest.Name, Pinned(Alignment.LowerCenter, guest.X, guest.Y, size.X, size.Y));
        person.Mood = "happy";
        return person;
    }
}
