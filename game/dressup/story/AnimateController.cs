using System.Collections.Generic;
using System.Linq;
using Dressup;
using Velvet.Ui;
using VelvetEngine;

namespace Story;

/// <summary>A thing comes to life before a place, and says something.</summary>
public sealed class AnimateController : StoryPlayer
{
    private static readonly Dictionary<string, AnimatedThing> Things = new()
    {
        ["letter-parade"] = new("icons/love-letter", "confetti"),
        ["sign-painter"] = new("icons/palette", "sparkle"),
    };

    private const float TextDelay = 0.7f;

    private static readonly Vector3 WorldSize = new(100, 100, 100);

    [Names<Sprite>] private string background = "";
    private AnimateItemData[] items = [];
    private int currentIdx;
    private SceneObject? animator;

    public required SceneObject Holder { get; init; }

    protected override float Interval => 0.015f;
    protected override bool CanHurry => false;

    public void Initialize(AnimateData data)
    {
        (background, items, currentIdx) = (data.backgroundName, data.items, 0);
        UpdateAnimate();
    }

    protected override void Advance()
    {
        if (++currentIdx < items.Length) Stage.Darken(UpdateAnimate);
        else End();
    }

    private void UpdateAnimate()
    {
        var item = items[currentIdx];
        Stage.Show(background);
        if (animator is not null) World.Destroy(animator);
        if (Things.TryGetValue(item.item, out var thing)) Holder.Add(animator = thing.Build());
        Write([Line(item.contentId)], [.. item.buttonContentId.Select(Line)], TextDelay);
    }

    private sealed record AnimatedThing([Names<Sprite>] string Picture, [Names<ParticleEffect>] string Effect)
    {
        public SceneObject Build()
        {
            var effect = ParticleEffect.Build(Effect);
            effect.Transform.LocalScale = WorldSize;
            var icon = new Icon("Thing", Picture, RectTransform.At(0, 240, 560, 560)) { new Jump { InTime = 0.6f } };
            icon.Item.Add(effect);
            return icon;
        }
    }
}
