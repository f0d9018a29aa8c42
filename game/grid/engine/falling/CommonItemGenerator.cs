namespace Velvet.GridCore;

/// <summary>What falls in after a level is won: plain jellies of every colour.</summary>
public sealed class CommonItemGenerator
{
    private static readonly ElementColor[] Jellies = [.. Enum.GetValues<ElementColor>().Where(IsOfJelly)];

    public ElementModel GenerateElementModel() => ElementModel.CreateJelly(Jellies[RandomSource.Range(0, Jellies.Length)]);

    private static bool IsOfJelly(ElementColor colour) => colour is >= ElementColor.Red and <= ElementColor.Pink;
}
