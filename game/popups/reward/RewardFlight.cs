using System.Collections;
using Popup;

namespace Velvet.Popups;

/// <summary>Sends rewards to where they are kept. They outlive the popup that they leave.</summary>
public static class RewardFlight
{
    private const float Interval = 0.15f;

    /// <summary>Coins, gems and lives go at once to their counters, the others one after another to their homes, or into the corner of the boosters.</summary>
    public static void Begin(IReadOnlyList<RewardItemController> items)
    {
        var popups = PopupSystem.Instance!;
        foreach (var item in items)
        {
            Tween.KillOf(item.Transform, toEnd: true);
            item.Transform.SetParent(popups.addOnTransform);
            item.SetAsCollectedMode();
        }
        popups.StartRoutine(Collect(items, popups.addOnTransform));
    }

    private static IEnumerator Collect(IReadOnlyList<RewardItemController> items, RectTransform screen)
    {
        foreach (var item in items.Where(static item => item.type.IsCurrency())) item.CollectWithoutTarget();
        var corner = screen.PointToWorld(new(screen.Width / 2 - 58, 52 - screen.Height / 2));
        foreach (var item in items.Where(static item => !item.type.IsCurrency()))
        {
            if (RewardHome.Of(item) is { } home)
            {
                item.CompleteAction += () =>
                {
                    if (home != null) home.Take();
                };
                item.CollectWithTarget(PopupSystem.PlaceFor(screen, home.Transform.Position));
            }
            else item.CollectWithTarget(corner);
            yield return Wait.Seconds(Interval);
        }
    }
}
