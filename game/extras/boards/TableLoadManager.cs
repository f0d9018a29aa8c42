/*
 * Runs the table loaders one after another in a routine that Init starts, pausing after each so
 * that the bar can move on. Creation only sets the bar to zero; isStateEnd turns true after the
 * last pause.
 */
using System.Collections;
using Velvet.BoardCore;

namespace Velvet.Extras;

/// <summary>Loads the tables of the board before the player's eyes, one a step.</summary>
public sealed class TableLoadManager : Component
{
    public required ProgressBar Progress { get; init; }

    public bool isStateEnd { get; private set; }

    public void Init() => StartRoutine(Process());

    protected override void OnCreate() => Progress.Value = 0;

    private IEnumerator Process()
    {
        var tables = TableDataManager.Instance;
        Action[] loads =
        [
            tables.Load_LocalizingTable, tables.Load_GateWay, tables.Load_GoldBox, tables.Load_Shop, tables.Load_DailyReward,
            tables.Load_FoodTruck, tables.Load_MissionGold, tables.Load_BuyGold, tables.Load_Achivement,
        ];
        for (var i = 0; i < loads.Length; i++)
        {
            loads[i]();
            // Counts the table just loaded, so the first of nine shows 1/9 and the last exactly 1.
            // The float keeps the division from being cut to a whole number.
            Progress.Value = (i + 1f) / loads.Length;
            yield return null;
        }
        isStateEnd = true;
    }
}
