namespace Velvet.Tools.Skeletons;

/// <summary>What fills a cell of the board of the house and stays there: it loses something at each hit, or fills up and gives something.</summary>
public sealed partial class Blocks : Family
{
    public override string Page => "Level/Elements/blocks";

    public override IReadOnlyList<string> Drawings => ["content/skeletons/grid"];

    public override IEnumerable<Rig> Make() => Pieces.Made(
        Waffles, Buttons, ButtonLines, Crates, Cheeses, Mice, Stones, Statues, Lamps, CuckooClocks, Telephones, Locks, Imps,
        CottonCandy, CottonMakers, JamJars, PopcornBuckets, BubbleNozzles, BubblePipes, Wells, Wishes,
        () => Standing("Level/Elements/PowerSupply", "power-supply"), Bulbs, () => Standing("Level/Elements/Book", "book"),
        Walls, Portals, Exits);

    private static PieceRig Standing(string path, string drawing) => new PieceRig(path).Shown(drawing).Moves(PieceMoves.Stands);

    /// <summary>A hit: it shakes, and changes its picture at the brightest moment; without another picture it bursts.</summary>
    private static void Breaks(PieceRig rig, string name, string before, string? after, float seconds) => rig.Moves(name, a =>
    {
        PieceMoves.Shudder(a, seconds * 0.6f);
        a.Flash(0.28f);
        if (after is null)
        {
            a.Scale("root", (0, 1, 1), (0.07f, 0.9f, 0.9f), (0.16f, 1.16f, 1.16f), (0.3f, 0.02f, 0.02f), (seconds, 0.02f, 0.02f));
            rig.Change(a, (0, before));
            return;
        }
        a.Squash("base", 0, 0.09f, seconds * 0.6f);
        rig.Change(a, (0, before), (0.11f, after));
    });

    private static void Shows(PieceRig rig, float seconds, string prefix = "")
    {
        rig.Moves(prefix + "show", a => PieceMoves.Show(a, seconds));
        rig.Moves(prefix + "flying", PieceMoves.Fly);
    }
}
