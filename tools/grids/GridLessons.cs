/*
 * Turns the lessons of levels into numbered tutorial steps, a JSON object for each. Table goes
 * through the levels, StepsOf numbers the lessons of one level and links them by nextIndex, and
 * Look or Act fills in what depends on the kind of lesson. Levels with an id above
 * LevelRoad.LastLevel get no steps.
 */
using System.Text.Json.Nodes;
using Velvet.GridCore;
using Velvet.Tutorials;

namespace Velvet.Tools.Grids;

/// <summary>The table of all lessons, which the game walks through step by step.</summary>
public static class GridLessons
{
    /// <summary>Each level has a hundred numbers for its steps.</summary>
    private const int StepsOfLevel = 100;

    public static JsonObject Table(IEnumerable<(int Id, GridLevel Level)> levels)
    {
        var steps = from level in levels
                    where level.Id <= LevelRoad.LastLevel
                    from step in StepsOf(level.Level, level.Id)
                    select KeyValuePair.Create($"lv{level.Id}_{step["tutoIndex"]}", (JsonNode?)step);
        return new() { ["tutoConf"] = new JsonObject(steps) };
    }

    /// <summary>The key of what is said at a step.</summary>
    public static string WordsOf(int step) => $"grid-{step}";

    private static IEnumerable<JsonObject> StepsOf(GridLevel level, int id)
    {
        // With the own number 7 the steps are 701, 702 and so on, and the last one points on to
        // 801. More than 100 lessons would run into the numbers of the next level.
        var (first, moves) = (LevelRoad.OwnNumber(id) * StepsOfLevel + 1, 0);
        foreach (var (index, lesson) in level.Lessons.Index())
        {
            var isLast = index == level.Lessons.Count - 1;
            var step = new JsonObject
            {
                ["id"] = first + index,
                ["tutoIndex"] = first + index,
                ["nextIndex"] = isLast ? first + StepsOfLevel : first + index + 1,
                ["resetIndex"] = first,
                ["actLv"] = id - 1,
                ["actScene"] = TutorObj.Level,
                ["trigger"] = TutorStep.AfterMoves,
                ["tiggermove"] = moves,
                ["isMask"] = 1,
                ["npc"] = lesson.IsByKaya ? 2 : 1,
                ["desc"] = WordsOf(first + index),
                ["introPos"] = 2,
            };
            if (lesson.Kind == "look") Look(step, lesson.Target, isLast);
            else Act(step, lesson, level.Boards[0].Rows);
            yield return step;
            // Looks and the spoon do not count as moves. A swap followed by two looks gives
            // tiggermove 0, 1 and 1.
            if (lesson.Kind is "swap" or "touch") moves++;
        }
    }

    /// <summary>Nothing moves while somebody reads, so the next step follows at once.</summary>
    private static void Look(JsonObject step, string target, bool isLast)
    {
        (step["tutoType"], step["isBlock"], step["touchDelay"], step["actNext"]) = (TutorLayer.DISPLAY_TYPE, 1, FirstSight.ReadingTime, isLast ? 0 : 1);
        if (TutorObj.Names[TutorObj.Level].Contains(target)) (step["gameObjNames"], step["arrowDir"]) = (new JsonArray(target), 3);
        else (step["showCenterBox"], step["img"]) = (1, target);
    }

    private static void Act(JsonObject step, GridLesson lesson, int rows)
    {
        var isProp = lesson.Kind == "spoon";
        step["tutoType"] = isProp ? TutorLayer.USE_PROP : TutorLayer.SWAP_TYPE;
        step["hightCells"] = Cells();
        // Cells is called a second time because a JSON node can have only one parent.
        if (!isProp) step["ctrlCells"] = Cells();
        // The prop lies where words usually stand.
        else (step["gameObjNames"], step["introPos"], step["introOffest"]) = (new JsonArray("propSpoon"), 3, -12);

        // Lessons count from 1 at the upper left, column first; the table counts from 0 at the
        // bottom, row first. On 9 rows, column 5 and row 6 become [3, 4].
        JsonArray Cells() => new([.. lesson.Cells.Select(cell => (JsonNode)new JsonArray(rows - cell.Row, cell.Column - 1))]);
    }
}
