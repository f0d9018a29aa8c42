using MySkel;
using Velvet.Skeletons;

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

    private readonly Dictionary<Material, Material> lit = [];
    private Action? swap;
    private Vector3 full;

    /// <summary>Who is dressed. A swap may put another figure in her place, and says so here.</summary>
    public required ISkeletonComponent Figure { get; set; }
    public required StarRibbon Behind { get; init; }
    public required StarRibbon Before { get; init; }

    private bool IsUnderWay => Behind.Age < StarRibbon.End;
    private Transform Body => ((Component)Figure).Transform;

    private AnimationState? State => Figure switch
    {
        MySkeletonGraphic drawn => drawn.AnimationState,
        MySkeletonAnimation standing => standing.AnimationState,
        _ => null,
    };

    /// <summary>The change of a figure that stands in the world and is so high. The object belongs where her feet are.</summary>
    public static SceneObject NewInWorld(MySkeletonAnimation figure, float height)
    {
        var change = new ClothesChange { Figure = figure, Behind = new() { IsBehind = true }, Before = new() };
        var renderer = figure.Owner.GetOrAdd<MeshRenderer>();
        return new("Change of clothes") { change, NewHalf(change.Behind, -1), NewHalf(change.Before, 1) };

        SceneObject NewHalf(StarRibbon ribbon, int step) => new("Ribbon", new RectTransform { Pivot = new(0.5f, 0), SizeDelta = new(height * 0.66f, height) })
        {
            new Canvas { Place = CanvasPlace.InWorld, SortingLayer = renderer.SortingLayer, SortingOrder = renderer.SortingOrder + step },
            ribbon,
        };
    }

    /// <summary>Begins the change; the clothes are swapped at the brightest moment. What is asked for before that takes the first wish's place.</summary>
    public void Begin(Action swapClothes)
    {
        var isGathering = swap is not null;
        swap = swapClothes;
        if (isGathering) return;
        if (!IsUnderWay) full = Body.LocalScale;
        State?.SetAnimation(0, Gather, false);
        Sounds.Play(Sound);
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
        if (State is not { } state) return;
        var joy = state.SetAnimation(0, Joy, false);
        (joy.TrackTime, joy.MixDuration) = (JoyFrom, 0);
        state.AddAnimation(0, Rest, true, 0);
    }

    /// <summary>Makes her whiter, up to a shape of mere light.</summary>
    private void Shine(float brightness)
    {
        switch (Figure)
        {
            case MySkeletonGraphic drawn:
                drawn.Material = brightness > 0 ? Lit(Material.Sprite, brightness) : null;
                break;
            case MySkeletonAnimation standing:
                foreach (var page in standing.skeletonDataAsset?.atlasAssets?[0]?.materials ?? [])
                    if (brightness > 0) standing.CustomMaterialOverride[page] = Lit(page, brightness);
                    else standing.CustomMaterialOverride.Remove(page);
                break;
        }
    }

    private Material Lit(Material plain, float brightness)
    {
        if (!lit.TryGetValue(plain, out var light)) lit[plain] = light = new("figure in light", "brightness") { MainTexture = plain.MainTexture };
        light.Set("_Brightness", brightness * (2 - brightness));
        return light;
    }
}
