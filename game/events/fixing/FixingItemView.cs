using System;
using System.Collections;
using JxCore;
using VelvetEngine;

namespace Velvet.Activities;

/// <summary>Something broken, and what becomes of it. The wrong choice has the shape of the right one, that is the joke.</summary>
public sealed class FixingItemView : Component
{
    private const float SquashTime = 0.12f, SpringTime = 0.45f;
    private const float DropHeight = 160, DropTime = 0.4f, WobbleTime = 0.14f;

    /// <summary>Seconds in which the joke can be enjoyed.</summary>
    private const float JokeTime = 1.5f;

    private static readonly Vector3 Squashed = new(1.04f, 0.92f, 1);
    private static readonly float[] Wobbles = [5, -4, 2, 0];

    /// <summary>Particles are measured in units of the world, the canvas in hundredths of them.</summary>
    private static readonly Vector3 WorldSize = new(100, 100, 100);

    private Transform? room;
    private int place;

    /// <summary>The two pictures that are offered.</summary>
    public required Sprite correctSelection { get; init; }
    public required Sprite wrongSelection { get; init; }
    public required Visual visual { get; init; }

    /// <summary>The light around it while it is looked at.</summary>
    public required Image Glow { get; init; }

    public RectTransform Place => (RectTransform)Transform;

    /// <summary>Takes it out of the room to where it stands before the veil.</summary>
    public void SetHighlight(Transform stage)
    {
        (room, place) = (Transform.Parent, Transform.SiblingIndex);
        Transform.SetParent(stage);
        Glow.Owner.Active = true;
    }

    public void UpdateState(bool correct, Action Complete)
    {
        Glow.Owner.Active = false;
        Transform.SetParent(room);
        Transform.SiblingIndex = place;
        StartRoutine(correct ? Repair(Complete) : Spoil(Complete));
    }

    private IEnumerator Repair(Action complete)
    {
        yield return Tween.Scale(Transform, Squashed, SquashTime);
        Change(visual.correctSprite);
        var sparkle = ParticleEffect.Build("sparkle", size: 2);
        sparkle.Transform.LocalScale = WorldSize;
        sparkle.Add(new ParticleDestroyer());
        Owner.Add(sparkle);
        yield return Tween.Scale(Transform, 1, SpringTime).Ease(Ease.OutBack);
        complete();
    }

    private IEnumerator Spoil(Action complete)
    {
        Change(visual.wrongSprite);
        var look = (RectTransform)visual.wrongSprite.Transform;
        look.AnchoredPosition = new(0, DropHeight);
        yield return Tween.MoveAnchoredY(look, 0, DropTime).Ease(Ease.OutBounce);
        foreach (var angle in Wobbles) yield return Tween.RotateLocal(look, angle, WobbleTime).Ease(Ease.InOutSine);
        yield return Wait.Seconds(JokeTime);
        complete();
    }

    private void Change(SceneObject look)
    {
        visual.defaultSprite.Active = false;
        look.Active = true;
    }
}

/// <summary>How a thing looks: broken, and after each choice.</summary>
[Copied]
public sealed record Visual(SceneObject defaultSprite, SceneObject correctSprite, SceneObject wrongSprite);
