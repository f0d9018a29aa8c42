using Dressup;

namespace Story;

/// <summary>How a painting comes to life while it is told.</summary>
public enum ConfigState
{
    none,

    /// <summary>Somebody in it grows to their size.</summary>
    scale,

    /// <summary>Somebody comes in.</summary>
    move,

    /// <summary>It is seen from close by at first.</summary>
    zoom,
    shake,

    fast_scene,
}

/// <summary>What moves in a painting, and what is seen and heard with it.</summary>
public sealed partial class CutSceneController
{
    private const float GrowTime = 1, ComeTime = 1.3f;
    private const float CloseSize = 16.3f, CloseTime = 2, LeaveTime = 1.2f, CloseEffectDelay = 0.3f;
    private const float MusicFade = 1.5f, AnswerDelay = 1;

    private static readonly Dictionary<AudioClipId, AudioClipId> Answers = new()
    {
        [AudioClipId.BGSad] = AudioClipId.Giothoi,
        [AudioClipId.Samset] = AudioClipId.Huhhh,
        [AudioClipId.Hmmm] = AudioClipId.Ting,
        [AudioClipId.Cuadong] = AudioClipId.Cry,
    };

    /// <summary>Touches wait until the picture is seen whole.</summary>
    private float heldUntil;
    private ConfigC1? staged;
    private SceneObject? effectCF;

    /// <summary>The paintings that come to life.</summary>
    public List<ConfigC1> listCf1 { get; } = [];

    /// <summary>Seconds from the picture to its first words.</summary>
    private float CaptionDelay => staged?.state switch { ConfigState.zoom => 1.2f, ConfigState.none or ConfigState.fast_scene => 0.5f, _ => 0.35f };

    /// <summary>Plays what is heard with the painting. Some sounds have an answer a moment later.</summary>
    public void PlaySoundEffect()
    {
        if (staged?.audioType is not { } sound) return;
        var isMusic = sound is AudioClipId.BGSad;
        if (isMusic) AudioManager.Instance?.BeginMusic(sound, MusicFade, MusicFade);
        else AudioManager.Play_SFX(sound);
        if (Answers.TryGetValue(sound, out var answer))
            ExecuteUtility.ExecuteAfterSeconds(this, isMusic ? MusicFade + AnswerDelay : AnswerDelay, () => AudioManager.Play_SFX(answer));
    }

    /// <summary>Puts everything that will move where it begins, before it becomes light.</summary>
    private void PrepareStaging()
    {
        if (staged is not { } painting) return;
        var camera = Stage.Camera;
        switch (painting.state)
        {
            case ConfigState.scale or ConfigState.move:
                var character = CharacterOf(painting);
                Tween.KillOf(character);
                (character.AnchoredPosition, character.LocalScale) = (painting.vect0.XY * StoryCamera.Unit, painting.vect1);
                break;
            case ConfigState.zoom:
                (camera.OrthographicSize, camera.LocalPosition) = (CloseSize, painting.vect1.XY);
                break;
            case ConfigState.shake:
                camera.OrthographicSize = StoryCamera.ShakenSize;
                break;
        }
    }

    private void ConfigChapter1()
    {
        if (staged is not { } painting) return;
        PlaySoundEffect();
        if (painting.state is not (ConfigState.scale or ConfigState.zoom)) ShowEffect();
        switch (painting.state)
        {
            case ConfigState.scale:
                Tween.Scale(CharacterOf(painting), painting.vect2, GrowTime).Then(ShowEffect);
                break;
            case ConfigState.move:
                Tween.MoveAnchored(CharacterOf(painting), painting.vect2.XY * StoryCamera.Unit, ComeTime);
                break;
            case ConfigState.zoom:
                ComeFromNear(painting);
                ExecuteUtility.ExecuteAfterSeconds(this, CloseEffectDelay, ShowEffect);
                break;
            case ConfigState.shake:
                Stage.Camera.Shake();
                break;
        }
    }

    private RectTransform CharacterOf(ConfigC1 painting) => Stage.Picture.LayerOf(Resources.Picture(painting.character));

    private void ComeFromNear(ConfigC1 painting)
    {
        var camera = Stage.Camera;
        camera.Move(painting.vect0.XY, LeaveTime).Ease(Ease.OutBack).Delay(CloseTime);
        camera.Zoom(StoryCamera.WholeSize, LeaveTime).Delay(CloseTime);
        heldUntil = Clock.Now + CloseTime + LeaveTime;
    }

    private void ShowEffect()
    {
        if (staged?.effect is not { } effect) return;
        effectCF = effect;
        if (effect.Transform.Parent is null) Stage.Picture.Add(effect);
        effect.Transform.MoveLast();
        effect.Active = true;
    }

    /// <summary>How one painting comes to life. Places are told in units of <see cref="StoryCamera"/>, from the middle of the picture.</summary>
    public sealed class ConfigC1
    {
        /// <summary>The painting.</summary>
        [Names<Sprite>] public required string id;
        public ConfigState state;

        /// <summary>Who grows or comes in: a layer of the painting, or a picture of their own.</summary>
        [Names<Sprite>] public string character = "";

        /// <summary>Where the character begins, or the camera ends.</summary>
        public Vector3 vect0;

        /// <summary>How large the character is at first, or where the camera begins.</summary>
        public Vector3 vect1 = Vector3.One;

        /// <summary>The size that the character grows to, or where they go.</summary>
        public Vector3 vect2;

        /// <summary>Seen as long as the painting is.</summary>
        public SceneObject? effect;
        public AudioClipId? audioType;
    }
}
