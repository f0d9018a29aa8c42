using Velvet.GridCore;

namespace Velvet.Ui;

/// <summary>What touched pieces sound like.</summary>
public sealed partial class SoundManager_N
{
    /// <summary>Two pieces answer a touch.</summary>
    public void PlayTapOnElementSound(ElementType elementType)
    {
        if (elementType is ElementType.EndlessWell) PlaySound("Harp_Tap_On_Ver_1_Nrm");
        else if (elementType is ElementType.PopcornBucket) PlaySound("Purple_Box_Tap_On_Ver_1_Nrm");
    }
}
