using Velvet.Actions;

namespace Velvet.GridCore;

/// <summary>How the picture of a goal takes a piece in: it swells, however many come at once.</summary>
public sealed class TargetCollectEffect
{
    private const int Tag = 100001;

    /// <summary>Pieces that come closer together share one pulse.</summary>
    private const float MinInterval = 0.06f;

    private float lastAnimTime;
    private Vector3 scale;
    private SceneObject? view;

    public void SetView(SceneObject view)
    {
        if (view == this.view) return;
        ResetView();
        (this.view, lastAnimTime, scale) = (view, 0, view.Transform.LocalScale);
    }

    public void ResetView()
    {
        if (view == null || view.GetAction(Tag) is null) return;
        view.StopAction(Tag);
        view!.Transform.LocalScale = scale;
    }

    public void ShowAnimCollected()
    {
        if (view == null || Clock.Now - lastAnimTime < MinInterval) return;
        lastAnimTime = Clock.Now;
        ResetView();
        view.RunAction(new JxSequence(new JxScaleTo(0.15f, scale.X * 1.7f), new JxScaleTo(0.35f, scale.X)) { Tag = Tag });
    }
}
