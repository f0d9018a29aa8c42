namespace Velvet.Extras;

/// <summary>How a colour ramp is drawn: its colours, how many steps it has, and where it begins.</summary>
public sealed class RampAsset : DataAsset
{
    public Gradient gradient = new();
    public int size = 16;

    /// <summary>From the lower edge upwards, not from left to right.</summary>
    public bool up;

    /// <summary>Replaces a picture that was drawn before.</summary>
    public bool overwriteExisting = true;
}
