/*
 * Meters food onto the board from private copies of the food goals, whose counts are pieces still
 * to be made, not still to be collected. FoodSetting prepares them for a stage, MissionInterval
 * advances the wait with each move, and CreatFoodItem makes a piece once the wait is over.
 * CreatFoodItemApply books each piece.
 */
namespace Velvet.BoardCore;

/// <summary>Puts food on the board, in waves, until there is enough for every goal.</summary>
public sealed partial class MissionManager
{
    private readonly List<MissionInfo> listMsInfoFood = [];
    private bool foodSpawn;
    private int foodInterval;
    private int foodSpawnCnt;

    /// <summary>Counts an accepted move.</summary>
    public void MissionInterval()
    {
        if (!CSD.isFoodMission) return;
        // A wave stays open until the next move, which already counts towards the new wait: with
        // food_Interval 3, the third move makes food due again.
        if (foodSpawn) (foodSpawn, foodInterval, foodSpawnCnt) = (false, 0, 0);
        if (FoodItem.m_Count < CSD.food_MaxExist) foodInterval++;
    }

    /// <summary>Makes food at a cell when some is due.</summary>
    public bool CreatFoodItem(Board bd, bool istop)
    {
        if (!CSD.isFoodMission || istop && !CSD.foodSpawnLine[bd.X]) return false;
        if (FoodItem.m_Count >= CSD.food_MaxExist || foodInterval < CSD.food_Interval || foodSpawnCnt >= CSD.food_SpawnCnt) return false;
        var wanted = listMsInfoFood.FindAll(static goal => goal.count > 0);
        if (wanted.Count == 0) return false;
        // Needs both enums to list the foods in the same order, as only the offset carries over.
        var type = ItemType.Misson_Food1 + (wanted[RandomSource.Range(0, wanted.Count)].kind - MissionKind.StrawberryCake);
        bd.GenItem(type, ColorType.None, falling: true);
        CreatFoodItemApply(type);
        return true;
    }

    private void FoodSetting(Stage stage)
    {
        listMsInfoFood.Clear();
        if (!stage.isFoodMission) return;
        listMsInfoFood.AddRange(stage.missionInfo.Where(static goal => goal.kind is >= MissionKind.StrawberryCake and <= MissionKind.Hamburger)
            .Select(CopyOf));
        (foodSpawn, foodInterval, foodSpawnCnt) = (false, 0, 0);
        // Food the stage lays out itself is deducted: a goal of 3 with one placed leaves 2.
        foreach (var item in stage.items.Where(static item => item is >= ItemType.Misson_Food1 and <= ItemType.Misson_Food6)) CreatFoodItemApply(item);
    }

    private void CreatFoodItemApply(ItemType type)
    {
        foodSpawn = true;
        foodSpawnCnt++;
        if (listMsInfoFood.Find(goal => goal.kind - MissionKind.StrawberryCake == type - ItemType.Misson_Food1) is { } goal) goal.count--;
    }
}
