using MySkel;

namespace Velvet.Skeletons;

/// <summary>Shows a posed skeleton in the world, through the mesh renderer of the same object.</summary>
public partial class MySkeletonRenderer : Component, ISkeletonComponent
{
    /// <summary>Called whenever the skeleton has been made anew.</summary>
    public event Action<MySkeletonRenderer>? OnRebuild;

    public SkeletonDataAsset? skeletonDataAsset;

    /// <summary>The skin that the skeleton begins with; empty and "default" mean none.</summary>
    [RestoredByPools]
    public string initialSkinName = "";

    /// <summary>Slots at which the mesh is split for those who draw it themselves.</summary>
    public string[] separatorSlotNames = [];

    /// <summary>The depth between one slot and the next.</summary>
    public float zSpacing;

    /// <summary>Without it only pictures are drawn, no meshes.</summary>
    public bool renderMeshes = true;
    public bool immutableTriangles;
    public bool pmaVertexColors = true;
    public bool clearStateOnDisable;
    public bool calculateNormals, calculateTangents;

    /// <summary>Tells when there is no data asset.</summary>
    public bool logErrors;
    public bool disableRenderingOnOverride = true;

    [Fresh]
    public bool valid;

    /// <summary>The skeleton as it is. Changes of a sleeping one are seen only when <see cref="Skeleton"/> is read, which wakes it.</summary>
    [Fresh]
    public Skeleton? skeleton;

    private MeshRenderer? meshRenderer;

    /// <summary>The skeleton, made when there is none yet; reading it wakes the component, so that what the caller changes is drawn.</summary>
    public Skeleton? Skeleton
    {
        get
        {
            Initialize(false);
            TryChangeSkeleton();
            return skeleton;
        }
    }

    public SkeletonDataAsset? SkeletonDataAsset => skeletonDataAsset;

    /// <summary>Materials that take the place of others.</summary>
    public Dictionary<Material, Material> CustomMaterialOverride { get; } = [];

    /// <summary>Materials of single slots.</summary>
    public Dictionary<Slot, Material> CustomSlotMaterials { get; } = [];

    /// <summary>The slots of <see cref="separatorSlotNames"/>; none where there is no such slot.</summary>
    [Fresh]
    public List<Slot?> SeparatorSlots { get; } = [];

    /// <summary>A camera sees the skeleton's mesh.</summary>
    protected bool IsVisible => meshRenderer != null && meshRenderer.IsVisible;

    /// <summary>Adds a skeleton component to an object and makes its skeleton.</summary>
    public static T AddSkelComponent<T>(SceneObject sceneObject, SkeletonDataAsset? skeletonDataAsset) where T : MySkeletonRenderer, new()
    {
        var component = sceneObject.Add<T>();
        if (skeletonDataAsset is null) return component;
        component.skeletonDataAsset = skeletonDataAsset;
        component.Initialize(false);
        return component;
    }

    /// <summary>A new object with a skeleton.</summary>
    public static T NewSkelSceneObject<T>(SkeletonDataAsset? skeletonDataAsset) where T : MySkeletonRenderer, new() =>
        AddSkelComponent<T>(new SceneObject("New Skel SceneObject"), skeletonDataAsset);

    /// <summary>Makes the skeleton, or makes it anew.</summary>
    public virtual void Initialize(bool overwrite)
    {
        if (valid && !overwrite) return;
        Forget();
        if (skeletonDataAsset is null)
        {
            if (logErrors) Log.Error("Missing SkeletonData asset.");
            return;
        }
        if (skeletonDataAsset.GetSkeletonData(false) is not { } data) return;

        valid = true;
        skeleton = new(data);
        if (initialSkinName != "default") skeleton.BeginWith(initialSkinName);
        foreach (var name in separatorSlotNames) SeparatorSlots.Add(skeleton.FindSlot(name));
        LateRefresh();
        OnRebuild?.Invoke(this);
    }

    /// <summary>Brings the skeleton back to its set-up pose and shows nothing until the next frame.</summary>
    public virtual void ClearState()
    {
        if (meshRenderer != null) meshRenderer.Mesh = null;
        currentInstructions.Clear();
        skeleton?.SetToSetupPose();
    }

    /// <summary>Comes when somebody is about to change the skeleton.</summary>
    protected virtual void TryChangeSkeleton() { }

    protected override void OnCreate() => Initialize(false);

    protected override void OnAfterFrame() => LateRefresh();

    protected override void OnDisabled()
    {
        if (clearStateOnDisable) ClearState();
    }

    /// <summary>The next mesh is shown with the skeleton's own materials, whatever others have put in their place.</summary>
    protected void ForgetMaterials()
    {
        Array.Clear(sharedMaterials);
        CustomMaterialOverride.Clear();
        CustomSlotMaterials.Clear();
        repaint = null;
    }

    private void Forget()
    {
        meshRenderer = Owner.GetOrAdd<MeshRenderer>();
        meshRenderer.Mesh = null;
        meshRenderer.SharedMaterials = sharedMaterials = [];
        doubleBufferedMesh = NewMeshes();
        currentInstructions.Clear();
        (vertices, colors, uvs) = ([], [], []);
        SeparatorSlots.Clear();
        skeleton = null;
        valid = false;
    }
}
