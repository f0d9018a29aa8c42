using JxCore;
using Velvet.Actions;

namespace Velvet.Ui;

/// <summary>The music and the sounds of the home map and its levels: one method a moment of the game. The start makes it, and it stays.</summary>
public sealed partial class SoundManager_N : Component
{
    /// <summary>Seconds before the same clip may start again.</summary>
    private const float MinInterval = 0.1f;

    /// <summary>Longer clips are music, which is read while it plays.</summary>
    private const float LongestEffect = 10;

    private readonly Dictionary<SoundClip, float> startTimes = [];

    /// <summary>For everything but music.</summary>
    private readonly AudioSource sound = new();

    static SoundManager_N() => World.OnReset(static () => Instance = null);

    public static SoundManager_N? Instance { get; private set; }

    /// <summary>Makes the one manager.</summary>
    public static void InitInstance()
    {
        if (Instance == null) _ = new SceneObject("SoundManager") { new SoundManager_N() };
    }

    /// <summary>Gets all effects ready for a level, where each has to come at once.</summary>
    public void OnSceneSwitched(SceneType type)
    {
        if (type != SceneType.LevelScene) return;
        foreach (var clip in Resources.LoadAll<SoundClip>(""))
            if (clip.HasNameOfFile && clip.Length < LongestEffect) clip.LoadAhead();
    }

    public void PlaySound([Names<SoundClip>] string name, float delay = 0, float volumeScale = 1) => PlaySound(SoundClip.Find(name), delay, volumeScale);

    /// <summary>Plays a clip unless it has only just started, or the player wants no sounds.</summary>
    public void PlaySound(SoundClip? clip, float delay, float volumeScale)
    {
        if (clip is null || UserModel.Current is not { SoundEnabled: true }) return;
        if (delay > 0) Owner.RunActions(new JxDelayTime(delay), new JxCallFunc(() => PlaySound(clip, 0, volumeScale)));
        else if (SetStartTime(clip)) sound.PlayOnce(clip, volumeScale);
    }

    protected override void OnCreate()
    {
        Instance = this;
        Scenes.Keep(Owner);
        Owner.Add(sound);
        ModelBinder.BindProp(nameof(ModelPropKey.UserMusic), OnMusicChanged);
    }

    protected override void OnDestroyed() => ModelBinder.UnbindProp(nameof(ModelPropKey.UserMusic), OnMusicChanged);

    /// <summary>Notes when a clip starts; false when it has to wait.</summary>
    private bool SetStartTime(SoundClip clip)
    {
        if (Clock.Now - startTimes.GetValueOrDefault(clip) <= MinInterval) return false;
        startTimes[clip] = Clock.Now;
        return true;
    }
}
