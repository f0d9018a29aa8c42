using MySkel;

namespace Velvet.GridCore;

/// <summary>A telephone; one of them rings at a time, and only that one can be hit.</summary>
public sealed class ElementTelephone : Element
{
    private const float DelayBeforeRing = 0.2f;

    public void BeginRing() => CallLater(Ring, DelayBeforeRing);

    public void RingOff()
    {
        CancelCalls(Ring);
        PlayOnce("strike_2");
    }

    public bool IsCurrentTelephone() => LevelController.current?.level?.currGrid?.IsCurrentTelephone(element) == true;

    /// <summary>Nobody rings before the level has begun.</summary>
    public override void ShowStillAnim()
    {
        if (IsCurrentTelephone() && LevelController.current!.PlayStep is not (LevelPlayStep.None or LevelPlayStep.Start)) PlayLoop("still_2");
        else PlayOnce("still_1");
    }

    public override void ShowClickAnim()
    {
        if (IsCurrentTelephone()) SoundManager_N.Instance?.PlaySoundTelephone(SoundManager_N.TelephoneSoundType.Ring);
        ShowAnim("click", loop: false, setUpPose: false);
    }

    public override void OnHPChange()
    {
        base.OnHPChange();
        if (element!.isDead) SoundManager_N.Instance?.PlaySoundTelephone(SoundManager_N.TelephoneSoundType.Clear, 0.05f);
    }

    protected override void OnAnimCompleteDelegate(TrackEntry entry)
    {
        base.OnAnimCompleteDelegate(entry);
        if (entry.Animation.Name is "strike_1" or "strike_2") ShowStillAnim();
    }

    protected override void InitView()
    {
        base.InitView();
        CancelCalls(Ring);
        if (IsCurrentTelephone()) EventManager.RegisterEvent(LevelController.LEVEL_DOSTART_EVENT, ShowStillLevelBegin);
    }

    protected override void OnDisabled() => EventManager.UnregisterEvent(LevelController.LEVEL_DOSTART_EVENT, ShowStillLevelBegin);

    private void Ring() => PlayOnce("strike_1");

    private void ShowStillLevelBegin()
    {
        EventManager.UnregisterEvent(LevelController.LEVEL_DOSTART_EVENT, ShowStillLevelBegin);
        ShowStillAnim();
    }
}
