namespace Velvet.Developer;

/// <summary>What a <see cref="Theme"/> remembers.</summary>
public sealed class ThemeData
{
    public int imsi;
}
