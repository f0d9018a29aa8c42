/*
 * Shows each change of hp as a timed animation: Turn picks the sound, the animation and its length
 * from the new hp, and the inherited FinishHitAfter brings in the new state once that time is
 * over.
 */
namespace Velvet.GridCore;

/// <summary>A cuckoo clock: open after the first hit, and shut again unless a second one comes soon.</summary>
public sealed class ElementCuckooClock : Element
{
    public override void ShowClickAnim()
    {
        if (anim?.AnimationName != "open") base.ShowClickAnim();
    }

    /// <summary>
    /// A rise in hp is animated too, unlike in Element: going from 1 to 2 plays "close" and updates
    /// after 0.767 seconds.
    /// </summary>
    public override void OnHPChange()
    {
        if (element!.hp == element.lastHp) return;
        var seconds = Turn(element.hp);
        EffectController.current?.PlayElimElementEffect(this);
        FinishHitAfter(seconds);
    }

    private float Turn(int hp)
    {
        var sounds = SoundManager_N.Instance;
        switch (hp)
        {
            case 0:
                sounds?.PlaySoundCuckoo(SoundManager_N.CuckooSoundType.Clear);
                ShowElimAnim();
                return 0.5f;
            case 1:
                sounds?.PlaySoundCuckoo(SoundManager_N.CuckooSoundType.Open);
                PlayOnce("open");
                return 1.333f;
            default:
                sounds?.PlaySoundCuckoo(SoundManager_N.CuckooSoundType.Close);
                PlayOnce("close");
                return 0.767f;
        }
    }
}
