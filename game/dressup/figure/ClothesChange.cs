using System;
using Velvet.Skeletons;
using VelvetEngine;

namespace Dressup;

/// <summary>
/// Changes what a figure wears. She gathers herself while a ribbon of stars winds up around her, turns in a burst of light that hides
/// the swap, and rejoices in the new clothes. Every wardrobe, shop and story changes clothes this way.
/// </summary>
[Plays("Characters/Heroine", Gather, Joy, Rest)]
public sealed class ClothesChange : Component
{
    private const string Gather = "gather", Joy = "happy", Rest = "wink_eyeshadow";

    /// <summary>Joy begins in the air: she lands out of the light.</summary>
    private const float JoyFrom = 0.3f;

    /// <summary>Half of the time in which she turns, seen from the side in its middle.</summary>
    private const float Turn = 0.17f;

    /// <summary>Her width when she is seen from the side.</summary>
    private const float Side = 0.08f;

    [Names<SoundClip>] private const string Sound = "dress_change";

    public required MySkeletonGraphic Figure { get; init; }
    public required StarRibbon Behind { get; init; }
    public required StarRibbon Before { get; init; }

    private readonly Material light = new("figure in light", "brightness");
    private Action? swap;
    private Vector3 full;

    /// <summary>Whether the old clothes are still on: another choice then takes the place of the first.</summary>
    public bool IsBeforeSwap => swap is not null;

    /// <summary>Begins the change; the clothes themselves are swapped at the brightest moment.</summary>
    public void Begin(Action swapClothes)
    {
        var isUnderWay = IsBeforeSwap;
        swap = swapClothes;
        if (isUnderWay) return;
        if (Behind.Age >= StarRibbon.End) full = Figure.Transform.LocalScale;
        Figure.AnimationState?.SetAnimation(0, Gather, false);
        Sounds.Play(Sound);
        Show(0);
    }

    protected override void OnFrame()
    {
        if (Behind.Age < StarRibbon.End) Show(Behind.Age + Clock.Delta);
    }

    protected override void OnDisabled()
    {
        if (Behind.Age >= StarRibbon.End) return;
        Swap();
        Show(StarRibbon.End);
    }

    private void Show(float age)
    {
        Behind.Age = Before.Age = age;
        if (age >= StarRibbon.Burst) Swap();
        var fromSide = Numbers.Clamp01(MathF.Abs(age - StarRibbon.Burst) / Turn);
        Figure.Transform.LocalScale = new(full.X * (Side + (1 - Side) * fromSide * (2 - fromSide)), full.Y, full.Z);
        Shine(Numbers.Clamp01(1 - MathF.Abs(age - StarRibbon.Burst) / (age < StarRibbon.Burst ? 0.22f : 0.4f)));
    }

    private void Shine(float brightness)
    {
        light.Set("_Brightness", brightness * (2 - brightness));
        Figure.Material = brightness > 0 ? light : null;
    }

    private void Swap()
    {
        if (swap is not { } change) return;
        swap = null;
        change();
        if (Figure.AnimationState is not { } state) return;
        var joy = state.SetAnimation(0, Joy, false);
        (joy.TrackTime, joy.MixDuration) = (JoyFrom, 0);
        state.AddAnimation(0, Rest, true, 0);
    }
}
