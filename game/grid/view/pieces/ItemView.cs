using MySkel;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>What is seen of one thing on the board.</summary>
public abstract partial class ItemView : Component
{
    [Fresh] public bool leftUpActive = true, leftDownActive = true, rightUpActive = true, rightDownActive = true;
    [Fresh] public SceneObject? pooledObj;
    [Fresh] public Transform? childNode;
    [Fresh] public Vector3 childNodeInitLocalPos, childNOdeInitLocalScale;

    public virtual ItemModel? model { get; set; }
    public virtual int row => 0;
    public virtual int col => 0;
    public bool isGridMasked { get; set; }
    public MySkeletonAnimation? anim => null;

    public virtual void UpdateHolder(Grid grid) { }
    public virtual void AdjustZOrder(Grid grid) { }
    public virtual void OnRecycled() { }
    protected virtual void OnAnimCompleteDelegate(TrackEntry entry) { }
    public virtual void UpdateAnimSkin(string? animName, bool loop, float startTime) { }
    public virtual void OnHPChange() { }
    public virtual void UpdateView() { }
    protected virtual void InitView() { }
    protected virtual void PostInitView() { }
    public virtual bool ShowCollectAnim(int index) => index >= 0;
    public virtual void ResetPosition() { }

    public void ShowAnim(string animName, bool loop, float startTime = 0, bool setUpPose = true) { }
    public void AddAnim(string animName, bool loop, float delay) { }
    public void SetAnimSkin(string? skinName, string? animName, bool loop, float startTime) { }
    public string GetAnimSkin() => "";
    public void DestroySelf() { }
    public static string GetDirectionalName(Vector2 direction, bool hasHorizontalInfo) => "";
}
