namespace Velvet.Ui;

/// <summary>Darkens everything behind a popup and keeps the pointer from it. Below several veils it is as dark as below one.</summary>
public sealed class Veil : Part
{
    /// <summary>How dark it is behind popups.</summary>
    public const float Usual = 0.85f;

    private readonly Blocker blocker = new() { Color = Color.Clear, Sprite = Resources.Picture("kit/veil") };
    private readonly Shade shade;

    public Veil(string name = "Veil") : base(name, new RectTransform().Fill())
    {
        Add(blocker);
        var lights = new DriftingLights { Color = Color.Clear, TakesTouches = false };
        Add(new SceneObject("Lights", new RectTransform().Fill()) { lights });
        Add(shade = new() { Graphic = blocker, Lights = lights });
    }

    /// <summary>How much of the light it takes.</summary>
    public float Darkness { get => shade.Full; set => shade.Full = value; }

    /// <summary>False: it is only seen.</summary>
    public bool TakesTouches { get => blocker.TakesTouches; set => blocker.TakesTouches = value; }

    /// <summary>Called by a click beside the popup.</summary>
    public Handlers Clicked => blocker.Clicked;

    /// <summary>Fades out; at the end it is destroyed, unless the caller has other plans for it.</summary>
    public void Leave(Action? left = null)
    {
        blocker.TakesTouches = false;
        shade.Fade(0).Then(left ?? (() => World.Destroy(Item)));
    }

    /// <summary>
    /// Together they get no darker than the darkest. So they can follow each other without a flicker, and the uppermost darkens the popup below it.
    /// </summary>
    private sealed class Shade : Component
    {
        private const float FadeTime = 0.25f;

        private static readonly List<Shade> Shades = [];

        private float darkness;
        private Tween fading;

        static Shade() => World.OnReset(Shades.Clear);

        public required Graphic Graphic { get; init; }
        public required Graphic Lights { get; init; }
        public float Full { get; set; } = Usual;

        protected override void OnEnabled()
        {
            Shades.Add(this);
            Fade(Full);
        }

        protected override void OnDisabled()
        {
            fading.Kill();
            Shades.Remove(this);
            darkness = 0;
        }

        protected override void OnAfterFrame()
        {
            var (above, most) = (0f, Full);
            for (var i = Shades.Count - 1; Shades[i] != this; i--)
            {
                above += Shades[i].darkness;
                most = MathF.Max(most, Shades[i].Full);
            }
            var light = 1 - MathF.Min(above, most);
            var lightBelow = 1 - MathF.Min(above + darkness, most);
            Graphic.Color = Lights.Color = Color.White.WithA(light > 0 ? 1 - lightBelow / light : 0);
        }

        public Tween Fade(float to)
        {
            fading.Kill();
            return fading = Tween.To(() => darkness, now => darkness = now, to, FadeTime).Ease(Ease.Linear).On(this);
        }
    }
}
