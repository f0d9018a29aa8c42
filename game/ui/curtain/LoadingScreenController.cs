using System.Collections;
using Velvet.People;
using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>Draws a curtain over the old scene, tells something useful, and opens it on the new one.</summary>
public sealed partial class LoadingScreenController : Component, ICurtain
{
    /// <summary>Long enough for the curtain, and for the first words.</summary>
    private const float LeastTime = 1.5f;
    private const float FadeInTime = 0.25f;
    private const float FadeOutTime = 0.35f;

    /// <summary>The tip comes as soon as the curtain is behind it, can be read until the scene has loaded, and is gone when the curtain opens.</summary>
    private const float TipDelay = 0.35f;
    private const float ReadingTime = RewindParticleSystem.maxTime - FadeInTime - 0.4f;

    /// <summary>A curtain that is drawn less than this shows the scene.</summary>
    private const float HalfOpen = 0.5f;

    /// <summary>How far the picture of a tip comes from the left.</summary>
    private const float TipWay = 50;

    private StoryPerson? person;

    static LoadingScreenController() => World.OnReset(static () => HidesScene = IsInSight = false);

    internal static event Action? Closing;

    /// <summary>The curtain is before the scene: what greets the player there has to wait.</summary>
    public static bool HidesScene { get; private set; }

    /// <summary>Some of the curtain is still seen at the sides: what comes by itself would lie on it.</summary>
    public static bool IsInSight { get; private set; }

    public required RewindParticleSystem loadingObj { get; init; }

    /// <summary>Keeps touches from the old scene as soon as the curtain begins to move.</summary>
    public required SceneObject Cover { get; init; }
    public required Label textLoading { get; init; }

    /// <summary>Where somebody of the story gives the tip.</summary>
    public required RectTransform Speaker { get; init; }

    /// <summary>Speaker and words.</summary>
    public required FadeGroup Tip { get; init; }

    /// <summary>How often it was shown.</summary>
    public int showCount { get; private set; }

    /// <summary>Shows the screen for as long as a scene takes to load.</summary>
    public IEnumerator StartAnimating(string sceneName, Action? preLoadAction, Action? postLoadAction, Action? loadedAction)
    {
        Closing?.Invoke();
        Owner.Active = HidesScene = IsInSight = Cover.Active = true;
        AudioManager.Play_SFX(AudioClipId.LoadingPaper);
        ShowNextTip();
        loadingObj.Forward();
        yield return Wait.Seconds(LeastTime);

        Guarded.Call(preLoadAction);
        Scenes.AreHidden = true;
        Resources.CollectLatest();
        yield return null;
        yield return Scenes.Load(sceneName);
        // The way into a level goes on by itself, behind the same curtain.
        yield return Wait.Until(static () => Scenes.Active.Name != LoadSceneUtility.LoadingScene);
        Guarded.Call(loadedAction);
        yield return Wait.Seconds(ReadingTime - FadeOutTime);
        // What closed with the old scene has left the world by now.
        yield return Resources.FreeUnusedStepwise();

        yield return Tween.Fade(Tip, 0, FadeOutTime);
        yield return OpenCurtain();
        World.Destroy(person!.Item);
        person = null;
        Guarded.Call(postLoadAction);
    }

    /// <summary>
    /// Takes the place of a closed curtain that the old scene shows, and opens it on the new one. It frees no memory: the start leaves too little behind.
    /// </summary>
    public IEnumerator Reveal(string sceneName, Action? revealed)
    {
        Tip.Alpha = 0;
        Owner.Active = HidesScene = IsInSight = Cover.Active = true;
        loadingObj.Curtain.Closed = 1;
        yield return Scenes.Load(sceneName);
        yield return OpenCurtain(revealed);
    }

    /// <summary>The greeting begins as soon as the scene can be seen. The last petals leave by themselves: nobody has to wait for them.</summary>
    private IEnumerator OpenCurtain(Action? greet = null)
    {
        Scenes.AreHidden = false;
        loadingObj.Rewind(() => Owner.Active = false);
        yield return Wait.Until(() => loadingObj.Curtain.Closed < HalfOpen);
        Guarded.Call(greet);
        HidesScene = Cover.Active = false;
        HastyTouches.Surprise();
        yield return Wait.Until(() => loadingObj.Curtain.Closed == 0);
        IsInSight = false;
        if (Scenes.Active.Name == LoadSceneUtility.Match3SceneName) EventManager.ExecuteEvent(LoadSceneUtility.LEVEL_SCENE_WALLPAPER_HIDED);
    }

    private void ShowNextTip()
    {
        var tip = LoadingTip.All[UserModel.Current?.loadingTipsStatus.Change(LoadingTip.All.Length) ?? showCount % LoadingTip.All.Length];
        showCount++;
        textLoading.Show(tip.Key);
        Scenes.ComeToLife(() => Speaker.Owner.Add(person = new(tip.Person, new RectTransform().Fill(-TipWay, 0, TipWay, 0)) { Mood = "happy" }));
        Tip.Alpha = 0;
        Tween.Fade(Tip, 1, FadeInTime).Delay(TipDelay);
        Tween.MoveAnchored(person!.Rect, Vector2.Zero, FadeInTime).Delay(TipDelay);
    }
}
