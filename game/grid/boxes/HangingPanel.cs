using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>A panel that is let down from above the screen, and pulled up again.</summary>
public abstract class HangingPanel : PopupPanel
{
    /// <summary>From here on, whatever hangs in the middle is beyond the upper edge of the screen.</summary>
    private const float Height = 1900;

    /// <summary>Seconds.</summary>
    protected const float DropTime = 0.85f, LiftTime = 0.5f;

    private Tween motion;

    private RectTransform Sign => (RectTransform)mainContent;

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType way) => PopupEffectType.DIY;

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Sign.AnchoredPosition = new(Sign.AnchoredPosition.X, Height);
    }

    protected void ComeDown(float y = 0) => motion = Tween.MoveAnchoredY(Sign, y, DropTime).Ease(Ease.OutBack).Then(OnShowEffectDone);

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        motion.Kill();
        motion = Tween.MoveAnchoredY(Sign, Height, LiftTime).Ease(Ease.InBack).Then(OnHideEffectDone);
    }

    /// <summary>What it hangs on, from above the screen down to its upper edge.</summary>
    protected static SceneObject NewRope(float x, float above)
    {
        const float Piece = 216;
        var rope = new SceneObject("Rope", Pinned(Alignment.UpperCenter, x, above, 20, 1940));
        for (var i = 0; i < 9; i++) rope.Add(new Icon("Piece", "grid/rope", Pinned(Alignment.LowerCenter, 0, i * Piece, 20, Piece)));
        return rope;
    }
}
