using Velvet.Actions;

namespace Velvet.GridCore;

/// <summary>How pieces are swapped, fall, land, jump and shake.</summary>
public partial class Element
{
    private const string SuckedIn = "Cart_suck";

    /// <summary>Half of a jump, in seconds.</summary>
    protected const float HalfJump = 1 / 7f;

    [Fresh] private bool isJumping, isElementShaking;

    public void ShowHintAnim(Vector2 direction) => PlayLoop(element!.isBomb ? "Bomb_hint" : "hint" + GetDirectionalName(direction, hasHorizontalInfo: true));

    public void ShowBubbleMove(Vector2 direction, float startTime) => ShowAnim(FlyUp, loop: false, startTime);

    /// <summary>Knocks against a wall.</summary>
    public void ShowBorderBlockAnim(Vector2 direction) => PlayOnce("move3" + GetDirectionalName(direction, hasHorizontalInfo: true));

    /// <summary>Changes places: the active piece passes in front of the other one.</summary>
    public void ShowMoveAnim(bool active, Vector2 direction, float startTime = 0)
    {
        var mood = element!.isFlyMob ? element.hp == 1 ? "B" : "A" : "";
        ShowAnim((active ? "move0" : "move1") + mood + GetDirectionalName(direction, hasHorizontalInfo: !active), loop: false, startTime);
    }

    public void ShowFallingAnim(Vector2 direction)
    {
        // A candelabra that is still being lit is done with it before it falls.
        if (element!.type is ElementType.FireWork) FinishHit();
        PlayOnce((Look.FallsPlainly ? "" : Look.Prefix) + "falling" + GetDirectionalName(direction, hasHorizontalInfo: false));
    }

    public void ShowDroppedAnim(Vector2 direction) => PlayOnce(Look.Prefix + "dropped" + GetDirectionalName(direction, hasHorizontalInfo: false));

    public bool CanShowFallingOrDroppedAnim() => !element!.isElimLocked;

    public void ShowExplodeColor() => PlayLoop("explode_color");
    public void ShowShakeAnim() => PlayLoop("shake");

    /// <summary>Gathers with others to become a special piece.</summary>
    public void ShowGroup() => PlayOnce("group");

    /// <summary>Appears as a special piece.</summary>
    public void ShowBombAnim()
    {
        PlayOnce("bomb");
        if (element!.isBomb) AddAnim("Bomb_still", loop: true, 0);
    }

    public void ShowSecondrySquare() => PlayLoop("explode_square_2");

    public void ShowMouseMoveAnim([Names<MySkel.Animation>("MiceBox_move")] string suffix)
    {
        Owner.StopAction(OnHpChangeTag);
        PlayOnce("MiceBox_move" + suffix);
    }

    public void StopAnim() => anim?.state?.ClearTracks();

    /// <summary>Is drawn into the mower that faces that way.</summary>
    public void ShowMoveToLawnmowerAnim(Direction lawnDirection)
    {
        if (element!.isSupportMoveToLawnmower && SuckedBy(lawnDirection) is { } way) PlayOnce(SuckedIn + way);
    }

    /// <summary>A neighbour went off.</summary>
    public virtual void PlayAffectedAni()
    {
        if (anim is { Enabled: false }) ShowAnim("affected", loop: false, setUpPose: false);
    }

    /// <summary>A rolling carpet passes below.</summary>
    public virtual void ShowJump(bool toLeft, float jumpHeightScale)
    {
        if (childNode == null || isJumping) return;
        isJumping = true;
        if (element!.isUmbrella) FlutterBelow();
        else Jump(childNode!.Owner, 0.16f * jumpHeightScale, new JxScaleBy(HalfJump, 1.1f), new JxScaleBy(HalfJump, 1 / 1.1f));
    }

    public void ShakeSlightly(params ElementShakeInfo[] infos)
    {
        if (childNode == null || isElementShaking) return;
        isElementShaking = true;
        var steps = new JxFiniteTimeAction[infos.Length + 1];
        for (var i = 0; i < infos.Length; i++) steps[i] = new JxMoveBy(infos[i].time, infos[i].direction.X, infos[i].direction.Y, 0);
        steps[^1] = new JxCallFunc(() => isElementShaking = false);
        childNode!.Owner.RunActions(steps);
    }

    /// <summary>Brings the meshes up to date, so that the mask finds all their materials.</summary>
    public void PrepareForMask()
    {
        anim?.LateRefresh();
        anim?.LateRefresh();
        if (element!.type is ElementType.Clock) ClockNumber?.PrepareForMask();
    }

    /// <summary>Goes up and comes down again.</summary>
    protected void Jump(SceneObject item, float height, JxFiniteTimeAction grow, JxFiniteTimeAction shrink)
    {
        isJumping = true;
        item.RunActions(
            new JxSpawn(new JxMoveBy(HalfJump, 0, height, 0), grow),
            new JxSpawn(new JxMoveBy(HalfJump, 0, -height, 0), shrink),
            new JxCallFunc(() => isJumping = false));
    }

    protected bool IsJumping => isJumping;

    private void FlutterBelow()
    {
        PlayAffectedAni();
        Owner.RunActions(new JxDelayTime(0.867f), new JxCallFunc(() =>
        {
            if (anim?.AnimationName == "affected") ShowStillAnim();
            isJumping = false;
        }));
    }

    private static string? SuckedBy(Direction mower) => mower switch
    {
        Direction.Up => "_x",
        Direction.Down => "_s",
        Direction.Left => "_y",
        Direction.Right => "_z",
        _ => null,
    };
}
