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

    private static readonly Vector3 WorldSize = new(100, 100, 100);

    private AnimateItemData[] items = [];
    private int currentIdx;
    private SceneObject? animator;

    public required SceneObject Holder { get; init; }
    public required Label Text { get; init; }

    protected override float Interval => 0.015f;

    public void Initialize(AnimateData data)
    {
        (items, currentIdx) = (data.items, 0);
        Stage.Show(data.backgroundName);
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
        if (animator is not null) World.Destroy(animator);
        if (Things.TryGetValue(item.item, out var thing)) Holder.Add(animator = thing.Build());
        Write(Text, Line(item.contentId), [.. item.buttonContentId.Select(Line)]);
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
