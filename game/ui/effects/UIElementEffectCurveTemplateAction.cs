/*
 * Plays a curve template, found by name, as a movement of an element. Begin creates the template,
 * hands it the target and FinishAction, and sets it going; StopAction halts it again. The curve
 * field is null whenever this action has nothing of its own to stop.
 */
using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>Moves along a named set of curves.</summary>
public sealed class UIElementEffectCurveTemplateAction : UIElementEffectBaseAction
{
    private CurveTemplate? curve;
    private Transform? moved;

    [Names<SceneObject>("CurveTemplate/")]
    public string name { get; set; } = "";

    /// <summary>How the curves are played; none leaves that to them.</summary>
    public CurveTemplateInfo? info { get; set; }

    /// <summary>Plays other curves, from the full size on.</summary>
    internal void Play([Names<SceneObject>("CurveTemplate/")] string curves, SceneObject item, Action finished)
    {
        // Halts the old curve before the scale is reset, so that it is no longer running on the
        // element when the new one begins.
        StopAction();
        name = curves;
        item.Transform.LocalScale = Vector3.One;
        StartAction(item.Transform, finished);
    }

    public override void StopAction()
    {
        base.StopAction();
        var running = curve;
        curve = null;
        // The curve may serve another target by now, so it is halted only while it still moves the
        // element this action gave it.
        if (running != null && running.target == moved) running.isExecute = false;
    }

    protected override float Begin(Transform target)
    {
        // Without a template of that name nothing moves and FinishAction is not called; the caller
        // just gets 0 seconds.
        if (AssetUtility.CreateCurveTemplate(name) is not { } found) return 0;
        (curve, moved) = (found, target);
        if (info is not null) found.info.SetInfo(info);
        (found.target, found.endCallBack) = (target, FinishAction);
        // Comes last, since the curve needs its info, target and callback before it runs.
        found.isExecute = true;
        return found.Length;
    }

    protected override void OnDisabled() => StopAction();
}
