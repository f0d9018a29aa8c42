using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;
using static Velvet.Ui.SoundManager_N;

namespace Velvet.GridCore;

/// <summary>How a piece that counts flies to its goal.</summary>
public partial class Element
{
    /// <summary>Where things wait until they are shown.</summary>
    protected static readonly Vector3 OutOfSight = new(-9999, -9999, 0);

    public override bool ShowCollectAnim(int index)
    {
        if (LevelController.current?.level?.targets is not { } targets || EffectController.current is null) return index >= 0;
        if (NewFlyView(targets[index]) is not { } flyView)
        {
            JxDebug.Log($"Cannot find flyView for collect target:{index} {element!.type} {element.position}");
            return false;
        }
        var start = Transform.Position;
        if (flyView != Owner) flyView.Transform.Position = OutOfSight;
        flyView.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        ShowCollectEffect();
        Fly(flyView, index, start, FlightOf(flyView));
        return true;
    }

    /// <summary>Marks the cell from which it goes.</summary>
    public void ShowCollectEffect()
    {
        if (Look.CollectEffect != "") EffectController.current?.ShowEffectAndDestroy(Look.CollectEffect, row, col, 0, 2);
    }

    /// <summary>Plays what a collected piece shows before and during its flight.</summary>
    public static void ShowCollectSkelAnim(ElementType type, MySkeletonAnimation anim)
    {
        var flight = PieceLooks.Of(type).Flight;
        var shows = !string.IsNullOrEmpty(flight.Once);
        if (shows) anim.state?.SetAnimation(0, flight.Once, false);
        if (string.IsNullOrEmpty(flight.Loops)) return;
        if (shows) anim.state?.AddAnimation(0, flight.Loops, true, 0);
        else anim.state?.SetAnimation(0, flight.Loops, true);
    }

    /// <summary>A trail that flies behind a collected piece.</summary>
    public void ShowCollectFlyEffect(SceneObject? flyView, int index, int curveIndex)
    {
        if (flyView == null || Look.FlyEffect == "" || AssetUtility.InstantiatePrefab(Look.FlyEffect) is not { } trail) return;
        trail.Transform.HangIn(flyView.Transform.Parent, flyView.Transform.LocalPosition);
        EffectController.TrailRendererBugFix(trail);
        EffectController.current?.ItemFlyToTargetByAnimCurve(trail, index, false, 1, curveIndex, null, false, true);
    }

    /// <summary>A copy of what the goal wants, or the piece itself.</summary>
    private SceneObject? NewFlyView(TargetModel target)
    {
        if (!Look.FliesItself)
        {
            var copy = AssetUtility.CreateFlyingTargetByTargetModel(target, element);
            copy?.GetBelow<ElementLawnmower>()?.FullProgress();
            return copy;
        }
        ForgetHit();
        ClockNumber?.Hide(0);
        isGridMasked = false;
        OnRecycled();
        LevelController.current?.currGridView?.RemoveFromMap(this);
        return Owner;
    }

    /// <summary>Without a skeleton there is nothing to wait for.</summary>
    private CollectFlight FlightOf(SceneObject flyView)
    {
        var flight = Look.Flight;
        if (flyView.GetBelow<MySkeletonAnimation>() is null) return new(flight.Curve);
        if (element!.type is not ElementType.TrainCarriage) return flight;
        // The whole train has to arrive before its head goes.
        var train = LevelController.current?.level?.currGrid?.trainModel;
        flight = flight with { Lead = train is { win: true } ? train.trainCarriages.Count * 0.3f : 0 };
        SoundManager_N.Instance?.PlaySoundToyTrain(ToyTrainSoundType.Collect, flight.Lead);
        return flight;
    }

    private void Fly(SceneObject flyView, int index, Vector3 start, CollectFlight flight)
    {
        var type = element!.type;
        // The piece itself may be gone by the time its copy flies.
        flyView.RunActions(
            new JxDelayTime(flight.Lead),
            new JxCallFunc(() =>
            {
                flyView.Transform.Position = start;
                if (flyView.GetBelow<MySkeletonAnimation>() is { } skeleton) ShowCollectSkelAnim(type, skeleton);
            }),
            new JxDelayTime(flight.Show),
            new JxCallFunc(() =>
            {
                EffectController.current?.ItemFlyToTargetByAnimCurve(flyView, index, false, 0, flight.Curve, null, true, false);
                ShowCollectFlyEffect(flyView, index, flight.Curve);
            }));
    }
}
