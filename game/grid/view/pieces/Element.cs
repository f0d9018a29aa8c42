using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A piece as it is seen.</summary>
public partial class Element : ItemView
{
    public const int OnHpChangeTag = 1024;
    public const int ActionStillLater = 1023;

    public ElementModel? element => model as ElementModel;

    public virtual void PlayAffectedAni() { }
    public virtual void ShowStillAnim() { }
    public virtual void ShowClickAnim() { }
    public virtual void ShowJump(bool toLeft, float jumpHeightScale) { }

    public void ShowHintAnim(Vector2 direction) { }
    public void ShowBubbleMove(Vector2 direction, float startTime) { }
    public void ShowBorderBlockAnim(Vector2 direction) { }
    public void ShowMoveAnim(bool active, Vector2 direction, float startTime = 0) { }
    public void ShowFallingAnim(Vector2 direction) { }
    public void ShowDroppedAnim(Vector2 direction) { }
    public bool CanShowFallingOrDroppedAnim() => true;
    public void ShowExplodeColor() { }
    public void ShowClockElimAnim(string name) { }
    public void QuickChangeZ(float offset) { }
    public void ShowElimAnim() { }
    public string GetEliminateAnimName() => "eliminate";
    public void ShowMoveToLawnmowerAnim(Direction lawnDirection) { }
    public void ShowAntiqueBoxElimAnim() { }
    public void ShowShakeAnim() { }
    public void ShowGroup() { }
    public void ShowBombAnim() { }
    public void ShowSecondrySquare() { }
    public void ShowMouseMoveAnim(string suffix) { }
    public void StopAnim() { }
    public void ShowTriggerAnim() { }
    public void OnTriggerCDChange() { }
    public void ShowCollectEffect() { }
    public void ShowCollectFlyEffect(SceneObject flyView, int index, int curveIndex) { }
    public void PrepareForMask() { }
    public void ShakeSlightly(params ElementShakeInfo[] infos) { }
}
