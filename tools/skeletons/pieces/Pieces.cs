namespace Velvet.Tools.Skeletons;

/// <summary>What falls and is swapped on the boards, and what lies over and below it: a usual board is drawn in few calls.</summary>
public sealed partial class Pieces : Family
{
    /// <summary>By their numbers, from 1 on.</summary>
    internal static readonly string[] Colours = ["red", "blue", "green", "yellow", "purple", "brown", "pink"];

    public override string Page => "Level/Elements/pieces";

    public override IReadOnlyList<string> Drawings => ["content/skeletons/grid"];

    public override IEnumerable<Rig> Make() => Made(
        Jellies, MarkedJellies, Keys, Bombs, Sweets, Notes, Fireworks, Clocks, ClockDigits,
        Tickets, CarpetRolls, Additions, Pretzels, Containers, IceBlocks, Chains, ChainBreaks,
        Markers, LightRoads, RollingCarpets);

    internal static IEnumerable<Rig> Made(params System.Func<PieceRig>[] recipes) => recipes.AsParallel().AsOrdered().Select(recipe => recipe().Make());

    /// <summary>One skin a colour, each from its drawing.</summary>
    internal static PieceRig Coloured(PieceRig rig, string skin, string drawing, string end = "", System.Action<System.Xml.Linq.XElement>? edit = null)
    {
        foreach (var (i, colour) in Colours.Index()) rig.Skin($"{skin}{i + 1}{end}", $"{drawing}-{colour}", edit);
        return rig;
    }

    /// <summary>What comes forward when it was collected, and flies to its goal.</summary>
    internal static PieceRig Collected(string path, string drawing) => new PieceRig(path).Shown(drawing)
        .Moves(PieceMoves.Stands).Moves("show", a => PieceMoves.Show(a, 0.933f)).Moves("flying", PieceMoves.Fly);
}
