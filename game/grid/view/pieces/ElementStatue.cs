using MySkel;

namespace Velvet.GridCore;

/// <summary>A statue that loses a piece with each bang.</summary>
public sealed class ElementStatue : Element
{
    private const string Bang = "strike";

    public override void ShowStillAnim() => PlayOnce(element!.hp > 0 ? $"still_{element.hp}" : "still");

    /// <summary>While a bang is shown the view stays as it is: the new state follows at its end.</summary>
    public override void UpdateView()
    {
        if (anim?.AnimationName?.StartsWith(Bang, StringComparison.Ordinal) != true) base.UpdateView();
    }

    public override void OnHPChange()
    {
        var (hp, lastHp) = (element!.hp, element.lastHp);
        base.OnHPChange();
        if (hp >= lastHp) return;
        SoundManager_N.Instance?.PlaySoundStatue(hp > 0 ? SoundManager_N.StatueSoundType.Decrease : SoundManager_N.StatueSoundType.Clear);
        PlayOnce($"strike_{lastHp}_{hp}");
    }

    protected override void OnAnimCompleteDelegate(TrackEntry entry)
    {
        if (!element!.isDead && entry.Animation.Name.StartsWith(Bang, StringComparison.Ordinal)) ShowStillAnim();
    }
}
