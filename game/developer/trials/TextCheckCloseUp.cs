namespace Velvet.Developer;

/// <summary>The same for texts with names in them.</summary>
public sealed class TextCheckCloseUp : TextCheck
{
    public override void CheckText() => Check(FormateString);
}
