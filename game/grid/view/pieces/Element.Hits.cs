using Velvet.Actions;
using static Velvet.Ui.SoundManager_N;

namespace Velvet.GridCore;

/// <summary>How pieces bear hits and go.</summary>
public partial class Element
{
    /// <summary>The model has changed, but the view still shows how.</summary>
    [Fresh] private bool onHpChangeLater;

    private const float SwellTime = 0.08f;
    private const float SwollenSize = 1.2f;

    internal bool HidesAntique => Cell?.collectionModel is { type: CollectionType.Antique };
    internal bool HidesMouse => Cell is { HasMice: true };
    internal bool MouseIsOnItsWay => Cell?.MouseState is MouseState.MouseMoving;

    public override void OnHPChange()
    {
        if (element!.hp >= element.lastHp)
        {
            base.OnHPChange();
            return;
        }
        var seconds = Look.Hit(this);
        EffectController.current?.PlayElimElementEffect(this);
        if (seconds > 0) FinishHitAfter(seconds);
        else base.OnHPChange();
    }

    /// <summary>Swells, and is gone when its blast shoots out.</summary>
    public void SwellAway() => Owner.RunActions(new JxScaleTo(SwellTime, SwollenSize), new JxCallFunc(Hide));

    /// <summary>The countdown of a maker has changed.</summary>
    public void OnTriggerCDChange()
    {
        Look.Count?.Invoke(this);
        EffectController.current?.PlayElimElementEffect(this);
    }

    /// <summary>A maker gives out what it has made.</summary>
    public void ShowTriggerAnim() => Look.GiveOut?.Invoke(this);

    public void ShowElimAnim()
    {
        // A jelly that a lawnmower is drawing in goes with that movement.
        var isSuckedIn = element!.isSupportMoveToLawnmower && anim?.AnimationName?.StartsWith(SuckedIn, System.StringComparison.Ordinal) == true;
        if (!isSuckedIn) PlayOnce(Look.Farewell(this));
    }

    /// <summary>Flies off when the level still wants it.</summary>
    public string GetEliminateAnimName() =>
        LevelController.current?.level?.CheckThenGetRemainNumOfTarget(ItemType_N.Element, (int)element!.type, element.color) >= 1
            ? "eliminate_collect"
            : "eliminate";

    public void ShowAntiqueBoxElimAnim() => PlayOnce($"antiquebox_broken_{element!.hp + 1}{AntiqueSuffix(element.hp)}");

    public void ShowClockElimAnim([Names<MySkel.Animation>] string name)
    {
        QuickChangeZ(-0.01f);
        PlayOnce(name);
        ClockNumber?.Hide(0.4f);
    }

    public void QuickChangeZ(float offset) => Transform.LocalPosition += new Vector3(0, 0, offset);

    internal string AntiqueSuffix(int hp) => hp != 1 ? "" : HidesAntique ? "_has" : "_none";

    internal float HitWaffle()
    {
        // A second hit begins where the first one would have ended.
        if (ForgetHit()) SetAnimSkin($"Waffle{element!.hp + 1}", null, false, 0);
        ShowElimAnim();
        return 0.7f;
    }

    internal float HitCottonCandy()
    {
        Owner.Active = true;
        PlayOnce("cottin_break");
        return 0.3f;
    }

    internal float HitAntiqueBox()
    {
        ShowAntiqueBoxElimAnim();
        return 0.633f;
    }

    internal float HitClock()
    {
        ShowClockElimAnim("eliminate");
        return 0.57f;
    }

    /// <summary>Plays a hit in place of the one that is still being shown.</summary>
    internal float HitWith([Names<MySkel.Animation>] string name, float seconds)
    {
        ForgetHit();
        PlayOnce(name);
        return seconds;
    }

    internal void CountStrike()
    {
        UpdateAnimSkin("strike", loop: false, 0);
        Owner.RunActions(new JxDelayTime(0.4f), new JxCallFunc(ShowStillAnim));
    }

    internal void LaunchJam()
    {
        PlayOnce("launch");
        Owner.RunActions(new JxDelayTime(0.74f), new JxCallFunc(UpdateView));
        EffectController.current?.ShowEffectAndDestroy("Effects/Particle/jam/jam_launch", row, col, 0, 1.5f);
    }

    internal void CountPopcorn()
    {
        if (element!.triggerCD >= 0) PlayThenUpdate($"broken_{2 - element.triggerCD}_{3 - element.triggerCD}", 0.9f);
    }

    internal void GiveOutPopcorn() => PlayThenUpdate("broken_3_0", 0.87f);

    internal float HitFlyMob()
    {
        if (element!.hp > 0) PlayOnce("hit");
        else ShowElimAnim();
        return element.hp > 0 ? 0.467f : 0.767f;
    }

    internal float HitUmbrella()
    {
        var (got, shown) = (element!.umbrellaColorsGot, element.umbrellaColorsNum);
        if (ForgetHit()) umbrellaView!.UpdateView(got, shown);
        umbrellaView!.ShowColor(got, shown);
        ShowAnim("strike", loop: false, setUpPose: false);
        SoundManager_N.Instance?.PlayUmbrellaSound(UmbrellaSoundType.Match);
        if (!element.isDead) return 1.14f;
        AddAnim("eliminate", loop: false, 0.8f);
        return 3.68f;
    }

    /// <summary>Shows the new state after some seconds, unless another hit comes first.</summary>
    protected void FinishHitAfter(float seconds)
    {
        onHpChangeLater = true;
        Owner.RunAction(new JxSequence(new JxDelayTime(seconds), new JxCallFunc(CallBaseOnHPChange)) { Tag = OnHpChangeTag });
    }

    /// <summary>Shows the new state at once, if a hit is still being shown.</summary>
    private void FinishHit()
    {
        if (ForgetHit()) CallBaseOnHPChange();
    }

    /// <summary>Breaks off what a former hit shows; false when there was none.</summary>
    private bool ForgetHit()
    {
        Owner.StopAction(OnHpChangeTag);
        var wasShown = onHpChangeLater;
        onHpChangeLater = false;
        return wasShown;
    }

    private void Hide() => Owner.Active = false;

    private void CallBaseOnHPChange()
    {
        onHpChangeLater = false;
        base.OnHPChange();
    }

    private void PlayThenUpdate([Names<MySkel.Animation>] string name, float seconds)
    {
        Owner.StopAction(ActionStillLater);
        PlayOnce(name);
        Owner.RunAction(new JxSequence(new JxDelayTime(seconds), new JxCallFunc(UpdateView)) { Tag = ActionStillLater });
    }
}
