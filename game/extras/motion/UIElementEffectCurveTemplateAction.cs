/*
 * Begin lends a curve template its settings, target and callback and returns its length, or 0 if
 * there is none by that name; StopAction halts it again.
 */
using Velvet.Assets;

namespace Velvet.Extras;

/// <summary>Moves along a named set of curves.</summary>
public sealed class UIElementEffectCurveTemplateAction : UIElementEffectBaseAction
{
    private CurveTemplate? curve;
    private Transform? moved;

    [Names<SceneObject>("CurveTemplate/")]
    public string name { get; set; } = "";
    public CurveTemplateInfo info { get; set; } = new();

    public override void StopAction()
    {
        base.StopAction();
        var running = curve;
        curve = null;
        // The template may have been given another target since, and is then left running.
        if (running != null && running.target == moved) running.isExecute = false;
    }

    protected override float Begin(Transform target)
    {
        if (AssetUtility.CreateCurveTemplate(name) is not { } found) return 0;
        (curve, moved) = (found, target);
        found.info.SetInfo(info);
        (found.target, found.endCallBack) = (target, FinishAction);
        // Comes last, so the curve never runs with the target or callback of an earlier use.
        found.isExecute = true;
        return found.Length;
    }
}
