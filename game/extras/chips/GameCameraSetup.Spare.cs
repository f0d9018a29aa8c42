namespace Velvet.ChipCore;

/// <summary>Another range of screens.</summary>
public sealed partial class GameCameraSetup
{
    /// <summary>From now on the view loses height more slowly as the screen gets wider.</summary>
    public void ExecuteCamera()
    {
        (narrowest, range) = (0.36f, 0.64f);
        Fit();
    }
}
