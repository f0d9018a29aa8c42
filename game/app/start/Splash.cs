using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.App;

/// <summary>The stage before the parade: a closed curtain in warm light, and the name of the game.</summary>
public sealed class Splash : Part
{
    private const float FadeTime = 0.25f;
    private const float LeaveTime = 0.15f;

    /// <summary>The logo breathes a little.</summary>
    private const float Breath = 1.02f;
    private const float BreathTime = 1.4f;

    /// <summary>The bar can grow by ten times its length in a second.</summary>
    private const float BarSpeed = 10;

    /// <summary>Seconds that a new player sees the title before anything is asked.</summary>
    private const float GreetingTime = 1.5f;

    private readonly FadeGroup contents = new();

    private readonly Heroine heroine = new("Heroine", Pinned(Alignment.LowerCenter, -70, 150, 640, 960))
    {
        Light = { Color = Color.Hex("FFE2A6") },
        Figure = { Clothes = { "dress-party", "hair-long", "shoes-heels" } },
    };

    public Splash(string name) : base(name, new RectTransform().Fill())
    {
        Add(new Curtain("Curtain"));
        Add(new SceneObject("Contents", new RectTransform().Fill())
        {
            contents,
            new SceneObject("Light", At(0, 60, 1500, 1900))
            {
                new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFC46B").WithA(0.55f), TakesTouches = false },
            },
            new SceneObject("Logo", Pinned(Alignment.UpperCenter, 0, -250, 980, 581))
            {
                new Image { Sprite = Resources.Picture("stage/logo"), TakesTouches = false },
                new PresetTween { Make = static logo => Tween.Scale(logo.Transform, Breath, BreathTime).Ease(Ease.InOutSine).Loop(backAndForth: true) },
            },
        });
    }

    /// <summary>Adds those who wait in front of the curtain, and the bar that shows how far the start has come.</summary>
    public ProgressSteps AddCompany()
    {
        var bar = new ProgressBar("Progress", Pinned(Alignment.LowerCenter, 0, 84, 720, 60), color: "pink");
        var progress = new ProgressSteps { fillImage = bar.Fill, progressSpeed = BarSpeed };
        bar.Add(progress);
        contents.Owner.Add(new SceneObject("Company", new RectTransform().Fill())
        {
            new FadeGroup { Alpha = 0 },
            new PresetTween { Make = static company => Tween.Fade(company.Get<FadeGroup>()!, 1, FadeTime) },
            heroine,
            new StoryPerson("Button", Pinned(Alignment.LowerCenter, 300, 150, 300, 400)) { Mood = "happy" },
            bar,
        });
        return progress;
    }

    /// <summary>The heroine waves to a new player, who gets time to look around.</summary>
    public Wait Greet()
    {
        heroine.Play("wave");
        return Wait.Seconds(GreetingTime);
    }

    /// <summary>Everything but the curtain fades.</summary>
    public Tween Leave() => Tween.Fade(contents, 0, LeaveTime);
}
