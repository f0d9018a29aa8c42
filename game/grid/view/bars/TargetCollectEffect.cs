using Velvet.Actions;

namespace Velvet.GridCore;

/// <summary>How the picture of a goal takes a piece in: it swells, however many come at once.</summary>
public sealed class TargetCollectEffect
{
    private const int Tag = 100001;

    /// <summary>Pieces that come closer together share one pulse.</summary>
    private const float MIN_INTERVAL = 0.06f;

    private float _lastAnimTime;
    private Vector3 _scale;
    private SceneObject? _view;

    public void SetView(SceneObject view)
    {
        if (view == _view) return;
        ResetView();
        (_view, _lastAnimTime, _scale) = (view, 0, view.Transform.LocalScale);
    }

    public void ResetView()
    {
        if (_view == null || _view.GetAction(Tag) is null) return;
        _view.StopAction(Tag);
        _view!.Transform.LocalScale = _scale;
    }

    public void ShowAnimCollected()
    {
        if (_view == null || Clock.Now - _lastAnimTime < MIN_INTERVAL) return;
        _lastAnimTime = Clock.Now;
        ResetView();
        _view.RunAction(new JxSequence(new JxScaleTo(0.15f, _scale.X * 1.7f), new JxScaleTo(0.35f, _scale.X)) { Tag = Tag });
    }
}
