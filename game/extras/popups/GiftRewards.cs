using System.Collections;
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.Extras;

/// <summary>Rows of rewards that fly out of a gift one after another.</summary>
public static class GiftRewards
{
    private const int MostInOneRow = 4;
    private const int FirstOfTwoRows = 3;

    /// <summary>Half the distance of two rows, in heights of the canvas.</summary>
    private const float RowOffset = 0.1f;
    private const float FlightTime = 1.2f;
    private const float Interval = 0.1f;

    /// <summary>When a flight is nearly over, its trail gives way to the sparkle of its arrival.</summary>
    private const float ArrivalTime = 0.9f;
    private const float SparkleTime = 2;

    extension(MiscUtils)
    {
        /// <summary>Lets rewards fly out in one row, or in two from five on, and calls back when the last has arrived.</summary>
        public static List<Transform> CreateGiftRewards(IReadOnlyList<SystemAwardItem> items, Transform parent, Transform? targetPosition, Action? callback)
        {
            if (items.Count <= MostInOneRow) return CreateOneLineGiftRewards(items, parent, targetPosition, 0, callback);
            SystemAwardItem[] all = [.. items];
            return
            [
                .. CreateOneLineGiftRewards(all[..FirstOfTwoRows], parent, targetPosition, RowOffset, null),
                .. CreateOneLineGiftRewards(all[FirstOfTwoRows..], parent, targetPosition, -RowOffset, callback),
            ];
        }

        /// <summary>One row around a place, raised by a share of the canvas. The row lives as long as its parent.</summary>
        public static List<Transform> CreateOneLineGiftRewards(
            IReadOnlyList<SystemAwardItem> items, Transform parent, Transform? targetPosition, float offsetY, Action? callback)
        {
            var views = new List<Transform>();
            var scale = Vector3.One;
            foreach (var item in items)
            {
                if (item.type == SysteItemType.Skin) scale = new(2, 2, 1);
                if (AssetUtility.CreateRewardItem(item, parent) is not { } view) continue;
                view.Transform.LocalScale = scale;
                view.Active = false;
                views.Add(view.Transform);
            }
            parent.StartRoutine(DelayCreateRewardItem(views, parent, targetPosition, offsetY, FlightTime, Interval));
            if (callback is not null) parent.RunActions(new JxDelayTime(items.Count * Interval + FlightTime), new JxCallFunc(callback));
            return views;
        }

        /// <summary>Shows the views of a row one by one and spreads them evenly around its middle.</summary>
        public static IEnumerator DelayCreateRewardItem(
            IReadOnlyList<Transform> items, Transform parent, Transform? targetPosition, float offsetY, float animationTime, float delayCreateTime)
        {
            var (canvas, middle) = (MiscUtils.ScreenResolution(), (items.Count - 1) / 2f);
            for (var i = 0; i < items.Count; i++)
            {
                var way = new Vector3(canvas.X * 0.15f * (i - middle), canvas.Y * (offsetY + 0.05f));
                if (targetPosition != null) way += targetPosition.LocalPosition - parent.LocalPosition;
                if (items[i] != null) FlyGiftReward(items[i], way, animationTime);
                yield return Wait.Seconds(delayCreateTime);
            }
        }

        /// <summary>Lets one view fly by a distance, with a trail behind it and a sparkle at its end.</summary>
        public static void FlyGiftReward(Transform target, Vector3 distance, float time)
        {
            target.Owner.Active = true;
            var trail = target.Owner.GetBelow<FlyProp>() is { } flight ? MiscUtils.CreateParticle(target, flight.customParticle) : null;
            target.RunActions(new JxDelayTime(ArrivalTime), new JxCallFunc(() =>
            {
                if (trail is not null) AssetUtility.PoolDestroy(trail);
                MiscUtils.CreateParticle(target, "Effects/Particle/Gold/arrived_reward").RunActions(new JxDelayTime(SparkleTime), new JxDestroy(0));
            }));
            if (AssetUtility.CreateCurveTemplate("Icecream_nei_FlyCurve") is not { } curve) return;
            curve.target = target;
            (curve.info.distanceX, curve.info.distanceY, curve.info.duration) = (distance.X, distance.Y, time);
            curve.isExecute = true;
        }
    }
}
