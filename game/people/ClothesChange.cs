using Velvet.Skeletons;

namespace Velvet.People;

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

    private readonly Material light = new("figure in light", "brightness");
    private Action? swap;
    private Vector3 full;

    /// <summary>Who is dressed.</summary>
    public required MySkeletonGraphic Figure { get; init; }
    public required StarRibbon Behind { get; init; }
    public required StarRibbon Before { get; init; }

    private bool IsUnderWay => Behind.Age < StarRibbon.End;
    private Transform Body => Figure.Transform;

    /// <summary>
    /// Begins the change; the clothes are swapped at the brightest moment. When it is called again before that, only the latest clothes count.
    /// </summary>
    public void Begin(Action swapClothes)
    {
        var isGathering = swap is not null;
        swap = swapClothes;
        if (isGathering) return;
        Sounds.Play(Sound);
        if (IsUnderWay)
        {
            // She is already rejoicing, and goes on with it: only the burst of light comes again.
            Show(StarRibbon.FlashFrom);
            return;
        }
        full = Body.LocalScale;
        Figure.AnimationState?.SetAnimation(0, Gather, false);
        Show(0);
    }

    protected override void OnFrame()
    {
        if (IsUnderWay) Show(Behind.Age + Clock.Delta);
    }

    protected override void OnDisabled()
    {
        if (IsUnderWay) Show(StarRibbon.End);
    }

    private void Show(float age)
    {
        Behind.Age = Before.Age = age;
        if (age >= StarRibbon.Burst) Swap();
        var fromSide = Numbers.Clamp01(MathF.Abs(age - StarRibbon.Burst) / Turn);
        Body.LocalScale = new(full.X * (Side + (1 - Side) * fromSide * (2 - fromSide)), full.Y, full.Z);
        Shine(Numbers.Clamp01(1 - MathF.Abs(age - StarRibbon.Burst) / (age < StarRibbon.Burst ? 0.22f : 0.4f)));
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

    /// <summary>Makes her whiter, up to a shape of mere light.</summary>
    private void Shine(float brightness)
    {
        Figure.Material = brightness > 0 ? light : null;
        light.Set("_Brightness", brightness * (2 - brightness));
    }
}
