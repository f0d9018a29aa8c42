namespace Velvet.GridCore;

/// <summary>What falls in after a level is won: plain jellies of every colour.</summary>
public sealed class CommonItemGenerator
{
    public ElementModel GenerateElementModel() => ElementModel.CreateJelly((ElementColor)RandomSource.Range((int)ElementColor.Red, (int)ElementColor.Pink + 1));
}
