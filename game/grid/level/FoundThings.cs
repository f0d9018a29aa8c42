/*
 * Takes uncovered things off the board and animates them on their way to the goal. CleanCollection
 * reports each to the engine, has it animated and removes it from the model. PlayCollectionAnim
 * moves the item from the grid to the effects layer, after which antiques and mice play a skeleton
 * animation and others wriggle free by actions. Both ways end in FlyHome, which sends the item and
 * its trail to the same target.
 */
using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>Hidden things that were found: they come out, and fly to their goal.</summary>
internal sealed class FoundThings(LevelController controller)
{
    private const string Glow = "Effects/Particle/target/target_flying", Trail = "Effects/Particle/target/target_flying2";
    private const string ToyGlow = Glow + "_xin", ToyTrail = Trail + "_xin";
    private const float GlowTime = 2, TrailTime = 1;

    /// <summary>A toy frees itself in steps: degrees off its rest, seconds, size and rise.</summary>
    private static readonly (float Turn, float Seconds, float Size, float Rise)[] Wriggle =
    [
        (5, 0.2f, 1.8f, 0.24f),
        (15, 0.1f, 1.57f, -0.07f),
        (4, 0.13f, 1.4f, -0.03f),
        (-10, 0.13f, 1.49f, 0.015f),
        (-2, 0.17f, 1.6f, 0.005f),
        (3, 0.1f, 1.56f, -0.01f),
        (0, 0.17f, 1.5f, -0.02f),
    ];

    /// <summary>Takes what has been uncovered from the board.</summary>
    public void CleanCollection()
    {
        var board = controller.level.currGrid;
        foreach (var found in board.cleanCollections)
        {
            Engine.Instance?.OnCleanCollectionModel(found);
            PlayCollectionAnim(found);
            // Happens even where PlayCollectionAnim returned early for want of a grid, effects or
            // an item, so the model does not depend on what is seen. It comes last because the
            // view is looked up by the model.
            board.collections.Remove(found);
        }
    }

    public void PlayCollectionAnim(CollectionModel collection)
    {
        if (controller.currGridView is not { } grid || EffectController.current is not { } effects || grid.GetCollection(collection)?.Owner is not { } item) return;
        item.Active = true;
        item.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        controller.gridMask?.UnmaskSceneObject(item);
        // Keeps the item where it is seen while its parent changes. AddLights reads the local
        // position and parent afterwards, so this has to come before the lights.
        item.Transform.SetParent(effects.uiEffectsHolder, keepWorld: true);
        item.Transform.LocalPosition = item.Transform.LocalPosition.WithZ(0);
        grid.TryRemoveMouseCollection(collection);
        if (collection.type is CollectionType.Mice) SoundManager_N.Instance?.CollectMouse();
        else SoundManager_N.Instance?.CollectBear();
        if (collection.type is CollectionType.Antique) ComeOut(item, "antiquebox_show", 0.833f);
        else if (collection.type is CollectionType.Mice) ComeOut(item, "mice_show", 0.633f);
        else Free(item, collection);
    }

    /// <summary>
    /// The seconds are only a wait before the flight and are not read from the animation: one of
    /// another length needs another number.
    /// </summary>
    private void ComeOut(SceneObject item, [Names<MySkel.Animation>] string animation, float seconds)
    {
        item.ShowSkelAnim(animation, loop: false);
        var trail = AddLights(item, Glow, Trail);
        item.RunActions(new JxDelayTime(seconds), new JxCallFunc(() => FlyHome(item, trail, CollectionType.None)));
    }

    /// <summary>Large toys grow less.</summary>
    private void Free(SceneObject item, CollectionModel toy)
    {
        var trail = AddLights(item, ToyGlow, ToyTrail);
        // A span of 1 or 2 keeps the full size, 3 gives 0.9, and from 5 on it stays at 0.7, each
        // times the present scale.
        var (size, turn) = (item.Transform.LocalScale.X * Math.Clamp(1.2f - 0.1f * Math.Max(toy.rowSpan, toy.colSpan), 0.7f, 1), item.Transform.LocalAngles.Z);
        // Turn and size are measured from the start, but rises add up. After all steps, one second
        // in total, the toy is at its first angle, 1.5 times the size and 0.13 higher.
        var steps = Wriggle.Select(step => (JxFiniteTimeAction)new JxSpawn(
            new JxRotateTo(step.Seconds, new Vector3(0, 0, turn + step.Turn)),
            new JxScaleTo(step.Seconds, new Vector3(step.Size * size, step.Size * size, 1)),
            new JxMoveBy(step.Seconds, 0, step.Rise, 0)));
        JxFiniteTimeAction[] actions = [new JxDelayTime(0.1f), .. steps, new JxCallFunc(() => FlyHome(item, trail, toy.type))];
        item.RunActions(actions);
    }

    private static SceneObject? AddLights(SceneObject item, [Names<SceneObject>] string glow, [Names<SceneObject>] string trail)
    {
        var place = item.Transform;
        EffectController.current!.ShowEffectAndDestroy(glow, place.LocalPosition, 0, GlowTime, parent: place.Parent);
        return EffectController.current.DoShowEffectAndDestroy(trail, place.LocalPosition, 0, 1, place.Parent, null, 0);
    }

    private void FlyHome(SceneObject item, SceneObject? trail, CollectionType type)
    {
        // Asked again because this runs after a delay, when the effects may be gone.
        if (EffectController.current is not { } effects) return;
        // The last collection target wins: with such targets at 1 and 3 it is 3. Without any, -1
        // becomes 0, the first target.
        var goal = Math.Max(0, controller.level.targets.FindLastIndex(static target => target.TypeN is ItemType_N.Collection));
        effects.CollectionFlyToTargetByAnimCurve(item, goal, true, true, 0, type, false);
        if (trail != null) effects.CollectionFlyToTargetByAnimCurve(trail, goal, false, true, TrailTime, type, true);
    }
}
