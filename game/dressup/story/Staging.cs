using Dressup;

namespace Story;

/// <summary>How a painting comes to life while it is told.</summary>
public enum ConfigState
{
    none,

    /// <summary>The people in it grow to their size.</summary>
    scale,

    /// <summary>They come in from the left.</summary>
    move,

    /// <summary>It is seen from close by at first.</summary>
    zoom,
    shake,

    fast_scene,
}

/// <summary>What moves in a painting, and what is heard with it.</summary>
/// <param name="State">How it moves; none for a painting that comes out of the dark and only comes nearer.</param>
/// <param name="Sound">None for silence; some sounds have an answer a moment later.</param>
public sealed record Staging(ConfigState? State, AudioClipId? Sound = null)
{
    private const float GrowTime = 1, ComeTime = 1.3f, Far = -760, Small = 0.8f;
    private const float CloseTime = 2, LeaveTime = 1.2f, Close = 35 / 16.3f;
    private const float ShakeTime = 0.6f, ShakeWay = 16;

    /// <summary>So large that its edges stay out of sight when it shakes.</summary>
    private const float Beyond = 1.04f;
    private const float AnswerDelay = 1;

    private static readonly Staging Still = new((ConfigState?)null);

    private static readonly Dictionary<string, Staging> Paintings = new()
    {
        ["cutscenes/c1-three-summers"] = new(ConfigState.move),
        ["cutscenes/c1-dark-stairs"] = new(ConfigState.none, AudioClipId.Cuadong),
    };

    private static readonly Dictionary<AudioClipId, AudioClipId> Answers = new()
    {
        [AudioClipId.Samset] = AudioClipId.Huhhh,
        [AudioClipId.Hmmm] = AudioClipId.Ting,
        [AudioClipId.Cuadong] = AudioClipId.Cry,
    };

    /// <summary>Seconds from the picture to its first words.</summary>
    public float CaptionDelay => State switch { ConfigState.zoom => 1.2f, ConfigState.none or ConfigState.fast_scene => 0.5f, _ => 0.35f };

    /// <summary>It comes and goes without the dark between two pictures.</summary>
    public bool IsCut => State is ConfigState.none or ConfigState.move or ConfigState.zoom or ConfigState.fast_scene;

    public static Staging Of(string painting) => Paintings.GetValueOrDefault(painting, Still);

    /// <summary>Begins, and tells for how many seconds nobody may go on.</summary>
    public float Begin(StoryPicture picture)
    {
        if (Sound is { } sound) Play(picture, sound);
        switch (State)
        {
            case ConfigState.scale when picture.People is { } people:
                Tween.KillOf(people);
                people.LocalScale = new(Small, Small, 1);
                Tween.Scale(people, 1, GrowTime).Ease(Ease.OutQuad);
                return 0;
            case ConfigState.move when picture.People is { } people:
                people.AnchoredPosition = new(Far, 0);
                Tween.MoveAnchoredX(people, 0, ComeTime).Ease(Ease.OutQuad);
                return 0;
            case ConfigState.zoom:
                picture.Rect.LocalScale = new(Close, Close, 1);
                Tween.Scale(picture.Rect, 1, LeaveTime).Ease(Ease.OutSine).Delay(CloseTime);
                return CloseTime + LeaveTime;
            case ConfigState.shake:
                picture.Rect.LocalScale = new(Beyond, Beyond, 1);
                Tween.Shake(picture.Rect, ShakeTime, ShakeWay);
                return ShakeTime;
            default:
                return 0;
        }
    }

    private static void Play(StoryPicture picture, AudioClipId sound)
    {
        AudioManager.Play_SFX(sound);
        if (Answers.TryGetValue(sound, out var answer))
            Tween.Sequence().Insert(AnswerDelay, Tween.Sequence().Call(() => AudioManager.Play_SFX(answer))).On(picture.Item);
    }
}
