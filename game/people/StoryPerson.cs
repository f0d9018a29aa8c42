using Velvet.Skeletons;

namespace Velvet.People;

/// <summary>
/// Somebody in a story, seen down to the waist, who breathes, blinks and shows a mood.
/// <c>new StoryPerson("Tilda", place) { Mood = "happy" }</c>; "Heroine" wears what she is given.
/// </summary>
[Plays("Characters/Tilda", "mood-neutral", "mood-happy", "mood-surprised", "mood-sad", "talk", "hop", "sink")]
[Plays("Characters/Heroine", "mood-neutral", "mood-happy", "mood-surprised", "mood-sad", "talk", "hop", "sink")]
public sealed class StoryPerson : Part
{
    /// <summary>The colour of whoever only listens.</summary>
    private static readonly Color Dimmed = Color.Hex("DFD0E4");

    /// <summary>Where the whole heroine stands so that her upper half fills the place: shares of its height.</summary>
    private const float HeroineFloor = -1.223f, HeroineHeight = 2.322f;

    private const float DimTime = 0.2f;
    private const int Gestures = 1, Speech = 2;

    private static readonly Dictionary<string, string> GestureOf = new() { ["surprised"] = "hop", ["sad"] = "sink" };

    private readonly MySkeletonGraphic skeleton;
    private string mood = "neutral";

    public StoryPerson([Names<SkeletonDataAsset>("Characters/")] string name, RectTransform place) : base(name, place)
    {
        skeleton = new()
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Characters/" + name),
            startingAnimation = AnimationOf(mood),
            startingLoop = true,
            TakesTouches = false,
        };
        var room = new SceneObject("Room", new RectTransform().Fill())
        {
            new SceneObject("Figure", new RectTransform { Anchor = new(0.5f, 0) }) { skeleton, Figure },
        };
        Add(name == "Heroine" ? NewWindow(room) : room);
    }

    public DressedFigure Figure { get; } = new();

    /// <summary>"neutral", "happy", "surprised" or "sad".</summary>
    public string Mood
    {
        get => mood;
        set
        {
            mood = value;
            skeleton.startingAnimation = AnimationOf(value);
            if (skeleton.AnimationState is not { } state) return;
            state.SetAnimation(0, AnimationOf(value), true);
            if (GestureOf.TryGetValue(value, out var gesture)) state.SetAnimation(Gestures, gesture, false);
        }
    }

    /// <summary>Moves her lips, while what she says is being written.</summary>
    public bool IsTalking
    {
        set
        {
            if (value) skeleton.AnimationState?.SetAnimation(Speech, "talk", true);
            else skeleton.AnimationState?.SetEmptyAnimation(Speech, 0.1f);
        }
    }

    /// <summary>Whoever only listens steps back into the shade.</summary>
    public bool IsListening { set => Tween.Tint(skeleton, value ? Dimmed : Color.White, DimTime); }

    /// <summary>Only what is below the place is cut off: hair, hats and arms may reach beyond it.</summary>
    private static SceneObject NewWindow(SceneObject room)
    {
        const float Above = 1.5f;
        var place = (RectTransform)room.Transform;
        (place.AnchorMin, place.AnchorMax) = (new(0, HeroineFloor / Above), new(1, (HeroineFloor + HeroineHeight) / Above));
        return new("Window", new RectTransform { AnchorMin = new(-0.5f, 0), AnchorMax = new(1.5f, Above), SizeDelta = Vector2.Zero })
        {
            new ClipArea(),
            room,
        };
    }

    private static string AnimationOf(string mood) => "mood-" + mood;
}
