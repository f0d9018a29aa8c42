/*
 * Turns a level's table entry into the goals, moves and options of a MapData, and writes goals and
 * options back as text. The constructors reach it through Read, which sets the goal kind before
 * anything else, then takes goals, boards and options. ReadOption needs that kind to decide which
 * options count, and GetParamJsonFormat chooses what it writes by the same kind.
 */
namespace Velvet.ChipCore;

public sealed partial class MapData
{
    /// <summary>The goals as the level table holds them.</summary>
    public string GetCollectJsonFormat() =>
        string.Join(',', collectBlocks.Where(static goal => goal.blockType != "" && goal.count > 0).Select(static goal => $"{goal.blockType}:{goal.count}"));

    /// <summary>The options as the level table holds them.</summary>
    public string GetParamJsonFormat() => (reducingMoveCount > 0 ? $"ReducingMoveCount:{reducingMoveCount}," : "") + target switch
    {
        GoalTarget.BringDown or GoalTarget.CollectCracker => $"KeepShow:{keepShowBringDownObjectCount},Prob:{string.Join('/', dropBringDownProb)}",
        GoalTarget.RescueVS => $"ThrowProb:{string.Join('/', bossThrowObsProbs)}",
        GoalTarget.Digging => $"Direction:{diggingScrollDirection}",
        _ => "",
    };

    private void Read(PacketGameLevelData level)
    {
        // The board lookup below needs the number from the table; for a repeated level the public
        // constructor then puts the requested number in its place.
        gid = level.gid;
        target = (GoalTarget)level.game_mode;
        moveCount = orgMoveCount = level.move_count;
        ReadGoals(level.collect_data);
        // A level without boards gets an empty list, not a blank board; CanBePlayed goes by that
        // count to leave it out.
        listBoardData = dicArrayServerMapData.TryGetValue(gid, out var boards) ? [.. boards.Select(static board => new MapBoardData(board))] : [];
        if (string.IsNullOrEmpty(level.map_mode)) return;
        foreach (var option in level.map_mode.Split(',')) ReadOption(option);
    }

    private void ReadGoals(string? text)
    {
        if (string.IsNullOrEmpty(text)) return;
        var goals = text.Split(',');
        for (var i = 0; i < goals.Length; i++)
        {
            // A piece that is not exactly a type and a count is skipped, yet its slot stays blank:
            // in "N1:20,x,O1:10" the last goal lands in slot 2.
            if (goals[i].Split(':') is not [var type, var count]) continue;
            // Slots go by position in the text, so a well-formed fifth piece throws, and
            // CanBePlayed then leaves the level out.
            if (i >= MaxCollect) throw new FormatException($"{goals.Length} goals are too many");
            (collectBlocks[i].blockType, collectBlocks[i].count) = (type, CompactText.Number(count));
        }
    }

    /// <summary>What its kind has no use for is passed over.</summary>
    private void ReadOption(string option)
    {
        if (After("ReducingMoveCount") is { } moves) reducingMoveCount = CompactText.Number(moves);
        switch (target)
        {
            case GoalTarget.BringDown or GoalTarget.CollectCracker:
                // From "KeepShow:2" After cuts the eight letters and the colon, leaving "2"; an
                // option of another name gives null and changes nothing.
                if (After("KeepShow") is { } shown) keepShowBringDownObjectCount = CompactText.Number(shown);
                if (After("Prob") is { } kinds) CompactText.Fill(dropBringDownProb, kinds);
                break;
            case GoalTarget.RescueVS:
                if (After("ThrowProb") is { } thrown) CompactText.Fill(bossThrowObsProbs, thrown);
                break;
            case GoalTarget.Digging:
                if (After("Direction") is { } direction) diggingScrollDirection = CompactText.Number(direction);
                break;
        }

        // The name ends with a colon.
        string? After(string name) => option.StartsWith(name, StringComparison.Ordinal) ? option[Math.Min(option.Length, name.Length + 1)..] : null;
    }
}
