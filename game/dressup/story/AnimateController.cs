using Dressup;

namespace Story;

/// <summary>A thing comes to life before a place, and says something once it is still.</summary>
public sealed class AnimateController : StoryPlayer
{
    private static readonly Dictionary<string, Func<AnimatorItemHandler>> Things = new()
    {
        ["letter-parade"] = static () => new LetterParade(),
        ["sign-painter"] = static () => new SignPainter(),
    };

    private const float TextDelay = 0.7f, StepBackTime = 0.45f;

    private AnimateData data = new();
    private int currentIdx;
    private AnimatorItemHandler? animator;

    public required SceneObject Holder { get; init; }
    public required Panel Card { get; init; }

    /// <summary>What the view moves over: the place, and the thing before it.</summary>
    private RectTransform[] Layers => [Stage.Picture.Rect, animator!.Rect];

    protected override float Interval => 0.015f;
    protected override bool CanHurry => false;

    public void Initialize(AnimateData step)
    {
        (data, currentIdx) = (step, 0);
        UpdateAnimate();
    }

    protected override void Advance()
    {
        if (++currentIdx < data.items.Length) Stage.Darken(UpdateAnimate);
        else End();
    }

    private void UpdateAnimate()
    {
        var item = data.items[currentIdx];
        Stage.ShowGround(data.backgroundName);
        Card.Item.Active = false;
        if (animator is not null) World.Destroy(animator.Item);
        Holder.Add(animator = Things[item.item]());
        foreach (var layer in Layers) (layer.LocalScale, layer.AnchoredPosition) = (new(animator.View.Zoom, animator.View.Zoom, 1), new(0, -animator.View.Below));
        animator.StartAnimate(() => Speak(item));
    }

    private void Speak(AnimateItemData item)
    {
        foreach (var layer in Layers)
        {
            Tween.Scale(layer, 1, StepBackTime).Ease(Ease.InOutSine);
            Tween.MoveAnchored(layer, Vector2.Zero, StepBackTime).Ease(Ease.InOutSine);
        }
        Card.Item.Active = true;
        Write([Line(item.contentId)], [.. item.buttonContentId.Select(Line)], TextDelay);
    }
}
