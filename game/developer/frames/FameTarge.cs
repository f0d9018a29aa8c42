namespace Velvet.Developer;

/// <summary>Asks for 60 pictures a second while its scene is there.</summary>
public sealed class FameTarge : Component
{
    private const int Wished = 60;

    protected override void OnFirstFrame() => Screen.MostPictures = Wished;
}
