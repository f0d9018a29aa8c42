/*
 * Fills a board from the texts of its table row: road, colours, moving and turning areas,
 * generator lists and tutorial cells. The constructor calls each reader once, and ReadDrops has to
 * come after ReadCells, since it fills only generators that the words G and GS have put into the
 * dictionaries. An absent text leaves the defaults of the fields. A text of the wrong form mostly
 * throws, so that no board is made, whereas tutorial items that do not fit are passed over.
 */
namespace Velvet.ChipCore;

/// <summary>Reads what a board has beside its cells.</summary>
public sealed partial class MapBoardData
{
    /// <summary>"04:84": from column 0, row 4 to column 8, row 4. A longer part leaves its gate out.</summary>
    private void ReadRoad(string? text)
    {
        if (CompactText.IsAbsent(text)) return;
        if (text!.Split(':') is not [{ Length: >= 2 } enter, { Length: >= 2 } exit, ..]) throw CompactText.Misread(text);
        // A board without a road is written as "-1-1:-1-1"; both parts have four characters, so
        // the gates keep their -1.
        if (enter.Length == 2) (gateEnterX, gateEnterY) = (CompactText.Digit(enter, 0), CompactText.Digit(enter, 1));
        if (exit.Length == 2) (gateExitX, gateExitY) = (CompactText.Digit(exit, 0), CompactText.Digit(exit, 1));
    }

    /// <summary>"25,25,25,25,0,0": how often each colour falls.</summary>
    private void ReadColours(string? text)
    {
        if (CompactText.IsAbsent(text)) return;
        var weights = text!.Split(',');
        // Six weights at most. Fewer leave the rest at their defaults: "50,50" gives 50, 50, 25,
        // 25, 0, 0.
        if (weights.Length > dropBlockProb.Length) throw CompactText.Misread(text);
        for (var i = 0; i < weights.Length; i++) dropBlockProb[i] = CompactText.Number(weights[i]);
    }

    /// <summary>"2545:32": from column 2, row 5 to column 4, row 5, three cells wide and two high.</summary>
    private void ReadMoving(string? text)
    {
        if (CompactText.IsAbsent(text)) return;
        foreach (var part in text!.Split(','))
        {
            if (part.Split(':') is not [{ Length: >= 4 } places, { Length: >= 2 } size, ..]) throw CompactText.Misread(part);
            listMovingSlot.Add(new(
                CompactText.Digit(places, 0), CompactText.Digit(places, 1), CompactText.Digit(places, 2), CompactText.Digit(places, 3),
                CompactText.Digit(size, 0), CompactText.Digit(size, 1)));
        }
    }

    /// <summary>"44:3C": three by three about column 4, row 4, clockwise.</summary>
    private void ReadRotation(string? text)
    {
        if (CompactText.IsAbsent(text)) return;
        foreach (var part in text!.Split(','))
        {
            if (part.Split(':') is not [{ Length: >= 2 } centre, { Length: >= 2 } size, ..]) throw CompactText.Misread(part);
            // Anything but C in second place turns the square anticlockwise.
            listRotationSlot.Add(new(CompactText.Digit(centre, 0), CompactText.Digit(centre, 1), CompactText.Digit(size, 0), size[1] == 'C'));
        }
    }

    /// <summary>"45=N1:0:N2H,GS|65=N1B-30:N0W-10": lists of generators, which the cells have to name too.</summary>
    private void ReadDrops(string? text)
    {
        if (CompactText.IsAbsent(text)) return;
        foreach (var list in text!.Split(','))
        {
            // Three characters hold no more than a cell and its "=", so there is nothing to set.
            if (list.Length <= 3) continue;
            if (list.StartsWith("GS|", StringComparison.Ordinal)) ReadSpecialDrops(list);
            else ReadPlainDrops(list);
        }
    }

    /// <summary>
    /// "45=N1:0:N2H" loses its first three characters, then sets drop 0 to N1 and drop 2 to N2H.
    /// The place in the list is the index, so "0" keeps a place and leaves that drop as it is.
    /// </summary>
    private void ReadPlainDrops(string list)
    {
        if (!dicGeneratorDropBlock.TryGetValue(new(CompactText.Digit(list, 0), CompactText.Digit(list, 1)), out var generator)) return;
        var tokens = list.Split(':');
        if (tokens[0].Length < 3 || tokens.Length > MapData.MaxDropList) throw CompactText.Misread(list);
        tokens[0] = tokens[0][3..];
        for (var i = 0; i < tokens.Length; i++)
            if (tokens[i] != "0") SetDrop(generator.dropBlocks[i], tokens[i]);
    }

    private void ReadSpecialDrops(string list)
    {
        if (list.Length < 5) throw CompactText.Misread(list);
        var cell = new BoardPosition(CompactText.Digit(list, 3), CompactText.Digit(list, 4));
        // Checked here because SetGeneratorSpecialDropBlock would otherwise make a generator on a
        // cell without GS.
        if (!dicGeneratorSpecialDropBlock.ContainsKey(cell)) return;
        var drops = list.Split(':');
        if (drops[0].Length < 6) throw CompactText.Misread(list);
        drops[0] = drops[0][6..];
        foreach (var drop in drops)
        {
            // The name, not the place, gives the index: "N1B-30" sets drop 18 to weight 30,
            // "N0W-10" drop 24 to weight 10. An unknown name throws.
            if (drop.Split('-') is not [var token, var weight, ..] || GetGeneratorSpecialBlockIndex(token) is not (>= 0 and var index))
                throw CompactText.Misread(drop);
            SetGeneratorSpecialDropBlock(cell, index, token, CompactText.Number(weight));
        }
    }

    /// <summary>"Tutorial:3,4,3,5".</summary>
    private void ReadParameters(string? text)
    {
        if (CompactText.IsAbsent(text)) return;
        foreach (var item in text!.Split('/'))
        {
            if (!item.StartsWith("Tutorial", StringComparison.Ordinal) || item.Split(':') is not [_, var cells]) continue;
            if (cells.Split(',') is not [var x1, var y1, var x2, var y2]) continue;
            (tutorial1X, tutorial1Y) = (CompactText.Number(x1), CompactText.Number(y1));
            (tutorial2X, tutorial2Y) = (CompactText.Number(x2), CompactText.Number(y2));
        }
    }

    /// <summary>
    /// Changes the drop in place and leaves its prob alone.
    /// </summary>
    private static void SetDrop(MapDataDropBlock drop, string token) =>
        (drop.chipType, drop.chipColor) = (MapData.GetChipTypeFromString(token), MapData.GetChipColorFromString(token));
}
