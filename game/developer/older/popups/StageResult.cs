using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>How a stage was won. Each star pays its own gold; the truck that the player has adds some.</summary>
/// <param name="Stage">Its number, from 1.</param>
/// <param name="Stars">Of three.</param>
/// <param name="StarsBefore">The most that were won there before.</param>
/// <param name="Score">The points of this time.</param>
/// <param name="BestScore">The most points before.</param>
/// <param name="Gold">For each star.</param>
/// <param name="Truck">None when there is none yet.</param>
public sealed record StageResult(int Stage, int Stars, int StarsBefore, int Score, int BestScore, int[] Gold, FoodTruckinfo? Truck)
{
    public const int MostStars = 3;

    public int TruckGold => Truck?.goldplus ?? 0;
    public int AllGold => Gold.Take(Stars).Sum() + TruckGold;

    /// <summary>The truck that the third star brings, the first time that it is won.</summary>
    public FoodTruckinfo? NewTruck => Stars < MostStars || StarsBefore >= MostStars
        ? null
        : TableDataManager.Instance.m_Foodtruck.FindLast(row => row.openlevel >= GameManager.Instance.m_rewardtrucklevel && row.openlevel <= Stage);
}
