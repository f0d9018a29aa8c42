using System.Runtime.CompilerServices;

namespace Velvet.Ui;

/// <summary>A sign over something in the world that always says the same.</summary>
public sealed class NoticeBubble : Bubble<NoticeBubble>
{
    private const string Path = "Bubbles/NoticeBubble";
    private const float LettersASecond = 3;

    public required Label Text { get; init; }

    [Names<SceneObject>("CurveTemplate/")] public string ShowCurve { get; set; } = "Dialog_in";
    [Names<SceneObject>("CurveTemplate/")] public string HideCurve { get; set; } = "Dialog_out";

    /// <summary>Lets it come and go.</summary>
    public required UIElementEffectCurveTemplateAction inOutCurve { get; init; }

    /// <summary>Called when the sign is touched.</summary>
    [Fresh] public Action? Touched { get; set; }

    public float ReadTime => Text.Text.Length / LettersASecond;

    [ModuleInitializer]
    internal static void Register()
    {
        Templates.Register(Path, Build);
        BubbleExtension.RegisterBubbleResoucePath<NoticeBubble>(Path);
    }

    /// <param name="delayTime">Seconds until it comes.</param>
    /// <param name="content">Not shown: a sign always says the same.</param>
    /// <param name="autoStop">It goes when it has been read.</param>
    /// <param name="usePadding">It stays away from the edges of the screen.</param>
    public void Speak(float delayTime, string content, bool autoStop, bool usePadding)
    {
        IsActive = true;
        (_delayTime, _usePadding, _showTime) = (delayTime, usePadding, autoStop ? ReadTime : Never);
        if (delayTime <= 0) ShowAnim();
        Step(0);
    }

    protected override void ShowAnim() => inOutCurve.Play(ShowCurve, content, static () => { });
    protected override void HideAnim() => inOutCurve.Play(HideCurve, content, base.HideAnim);

    private void OnClick() => Touched?.Invoke();

    private static SceneObject Build()
    {
        // A finger is larger than the sign.
        const float Beyond = -28;
        var button = new Button();
        var text = (TextLook.WhiteNumber with { Size = 46 }).NewLabel("!");
        var motion = new UIElementEffectCurveTemplateAction();
        var content = new SceneObject("Content", new RectTransform())
        {
            new SceneObject("BackgroundImage", new RectTransform { Pivot = Vector2.Zero, AnchoredPosition = new(-32, 14), SizeDelta = new(64, 64) })
            {
                new Image { Sprite = Resources.Picture(Tint.Red.Of("kit/badge")) },
                button,
                new TouchFeel(),
                new SceneObject("Touch", new RectTransform().Fill(Beyond, Beyond, Beyond, Beyond)) { new Hitbox() },
                new SceneObject("Text", new RectTransform().Fill()) { text },
            },
        };
        var bubble = new NoticeBubble { content = content, Text = text, inOutCurve = motion };
        button.Clicked.Add(bubble.OnClick);
        return new("NoticeBubble", new RectTransform { Anchor = Vector2.Zero })
        {
            bubble,
            motion,
            content,
        };
    }
}
