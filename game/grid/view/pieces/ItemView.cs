using MySkel;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>What is seen of one thing on the board. Setting its model sets the view up.</summary>
public abstract partial class ItemView : Component
{
    /// <summary>Which quarters are drawn of what covers many cells as one area, each named after the opposite corner.</summary>
    [Fresh] public bool leftUpActive = true, leftDownActive = true, rightUpActive = true, rightDownActive = true;

    /// <summary>What goes back to its pool when the view is destroyed: its skeleton, or the view's own object.</summary>
    [Fresh] public SceneObject? pooledObj;

    /// <summary>The first child, with the place and size that it had at first: jumps and shakes begin there.</summary>
    [Fresh] public Transform? childNode;
    [Fresh] public Vector3 childNodeInitLocalPos, childNOdeInitLocalScale;

    /// <summary>Added to the depth of its cell.</summary>
    [Fresh] protected float _zOffset;

    private ItemModel? shown;
    private MySkeletonAnimation? skeleton;
    private bool isMasked;

    [Fresh]
    public virtual ItemModel? model
    {
        get => shown;
        set
        {
            shown = value;
            InitView();
            UpdateView();
            PostInitView();
            // The skeleton comes from a pool in the shape that its template has.
            skeleton?.LateRefresh();
        }
    }

    public virtual int row => shown!.row;
    public virtual int col => shown!.col;

    /// <summary>The board's window and holes cut it off.</summary>
    [Fresh]
    public bool isGridMasked
    {
        get => isMasked;
        set
        {
            isMasked = value;
            Mask(Owner);
        }
    }

    /// <summary>The skeleton of the view; none when its template has none.</summary>
    public MySkeletonAnimation? anim
    {
        get
        {
            if (skeleton != null) return skeleton;
            skeleton = GetBelow<MySkeletonAnimation>(inactiveToo: true);
            ListenToSkeleton();
            return skeleton;
        }
        protected set => skeleton = value;
    }

    /// <summary>Hangs the view into its layer.</summary>
    public virtual void UpdateHolder(Grid grid) { }

    public virtual void AdjustZOrder(Grid grid) => Transform.LocalPosition = Transform.LocalPosition.WithZ(grid.GetZOrder(row, col) + _zOffset);

    /// <summary>Comes before the view leaves the board.</summary>
    public virtual void OnRecycled()
    {
        if (skeleton != null && skeleton.state is { } state) state.Complete -= OnAnimCompleteDelegate;
    }

    /// <summary>Shows what the model's state looks like, and an animation with it.</summary>
    public virtual void UpdateAnimSkin([Names<MySkel.Animation>] string? animName, bool loop, float startTime)
    {
        if (shown is { isDead: true }) Owner.Active = false;
    }

    public virtual void OnHPChange()
    {
        if (shown is { isDead: true }) DestroySelf();
        else UpdateView();
    }

    public virtual void UpdateView() => UpdateAnimSkin(null, false, 0);

    /// <summary>Flies to a goal of the level; false when none takes it.</summary>
    public virtual bool ShowCollectAnim(int index) => index >= 0;

    public virtual void ResetPosition() => Transform.LocalPosition = new(col, row, Transform.LocalPosition.Z);

    public void DestroySelf() => LevelController.current?.currGridView?.DestroyItem(this, true);

    protected virtual void OnAnimCompleteDelegate(TrackEntry entry) { }

    protected virtual void InitView()
    {
        // A view that comes from its pool again still has its skeleton, but no longer hears it.
        ListenToSkeleton();
        if (LevelController.current?.currGridView is { } grid) UpdateHolder(grid);
        if (anim?.state is { } state) state.Data.DefaultMix = 0;
        if (Transform.ChildCount > 0)
        {
            childNode = Transform.GetChild(0);
            (childNodeInitLocalPos, childNOdeInitLocalScale) = (childNode.LocalPosition, childNode.LocalScale);
        }
        leftUpActive = leftDownActive = rightUpActive = rightDownActive = true;
    }

    protected virtual void PostInitView() { }

    private void ListenToSkeleton()
    {
        if (skeleton == null || skeleton.state is not { } state) return;
        state.ResetComplete();
        state.Complete += OnAnimCompleteDelegate;
    }

    private void Mask(SceneObject item)
    {
        if (LevelController.current?.gridMask is not { } mask) return;
        if (isMasked) mask.MaskSceneObject(item);
        else mask.UnmaskSceneObject(item);
    }
}
