namespace Velvet.ChipCore;

/// <summary>Blocks that no level brings along.</summary>
public sealed partial class BoardManager
{
    /// <summary>Lays a ribbon from cell to neighbouring cell, in the place of what they hold. A knot has a place on the way and a number of layers.</summary>
    public static List<Ribbon> LayRibbon(IReadOnlyList<Slot> way, params IEnumerable<(int Place, int Level)> knots)
    {
        List<Ribbon> chain = [];
        for (var i = 0; i < way.Count; i++)
        {
            var name = Joint(way[i], way.ElementAtOrDefault(i - 1), way.ElementAtOrDefault(i + 1));
            var piece = Lay<Ribbon>("Ribbon_" + name, way[i]);
            piece.Initialize(name);
            if (i > 0) (piece.prevRibbon, chain[^1].nextRibbon) = (chain[^1], piece);
            chain.Add(piece);
        }
        foreach (var (place, level) in knots) chain[place].CreateKnot(level, chain[place].curRibbonName);
        return chain;
    }

    public static ConnectionObj LayLantern(Slot cell)
    {
        var lantern = Lay<ConnectionObj>(RibbonTemplates.Lantern, cell);
        lantern.Initialize();
        return lantern;
    }

    private static T Lay<T>([Names<SceneObject>(ContentAssistant.Folder)] string template, Slot cell) where T : BlockInterface
    {
        if (cell.GetChip() is { } chip) Remove(chip);
        World.Destroy(cell.GetBlock()?.Owner);
        var block = NewBlock<T>(template, typeof(T).Name + "_", cell);
        cell.SetBlock(block);
        return block;
    }

    /// <summary>The sides that a piece joins: "H", "V", a corner such as "BL", or an end such as "ST".</summary>
    private static string Joint(Slot cell, Slot? before, Slot? after)
    {
        var near = new[] { before, after }.OfType<Slot>().ToList();
        var up = near.Exists(other => other.y > cell.y) ? "T" : near.Exists(other => other.y < cell.y) ? "B" : "";
        var across = near.Exists(other => other.x > cell.x) ? "R" : near.Exists(other => other.x < cell.x) ? "L" : "";
        if (near.Count == 1) return "S" + up + across;
        return across == "" ? "V" : up == "" ? "H" : up + across;
    }
}
