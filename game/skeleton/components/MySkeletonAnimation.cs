using MySkel;

namespace Velvet.Skeletons;

/// <summary>
/// Plays the animations of a skeleton in the world. It switches itself off while nobody sees it or nothing plays, keeps its last picture,
/// and wakes when an animation starts, when it comes into view and when its skeleton is asked for.
/// </summary>
public class MySkeletonAnimation : MySkeletonRenderer, IPlayingSkeleton, IPooled
{
    /// <summary>Switches itself off; see <see cref="CloseAutoCheck"/>.</summary>
    [RestoredByPools]
    public bool autoCheck = true;

    [Fresh]
    public AnimationState? state;

    [RestoredByPools]
    private string? animationName;

    /// <summary>So many late updates are left until the component looks whether it may sleep.</summary>
    private int lateCheckEnable;

    /// <summary>Whether animations that are set by <see cref="AnimationName"/> loop.</summary>
    [RestoredByPools]
    public bool loop;

    [RestoredByPools]
    public float timeScale = 1;

    /// <summary>Called when the animations have set the bones' local transforms.</summary>
    [Fresh]
    public event Action<MySkeletonAnimation>? UpdateLocal;

    /// <summary>Called when all bones are placed; they are placed once more afterwards.</summary>
    [Fresh]
    public event Action<MySkeletonAnimation>? UpdateWorld;

    [Fresh]
    public event Action<MySkeletonAnimation>? UpdateComplete;

    public AnimationState? AnimationState => state;

    /// <summary>The animation of track 0. Another one than before is played from its beginning; an empty name clears the track.</summary>
    [Names<Animation>]
    public string? AnimationName
    {
        get => valid ? state!.GetCurrent(0)?.Animation.Name : null;
        set
        {
            if (animationName == value) return;
            animationName = value;
            if (!valid) return;
            if (string.IsNullOrEmpty(value)) state!.ClearTrack(0);
            else state!.SetAnimation(0, value, loop);
        }
    }

    /// <summary>Adds a playing skeleton to an object.</summary>
    public static MySkeletonAnimation AddToSceneObject(SceneObject sceneObject, SkeletonDataAsset? skeletonDataAsset) =>
        AddSkelComponent<MySkeletonAnimation>(sceneObject, skeletonDataAsset);

    /// <summary>A new object with a playing skeleton.</summary>
    public static MySkeletonAnimation NewSkeletonAnimationSceneObject(SkeletonDataAsset? skeletonDataAsset) =>
        NewSkelSceneObject<MySkeletonAnimation>(skeletonDataAsset);

    public override void Initialize(bool overwrite)
    {
        if (valid && !overwrite) return;
        base.Initialize(overwrite);
        if (!valid) return;
        state = new(skeletonDataAsset!.GetAnimationStateData()!, CheckEnable);
        if (string.IsNullOrEmpty(animationName)) return;
        state.SetAnimation(0, animationName, loop);
        Update(0);
        base.LateRefresh();
    }

    /// <summary>Moves the animations on and poses the skeleton.</summary>
    public virtual void Update(float deltaTime)
    {
        if (!valid) return;
        state!.Pose(skeleton!, timeScale * deltaTime);
        UpdateLocal?.Invoke(this);
        skeleton!.Place(UpdateWorld, this);
        UpdateComplete?.Invoke(this);
    }

    public override void LateRefresh()
    {
        base.LateRefresh();
        if (!autoCheck || lateCheckEnable < 1 || --lateCheckEnable > 0) return;
        Enabled = IsVisible && state is { HasActiveTrack: true };
        if (Enabled && state!.IsFading) lateCheckEnable = 1;
    }

    public override void ClearState()
    {
        base.ClearState();
        state?.ClearTracks();
    }

    /// <summary>Wakes the component for at least three frames; the argument changes nothing.</summary>
    public void CheckEnable(bool flag)
    {
        if (!autoCheck) return;
        lateCheckEnable = Math.Max(lateCheckEnable, AnimationState.LateCheckEnableFrameCount);
        Enabled = true;
    }

    /// <summary>Keeps the component running for good, seen or not.</summary>
    public void CloseAutoCheck()
    {
        autoCheck = false;
        Enabled = true;
    }

    /// <summary>A skeleton that is used again begins as its template does; it is seen after the next frame.</summary>
    void IPooled.OnSpawned()
    {
        if (!valid) return;
        ForgetMaterials();
        skeleton!.Forget();
        ClearState();
        skeleton!.BeginWith(initialSkinName);
        if (!string.IsNullOrEmpty(animationName)) state!.SetAnimation(0, animationName, loop);
    }

    void IPooled.OnDespawned() { }

    protected override void TryChangeSkeleton() => CheckEnable(false);

    protected override void OnFrame() => Update(Clock.Delta);

    protected override void OnVisible() => CheckEnable(true);

    protected override void OnInvisible()
    {
        if (autoCheck) Enabled = false;
    }
}
