using MySkel;

namespace Velvet.Skeletons;

/// <summary>Drawing order, opacity and animations of an object with all skeletons below it.</summary>
public static class SkeletonExtension
{
    public static void SetSortingLayer(this Component? target, string sName)
    {
        if (target != null) target!.Owner.SetSortingLayer(sName);
    }

    /// <summary>Sets the sorting layer of the first skeleton and of the first sprite.</summary>
    public static void SetSortingLayer(this SceneObject? target, string sName)
    {
        if (target == null) return;
        var layer = Math.Max(0, SortingLayers.Find(sName));
        if (SkeletonMesh(target) is { } mesh) mesh.SortingLayer = layer;
        if (target.GetBelow<SpriteRenderer>() is { } sprite) sprite.SortingLayer = layer;
    }

    /// <summary>Sets the sorting order of the first skeleton; sprites keep theirs.</summary>
    public static void SetSortingOrder(this SceneObject? target, int order)
    {
        if (SkeletonMesh(target) is { } mesh) mesh.SortingOrder = order;
    }

    /// <summary>The sorting layer of the first skeleton; empty without one.</summary>
    public static string GetSortingLayer(this SceneObject? target) =>
        SkeletonMesh(target) is { } mesh ? SortingLayers.NameOf(mesh.SortingLayer) : "";

    /// <summary>Dresses all skeletons in a skin and starts an animation; empty names leave what is.</summary>
    public static void InitSkelAnim(this SceneObject go, string? skinName, [Names<Animation>] string? animName, bool loop)
    {
        foreach (var skeleton in go.GetAllBelow<MySkeletonAnimation>())
        {
            if (!string.IsNullOrEmpty(skinName))
            {
                skeleton.initialSkinName = skinName;
                skeleton.Skeleton?.SetSkin(skinName);
            }
            skeleton.loop = loop;
            if (!string.IsNullOrEmpty(animName)) skeleton.AnimationName = animName;
            skeleton.LateRefresh();
        }
    }

    /// <summary>Plays an animation on all skeletons from their set-up pose, beginning some seconds after its start.</summary>
    public static void ShowSkelAnim(this SceneObject go, [Names<Animation>] string animName, bool loop, float startTime = 0)
    {
        foreach (var skeleton in go.GetAllBelow<MySkeletonAnimation>())
        {
            skeleton.AnimationName = null;
            skeleton.loop = loop;
            skeleton.Skeleton?.SetToSetupPose();
            skeleton.AnimationName = animName;
            skeleton.Update(startTime);
            skeleton.LateRefresh();
            skeleton.LateRefresh();
        }
    }

    /// <summary>Sets the opacity of skeletons, sprites and texts here and below, and of the topmost fade group of each branch.</summary>
    public static void SetAlpha(this SceneObject? go, float alpha) => SetSceneObjectAlpha(go, alpha, ignoreCanvasGroup: false);

    public static void SetSceneObjectAlpha(this SceneObject? go, float alpha, bool ignoreCanvasGroup)
    {
        if (go == null) return;
        if (go.Get<MySkeletonAnimation>() is { } animation) SetAlpha(animation, alpha);
        else if (go.Get<SpriteRenderer>() is { } sprite) sprite.Color = sprite.Color.WithA(alpha);
        else if (go.Get<WorldLabel>() is { } text) text.Color = text.Color.WithA(alpha);
        // Nested groups multiply, so one a branch is enough.
        if (!ignoreCanvasGroup && go.Get<FadeGroup>() is { } group)
        {
            group.Alpha = alpha;
            ignoreCanvasGroup = true;
        }
        foreach (var child in go.Transform.Children) child.Owner.SetSceneObjectAlpha(alpha, ignoreCanvasGroup);
    }

    extension(MiscUtils)
    {
        /// <summary>Seconds of an animation; 0 when the skeleton has none of that name.</summary>
        public static float SkelAnimationTime<T>(T component, [Names<Animation>] string animationName) where T : ISkeletonComponent =>
            component.SkeletonDataAsset?.GetSkeletonData(true)?.FindAnimation(animationName)?.Duration ?? 0;
    }

    private static void SetAlpha(MySkeletonAnimation animation, float alpha)
    {
        if (animation.Skeleton is { } skeleton) skeleton.a = alpha;
    }

    private static Renderer? SkeletonMesh(SceneObject? target) =>
        target == null ? null : target.GetBelow<MySkeletonRenderer>()?.Owner.GetBelow<Renderer>();
}
