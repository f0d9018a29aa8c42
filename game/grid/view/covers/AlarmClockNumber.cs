using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>The moves that are left on an alarm clock: one digit, or two small ones.</summary>
public sealed class AlarmClockNumber : Component
{
    /// <summary>The only digit below ten, and the tens and ones from there on.</summary>
    public MySkeletonAnimation dan = null!, fu1 = null!, fu2 = null!;

    public void InitNumber(int number)
    {
        foreach (var digit in new[] { dan, fu1, fu2 }) digit.CloseAutoCheck();
        SetNumber(number);
    }

    public void SetNumber(int number)
    {
        CheckDigitActive(number);
        if (number < 10)
        {
            Show(dan, number);
            return;
        }
        Show(fu1, number / 10);
        Show(fu2, number % 10);
    }

    /// <summary>Each digit turns over into its next one; ten counts as one digit on its way to nine.</summary>
    public void PlayCountDownAnim(int from, int to)
    {
        CheckDigitActive(to);
        if (to < 10)
        {
            Turn(dan, to == 9 ? 10 : from % 10, to);
            return;
        }
        Turn(fu1, from / 10, to / 10);
        Turn(fu2, from % 10, to % 10);
    }

    /// <summary>Brings the meshes up to date, so that the mask finds all their materials.</summary>
    public void PrepareForMask()
    {
        foreach (var digit in new[] { dan, fu1, fu2, dan, fu1, fu2 }) digit.LateRefresh();
    }

    public void Hide(float seconds)
    {
        CancelCalls(HideAll);
        if (seconds > 0) CallLater(HideAll, seconds);
        else HideAll();
    }

    /// <summary>The next clock from the pool shows its number again.</summary>
    protected override void OnEnabled() => CancelCalls(HideAll);

    private void CheckDigitActive(int number) => (dan.Owner.Active, fu1.Owner.Active, fu2.Owner.Active) = (number < 10, number >= 10, number >= 10);

    private void HideAll() => dan.Owner.Active = fu1.Owner.Active = fu2.Owner.Active = false;

    private static void Show(MySkeletonAnimation digit, int number)
    {
        digit.initialSkinName = $"{number}";
        digit.Skeleton!.SetSkin(digit.initialSkinName);
        digit.Skeleton.SetToSetupPose();
        digit.Owner.ShowSkelAnim("still", loop: false);
    }

    private static void Turn(MySkeletonAnimation digit, int from, int to) => digit.Owner.ShowSkelAnim($"{from}_{to}", loop: false);
}
