namespace Velvet.GridCore;

/// <summary>The description of a piece that can fall in. There is one of each: <see cref="ElementPrototypeHelper"/> hands them out.</summary>
public sealed class ElementPrototype(ElementType etype, ElementColor ecolor, int sub, int elemHp)
{
    public ElementType Type { get; } = etype;
    public ElementColor Color { get; } = ecolor;
    public int SubType { get; } = sub;
    public int Hp { get; } = elemHp;

    /// <summary>The description that leaves the colour or the shape open, and for which this one stands in: what falls in counts for both.</summary>
    public ElementPrototype? CountedEp { get; set; }

    /// <summary>It lacks a colour or a shape: one of its substitutes falls in.</summary>
    public bool IsNotSpawnable { get; } = etype is ElementType.MusicNote ? sub == 0 : PieceKinds.Of(etype).NeedsColor && ecolor is ElementColor.None;

    public static ElementPrototype Create(ElementType etype, ElementColor ecolor, int sub, int elemHp) => new(etype, ecolor, sub, elemHp);

    public bool ShallowMatches(ElementType etype, ElementColor ecolor, int sType) => Type == etype && Color == ecolor && SubType == sType;

    public bool DeepMatches(ElementType etype, ElementColor ecolor, int sType, int hhp) => ShallowMatches(etype, ecolor, sType) && Hp == hhp;

    public override string ToString() =>
        $"[ElementPrototype: {Type}, {Color}, Subtype:{SubType}, Hp:{Hp}]"
        + (IsNotSpawnable ? "   (non-spawnable!)" : "") + (CountedEp is null ? "" : $"  Counts on:{CountedEp}");
}
