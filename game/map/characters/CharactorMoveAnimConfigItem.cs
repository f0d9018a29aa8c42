namespace Velvet.HomeMap;

/// <summary>How somebody gets about: animations, and units a second with each.</summary>
public sealed record CharactorMoveAnimConfigItem(
    float walkSpeed, string walkAnim, float runSpeed, string runAnim, string DecenStairsAnim, string ClimbStairsAnim)
{
    public IEnumerable<string> Animations => new[] { walkAnim, runAnim, DecenStairsAnim, ClimbStairsAnim }.Where(static name => name.Length > 0);

    public float GetSpeed(string anim) => anim == runAnim ? runSpeed : walkSpeed;
}
