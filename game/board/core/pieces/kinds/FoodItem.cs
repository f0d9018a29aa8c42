/*
 * Bursts without any effect, and when taken waits half a second before it sounds and completes.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Something sweet that has to fall to where it is awaited.</summary>
public sealed class FoodItem : CountedItem<FoodItem>
{
    private const float TakingTime = 0.5f;

    public override void Brust(Action Complete, ItemType type) => Complete();

    public override void Take(Action Complete)
    {
        StartRoutine(Leave());

        IEnumerator Leave()
        {
            yield return Wait.Seconds(TakingTime);
            Sound("object_down");
            Complete();
        }
    }

    /// <summary>
    /// The offset from the first food picks the mission, so both enums must list the foods in the
    /// same order: Misson_Food1 gives StrawberryCake, the next value the member after it.
    /// </summary>
    public override void MissionApply() => Report(MissionType.Food, MissionKind.StrawberryCake + (m_ItemType - ItemType.Misson_Food1));
}
