namespace Velvet.Developer;

/// <summary>A <see cref="TextCheck"/> for texts with names in them.</summary>
public sealed class TextCheckCloseUp : TextCheck
{
    public override void CheckText() => Check(FormateString);
}
