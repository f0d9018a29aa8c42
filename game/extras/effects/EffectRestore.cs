namespace Velvet.Extras;

/// <summary>Goes back to its pool some seconds after it was switched on.</summary>
public sealed class EffectRestore : BaseRestore
{
    public float RestoreTime { get; init; } = 1;

    protected override void OnEnabled() => SetRestoreTime(RestoreTime);
}
