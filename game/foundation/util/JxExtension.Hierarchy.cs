using System;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.Foundation;

/// <summary>Drawing order, opacity, skeletons and particles of an object with all below it.</summary>
public static partial class JxExtension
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
        if (target!.GetBelow<SpriteRenderer>() is { } sprite) sprite.SortingLayer = layer;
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
    public static void InitSkelAnim(this SceneObject go, string? skinName, string? animName, bool loop)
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
    public static void ShowSkelAnim(this SceneObject go, string animName, bool loop, float startTime = 0)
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

    /// <summary>Plays a clip of the first clip player.</summary>
    public static void ShowEditorAnim(this SceneObject go, string name, bool loop, float startTime = 0) =>
        go.GetBelow<ClipPlayer>()?.Play(name, loops: loop);

    /// <summary>Starts all particles here and below.</summary>
    public static void PlayParticle(this SceneObject? target)
    {
        if (target == null) return;
        if (target!.Get<ParticleSystem>() is { } particles)
        {
            particles.Play(below: false);
            particles.Emits = true;
        }
        foreach (var child in target.Transform.Children) child.Owner.PlayParticle();
    }

    /// <summary>Particles are still to be seen or to come, here or below.</summary>
    internal static bool HasLivingParticles(this SceneObject target)
    {
        foreach (var particles in target.GetAllBelow<ParticleSystem>())
            if (particles.IsAlive) return true;
        return false;
    }

    /// <summary>Lets no new particles come, here and below.</summary>
    public static void StopParticle(this SceneObject? target)
    {
        if (target == null) return;
        if (target!.Get<ParticleSystem>() is { } particles)
        {
            particles.Emits = false;
            particles.Stop(below: false);
        }
        foreach (var child in target.Transform.Children) child.Owner.StopParticle();
    }

    /// <summary>Sets the opacity of skeletons, sprites and texts here and below, and of the topmost fade group of each branch.</summary>
    public static void SetAlpha(this SceneObject? go, float alpha) => SetSceneObjectAlpha(go, alpha, ignoreCanvasGroup: false);

    public static void SetSceneObjectAlpha(this SceneObject? go, float alpha, bool ignoreCanvasGroup)
    {
        if (go == null) return;
        if (go!.Get<MySkeletonAnimation>() is { } animation) SetAlpha(animation, alpha);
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

    private static void SetAlpha(MySkeletonAnimation animation, float alpha)
    {
        if (animation.Skeleton is { } skeleton) skeleton.a = alpha;
    }

    private static Renderer? SkeletonMesh(SceneObject? target) =>
        target == null ? null : target!.GetBelow<MySkeletonRenderer>()?.Owner.GetBelow<Renderer>();
}
