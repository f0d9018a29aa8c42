using MySkel;
using Velvet.Skeletons;

namespace Velvet.People;

/// <summary>
/// The heroine in the interface: as high as her place, her feet near its lower edge.
/// <c>new Heroine("Nerys", place) { Figure = { Clothes = { "dress-lemon", "hair-waves" } } }</c>
/// </summary>
public sealed class Heroine : Part
{
    private readonly MySkeletonGraphic skeleton = new()
    {
        skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Characters/Heroine"),
        startingAnimation = "idle",
        startingLoop = true,
        TakesTouches = false,
    };

    /// <summary>Called at the end of all that she does.</summary>
    private Action? played;

    public Heroine(string name, RectTransform place) : base(name, place)
    {
        Change = new() { Figure = skeleton, Behind = new() { IsBehind = true, TakesTouches = false }, Before = new() { TakesTouches = false } };
        Light = new() { Figure = skeleton, Color = Color.Clear, TakesTouches = false };
        Add(new SceneObject("Behind", new RectTransform().Fill()) { Change.Behind });
        Add(new SceneObject("Light", new RectTransform()) { Light });
        Add(new SceneObject("Figure", new RectTransform { Anchor = new(0.5f, 0) }) { skeleton, Figure });
        Add(new SceneObject("Before", new RectTransform().Fill()) { Change.Before });
        Add(Change);
    }

    public DressedFigure Figure { get; } = new();

    public ClothesChange Change { get; }

    /// <summary>What she does from the beginning, again and again.</summary>
    [Names<Animation>] public string Does { init => skeleton.startingAnimation = value; }

    /// <summary>What she does whenever she has nothing else to do.</summary>
    [Names<Animation>] public string Rests { get; init; } = "idle";

    /// <summary>Somebody waits for the end of what she does.</summary>
    public bool IsBusy => played is not null;

    /// <summary>The light on one side of her; clear when there is none.</summary>
    public RimLight Light { get; }

    /// <summary>Plays a movement once and rests again.</summary>
    public void Play([Names<Animation>] string animation)
    {
        if (skeleton.AnimationState is not { } state) return;
        state.SetAnimation(0, animation, false);
        state.AddAnimation(0, Rests, true, 0);
    }

    /// <summary>Does something again and again.</summary>
    public void KeepOn([Names<Animation>] string animation) => skeleton.AnimationState?.SetAnimation(0, animation, true);

    /// <summary>Waves once what she does now has come to its end, and rests again.</summary>
    public void WaveSoon()
    {
        if (skeleton.AnimationState is not { } state) return;
        state.AddAnimation(0, "wave", false, 0);
        state.AddAnimation(0, Rests, true, 0);
    }

    /// <summary>Does several things one after another and rests again. An animation that her skeleton lacks is left out.</summary>
    /// <param name="animations">Their names.</param>
    /// <param name="done">Called at the end.</param>
    /// <param name="begun">Told the number of each as it begins.</param>
    public void PlayAll(IReadOnlyList<string> animations, Action? done, Action<int>? begun = null)
    {
        played = done;
        TrackEntry? last = null;
        if (skeleton.AnimationState is { } state)
        {
            foreach (var (number, name) in animations.Index())
            {
                if (skeleton.SkeletonData?.FindAnimation(name) is not { } animation)
                {
                    Log.Warning($"{Item.Name} does not know how to do \"{name}\"");
                    continue;
                }
                var isFirst = last is null;
                last = isFirst ? state.SetAnimation(0, animation, false) : state.AddAnimation(0, animation, false, 0);
                if (isFirst) begun?.Invoke(number);
                else last.Start += _ => begun?.Invoke(number);
            }
            if (last is not null) state.AddAnimation(0, Rests, true, 0);
        }
        if (last is null) TellPlayed();
        else last.Complete += _ => TellPlayed();
    }

    /// <summary>Leaves out the rest of what <see cref="PlayAll"/> has begun.</summary>
    public void Finish()
    {
        if (played is not null) skeleton.AnimationState?.SetAnimation(0, Rests, true);
        TellPlayed();
    }

    private void TellPlayed()
    {
        var told = played;
        played = null;
        told?.Invoke();
    }
}
