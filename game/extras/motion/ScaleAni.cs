namespace Velvet.Extras;

/// <summary>Animations tell their animator that it may scale, or rest.</summary>
public sealed class ScaleAni : Component
{
    private const string Scales = "SCALE_CHK";

    public void ScaleAnichk() => Get<Animator>()!.SetFlag(Scales, true);
    public void Scaleidlechk() => Get<Animator>()!.SetFlag(Scales, false);
}
