using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>
/// Shows all effects of a level: a template at a place of the board, which goes back to its pool after some seconds.
/// Pools restore what was changed of it, and particles grow with their object.
/// </summary>
public sealed partial class EffectController : Component
{
    /// <summary>An effect keeps the turn of its template.</summary>
    public const float KeepsTurn = 12345;

    private const float BeforeTheBoard = -15;

    /// <summary>Hold what lies over the interface, and what lies over the board, where a unit is a cell.</summary>
    public Transform uiEffectsHolder = null!;
    public Transform gridEffectsHolder = null!;

    static EffectController() => World.OnReset(static () => current = null);

    /// <summary>None outside of a level that is shown.</summary>
    public static EffectController? current { get; private set; }

    /// <summary>An effect on a cell; none when it comes later.</summary>
    public SceneObject? ShowEffectAndDestroy(
        [Names<SceneObject>] string path, int row, int col, float delay, float duration, float scale = 1, Transform? parent = null) =>
        ShowEffectAndDestroy(path, new Vector3(col, row, 0), delay, duration, scale, parent);

    public SceneObject? ShowEffectAndDestroy(
        [Names<SceneObject>] string path, float x, float y, float delay, float duration, float scale = 1, Transform? parent = null) =>
        ShowEffectAndDestroy(path, new Vector3(x, y, 0), delay, duration, scale, parent);

    public SceneObject? ShowEffectAndDestroy(
        [Names<SceneObject>] string path,
        Vector3 curPos,
        float delay,
        float duration,
        float scale = 1,
        Transform? parent = null,
        string? sortingLayer = null,
        float curRot = KeepsTurn)
    {
        if (delay <= 0) return DoShowEffectAndDestroy(path, curPos, duration, scale, parent, sortingLayer, curRot);
        Owner.RunActions(new JxDelayTime(delay), new JxCallFunc(() => DoShowEffectAndDestroy(path, curPos, duration, scale, parent, sortingLayer, curRot)));
        return null;
    }

    /// <summary>Shows an effect now. Without a duration it stays until its owner destroys it.</summary>
    public SceneObject? DoShowEffectAndDestroy(
        [Names<SceneObject>] string path, Vector3 curPos, float duration, float scale, Transform? parent, string? sortingLayer, float curRot)
    {
        if (AssetUtility.InstantiatePrefab(path) is not { } effect) return null;
        var place = effect.Transform;
        place.HangIn(parent ?? gridEffectsHolder, curPos);
        place.LocalScale *= scale;
        if (curRot != KeepsTurn) place.LocalAngles = new(0, 0, curRot);
        if (sortingLayer is not null && effect.GetBelow<MySkeletonRenderer>() is not null) effect.SetSortingLayer(sortingLayer);
        TrailRendererBugFix(effect);
        if (duration > 0) effect.RunActions(new JxDelayTime(duration), new JxDestroy(0));
        return effect;
    }

    /// <summary>An effect over a part of the interface.</summary>
    public SceneObject? ShowOver([Names<SceneObject>] string path, Transform part, float duration) =>
        ShowEffectAndDestroy(path, uiEffectsHolder.PointToLocal(part.Position).WithZ(0), 0, duration, parent: uiEffectsHolder);

    public void DestroyEffect(SceneObject? effect, float scale = 1)
    {
        if (effect != null) AssetUtility.PoolDestroy(effect);
    }

    /// <summary>A trail that is used again must not begin where it was last.</summary>
    public static void TrailRendererBugFix(SceneObject? effectObj)
    {
        if (effectObj == null) return;
        Trails.Clear();
        effectObj.GetAllBelow(Trails, inactiveToo: true);
        foreach (var trail in Trails) trail.Clear();
        Trails.Clear();
    }

    /// <summary>What flies to the bars goes at once; the board's effects end by themselves.</summary>
    public void ClearAllEffect()
    {
        for (var i = uiEffectsHolder.ChildCount - 1; i >= 0; i--) SceneObjectPoolManager.Discard(uiEffectsHolder.GetChild(i).Owner);
    }

    protected override void OnCreate()
    {
        current = this;
        gridEffectsHolder.LocalPosition = new(0, 0, BeforeTheBoard);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(current, this)) current = null;
    }

    private static readonly List<TrailRenderer> Trails = [];
}
