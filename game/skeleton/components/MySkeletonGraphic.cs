using MySkel;

namespace Velvet.Skeletons;

/// <summary>Plays the animations of a skeleton in the UI. While nothing plays it stands still and costs nothing.</summary>
public sealed class MySkeletonGraphic : Graphic, IPlayingSkeleton, IPooled
{
    public SkeletonDataAsset? skeletonDataAsset;

    /// <summary>The skin that the skeleton begins with.</summary>
    [RestoredByPools]
    public string initialSkinName = "default";

    [RestoredByPools]
    [Names<Animation>]
    public string startingAnimation = "";

    [RestoredByPools]
    public bool startingLoop;

    [RestoredByPools]
    public float timeScale = 1;

    /// <summary>Neither moves nor builds its mesh.</summary>
    [RestoredByPools]
    public bool freeze;

    /// <summary>Goes on while the game's time stands still.</summary>
    [RestoredByPools]
    public bool unscaledTime;

    /// <summary>So many late updates are left until the component looks whether it may sleep.</summary>
    private int lateCheckEnable;

    [Fresh]
    public Skeleton? skeleton;

    [Fresh]
    public AnimationState? state;

    private ArraysSimpleMeshGenerator? skelMeshGenerator;
    private Mesh? mesh;
    private Color meshColor;

    /// <summary>The pose is newer than the mesh. That waits until it is seen: a hurried game steps far more often than it is drawn.</summary>
    private bool isMeshDue;

    /// <summary>Called when the animations have set the bones' local transforms.</summary>
    [Fresh]
    public event Action<MySkeletonGraphic>? UpdateLocal;

    /// <summary>Called when all bones are placed; they are placed once more afterwards.</summary>
    [Fresh]
    public event Action<MySkeletonGraphic>? UpdateWorld;

    [Fresh]
    public event Action<MySkeletonGraphic>? UpdateComplete;

    /// <summary>The skeleton; reading it wakes the component, so that what the caller changes is drawn.</summary>
    public Skeleton? Skeleton
    {
        get
        {
            CheckEnable(false);
            return skeleton;
        }
    }

    public bool IsValid => skeleton is not null;
    public SkeletonData? SkeletonData => skeleton?.data;
    public AnimationState? AnimationState => state;
    public SkeletonDataAsset? SkeletonDataAsset => skeletonDataAsset;
    public ArraysSimpleMeshGenerator? SkelMeshGenerator => skelMeshGenerator;

    /// <summary>The first page of the first atlas.</summary>
    public Texture? mainTexture => skeletonDataAsset?.atlasAssets is [{ materials: [var first, ..] }, ..] ? first.MainTexture : null;

    /// <summary>Makes the skeleton, or makes it anew.</summary>
    public void Initialize(bool overwrite)
    {
        if (IsValid && !overwrite || skeletonDataAsset?.GetSkeletonData(false) is not { } data || mainTexture is null) return;
        state = new(skeletonDataAsset.GetAnimationStateData()!, CheckEnable);
        skeleton = new(data);
        skelMeshGenerator = new() { PremultiplyVertexColors = true };
        Begin();
    }

    /// <summary>Moves the animations on and poses the skeleton.</summary>
    public void Update(float deltaTime)
    {
        if (skeleton is null) return;
        state!.Pose(skeleton, timeScale * deltaTime);
        UpdateLocal?.Invoke(this);
        skeleton.Place(UpdateWorld, this);
        UpdateComplete?.Invoke(this);
    }

    /// <summary>Builds the mesh of the pose unless frozen.</summary>
    public void LateRefresh()
    {
        if (freeze) return;
        UpdateMesh();
        Tire();
    }

    public void UpdateMesh()
    {
        isMeshDue = false;
        if (skeleton is null) return;
        skeleton.SetColor(meshColor = Color);
        if (Canvas is { } canvas) skelMeshGenerator!.Scale = canvas.ReferencePixelsPerUnit;
        mesh = skelMeshGenerator!.GenerateMesh(skeleton);
    }

    /// <summary>Falls asleep when nothing has moved it for some frames.</summary>
    private void Tire()
    {
        if (skeleton is null || lateCheckEnable < 1 || --lateCheckEnable > 0) return;
        freeze = !state!.HasActiveTrack;
        if (state.IsFading) lateCheckEnable = 1;
    }

    /// <summary>Drops the skeleton and shows nothing.</summary>
    public void Clear()
    {
        skeleton = null;
        mesh = null;
    }

    /// <summary>Wakes the component for at least three frames; the argument changes nothing.</summary>
    public void CheckEnable(bool flag)
    {
        lateCheckEnable = Math.Max(lateCheckEnable, AnimationState.LateCheckEnableFrameCount);
        freeze = false;
    }

    protected override void ForgetPictures()
    {
        Clear();
        (skeletonDataAsset, state, skelMeshGenerator) = (null, null, null);
    }

    protected override void OnCreate()
    {
        if (IsValid) return;
        Initialize(false);
        ShowStart();
    }

    /// <summary>A skeleton that is used again begins as its template does.</summary>
    void IPooled.OnSpawned()
    {
        if (skeleton is null) return;
        state!.ClearTracks();
        skeleton.Forget();
        skeleton.SetToSetupPose();
        Begin();
        ShowStart();
    }

    void IPooled.OnDespawned() { }

    protected override void OnFrame()
    {
        if (!freeze) Update(unscaledTime ? Clock.UnscaledDelta : Clock.Delta);
    }

    protected override void OnAfterFrame()
    {
        if (freeze) return;
        isMeshDue = true;
        Tire();
    }

    protected override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        // A frozen skeleton still shows a new colour.
        if (Color != meshColor) UpdateMesh();
        var own = ((Color32)Color).A;
        DrawShape(batch, Rect.ToWorld, material, own == 0 ? 0 : (float)tint.A / own);
    }

    /// <summary>Writes the latest pose anywhere, also with a material of its own, as a shadow or a light has it.</summary>
    public void DrawShape(DrawBatch batch, in Matrix place, Material material, float opacity)
    {
        if (isMeshDue) UpdateMesh();
        for (var i = 0; i < mesh?.PartCount; i++)
            if (skelMeshGenerator!.TextureOf(i) is { } texture) mesh.Draw(batch, i, place, texture, material, opacity);
    }

    private void Begin()
    {
        skeleton!.BeginWith(initialSkinName);
        if (!string.IsNullOrEmpty(startingAnimation)) state!.SetAnimation(0, startingAnimation, startingLoop);
    }

    /// <summary>Seen before its first frame, a skeleton must not flash in its set-up pose, nor in the clothes that it is about to change.</summary>
    private void ShowStart()
    {
        if (skeleton is null) return;
        if (state!.GetCurrent(0) is { } starting) skeleton.PoseWithAnimation(starting.Animation, 0, false);
        skeleton.UpdateWorldTransform();
        isMeshDue = true;
    }
}
