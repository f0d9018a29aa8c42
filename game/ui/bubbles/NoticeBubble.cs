using System.Runtime.CompilerServices;

namespace Velvet.Ui;

/// <summary>A sign over something in the world that always says the same.</summary>
public sealed class NoticeBubble : Bubble<NoticeBubble>
{
    private const string Path = "Bubbles/NoticeBubble";
    private const float LettersASecond = 3;

    public required Label Text { get; init; }
    public required Jump Motion { get; init; }

    public float ReadTime => Text.Text.Length / LettersASecond;

    [ModuleInitializer]
    internal static void Register()
    {
        Templates.Register(Path, Build);
        BubbleExtension.RegisterBubbleResoucePath<NoticeBubble>(Path);
    }

    public void Speak(float delayTime, bool autoStop, bool usePadding)
    {
        IsActive = true;
        (_delayTime, _usePadding, _showTime) = (delayTime, usePadding, autoStop ? ReadTime : Never);
        if (delayTime <= 0) ShowAnim();
        Step(0);
    }

    protected override void ShowAnim() => Motion.Come();
    protected override void HideAnim() => Motion.Leave(base.HideAnim);

    private static SceneObject Build()
    {
        var text = (TextLook.WhiteNumber with { Size = 46 }).NewLabel("!");
        var motion = new Jump();
        var content = new SceneObject("Content", new RectTransform())
        {
            motion,
            new SceneObject("BackgroundImage", new RectTransform { Pivot = Vector2.Zero, AnchoredPosition = new(-32, 14), SizeDelta = new(64, 64) })
            {
                new Image { Sprite = Resources.Picture(Tint.Red.Of("kit/badge")), TakesTouches = false },
                new SceneObject("Text", new RectTransform().Fill()) { text },
            },
        };
        return new("NoticeBubble", new RectTransform { Anchor = Vector2.Zero })
        {
            new NoticeBubble { content = content, Text = text, Motion = motion },
            content,
        };
    }
}
