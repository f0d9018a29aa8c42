using Velvet.Popups;

namespace Velvet.BoardCore;

/// <summary>Puts food on the board, in waves, until there is enough for every goal.</summary>
public sealed partial class MissionManager
{
    private readonly List<MissionInfo> List_MsInfo_Food = [];
    private bool food_Spawn;
    private int food_Interval;
    private int food_SpawnCnt;

    /// <summary>Counts an accepted move.</summary>
    public void MissionInterval()
    {
        if (!CSD.isFoodMission) return;
        if (food_Spawn) (food_Spawn, food_Interval, food_SpawnCnt) = (false, 0, 0);
        if (FoodItem.m_Count < CSD.food_MaxExist) food_Interval++;
    }

    /// <summary>Makes food at a cell when some is due.</summary>
    public bool CreatFoodItem(Board bd, bool istop)
    {
        if (!CSD.isFoodMission || istop && !CSD.foodSpawnLine[bd.X]) return false;
        if (FoodItem.m_Count >= CSD.food_MaxExist || food_Interval < CSD.food_Interval || food_SpawnCnt >= CSD.food_SpawnCnt) return false;
        var wanted = List_MsInfo_Food.FindAll(static goal => goal.count > 0);
        if (wanted.Count == 0) return false;
        var type = ItemType.Misson_Food1 + (wanted[RandomSource.Range(0, wanted.Count)].kind - MissionKind.StrawberryCake);
        bd.GenItem(type, ColorType.None, falling: true);
        CreatFoodItemApply(type);
        return true;
    }

    private void FoodSetting(Stage stage)
    {
        List_MsInfo_Food.Clear();
        if (!stage.isFoodMission) return;
        List_MsInfo_Food.AddRange(stage.missionInfo.Where(static goal => goal.kind is >= MissionKind.StrawberryCake and <= MissionKind.Hamburger).Select(CopyOf));
        (food_Spawn, food_Interval, food_SpawnCnt) = (false, 0, 0);
        foreach (var item in stage.items.Where(static item => item is >= ItemType.Misson_Food1 and <= ItemType.Misson_Food6)) CreatFoodItemApply(item);
    }

    private void CreatFoodItemApply(ItemType type)
    {
        food_Spawn = true;
        food_SpawnCnt++;
        if (List_MsInfo_Food.Find(goal => goal.kind - MissionKind.StrawberryCake == type - ItemType.Misson_Food1) is { } goal) goal.count--;
    }
}
