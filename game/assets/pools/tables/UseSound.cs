namespace Velvet.Assets;

/// <summary>A sound that is heard with each use of its object.</summary>
public sealed class UseSound : ReusedComponent
{
    [Names<SoundClip>]
    public string Sound = "";

    protected override void Begin() => Sounds.PlayLimited(Sound);
}
