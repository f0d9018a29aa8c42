using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>How the picture of a goal takes a piece in: with a movement of its own, or it swells, however many come at once.</summary>
public sealed class TargetCollectEffect
{
    private const int Tag = 100001;

    /// <summary>Pieces that come closer together share one pulse.</summary>
    private const float MinInterval = 0.06f;

    private float lastAnimTime;
    private Vector3 scale;
    private SceneObject? view;

    public TargetType targetType { get; private set; }

    public void SetView(SceneObject view, TargetType type)
    {
        if (view == this.view) return;
        ResetView();
        (this.view, lastAnimTime, scale, targetType) = (view, 0, view.Transform.LocalScale, type);
    }

    public void ResetView()
    {
        if (view == null || view.GetAction(Tag) is null) return;
        view.StopAction(Tag);
        view!.Transform.LocalScale = scale;
    }

    public void ShowAnimCollected()
    {
        if (view?.Get<MySkeletonGraphic>()?.state is { } state && GoalSkeletons.ArrivalOf(targetType) is { } arrival) state.SetAnimation(0, arrival, false);
        else Pulse();
    }

    private void Pulse()
    {
        if (view == null || Clock.Now - lastAnimTime < MinInterval) return;
        lastAnimTime = Clock.Now;
        ResetView();
        view.RunAction(new JxSequence(new JxScaleTo(0.15f, scale.X * 1.7f), new JxScaleTo(0.35f, scale.X)) { Tag = Tag });
    }
}
