namespace Velvet.GridCore;

/// <summary>What falls in after a level is won: plain jellies in the colours that it had, or in all where it named none.</summary>
public sealed class CommonItemGenerator(IEnumerable<ElementColor> known)
{
    private static readonly ElementColor[] Jellies = [.. Enum.GetValues<ElementColor>().Where(IsOfJelly)];

    private readonly ElementColor[] colours = known.Where(IsOfJelly).Order().ToArray() is { Length: > 0 } some ? some : Jellies;

    public ElementModel GenerateElementModel() => ElementModel.CreateJelly(colours[RandomSource.Range(0, colours.Length)]);

    private static bool IsOfJelly(ElementColor colour) => colour is >= ElementColor.Red and <= ElementColor.Pink;
}
