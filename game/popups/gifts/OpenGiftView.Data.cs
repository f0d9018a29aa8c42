using Velvet.Assets;

namespace Velvet.Popups;

public sealed partial class OpenGiftView
{
    /// <summary>What is given, and in which box.</summary>
    public sealed class Data
    {
        private const float GrowTime = 0.4f;

        /// <summary>Where a box appears that stood nowhere before.</summary>
        private static readonly Vector2 FirstPlace = new(300, 300);

        /// <summary>Opens a box that stands on the screen already.</summary>
        public Data(IReadOnlyList<SystemAwardItem> awards, SceneObject container) : this(awards, container.Get<RewardBoxConfig>())
        {
            // It is to be seen until the view takes it over, whatever becomes of its old place.
            UIManager_N.Instance?.AddToHolder(UIHolderType.Effect, container.Transform, worldStay: true);
        }

        /// <summary>Opens a new box of this path.</summary>
        public Data(IReadOnlyList<SystemAwardItem> awards, [Names<SceneObject>] string path)
            : this(awards, AssetUtility.InstantiatePrefab(path)?.Get<RewardBoxConfig>()) =>
            rewardBoxConfig.ShowAnimation();

        private Data(IReadOnlyList<SystemAwardItem> awards, RewardBoxConfig? box) =>
            (this.awards, rewardBoxConfig) = (awards, box ?? throw new ArgumentException("There is no gift box to open"));

        public IReadOnlyList<SystemAwardItem> awards { get; }
        public RewardBoxConfig rewardBoxConfig { get; }

        /// <summary>What the counters hold back until it flies to them.</summary>
        public PropertyViewDelayInfo<int>? delayInfoGold { get; init; }
        public PropertyViewDelayInfo<EnergyStruct>? delayInfoEnergy { get; init; }

        public bool showBlackShade { get; init; } = true;

        /// <summary>The key of a line above the box.</summary>
        [NamesText] public string introduceKey { get; init; } = "";

        public void SetContainerParent(RectTransform parent)
        {
            var box = (RectTransform)rewardBoxConfig.Transform;
            var isNew = box.Parent is null;
            box.SetParent(parent, keepWorld: !isNew);
            if (isNew) (box.AnchoredPosition, box.LocalScale) = (FirstPlace, Vector3.Zero);
            box.LocalRotation = Quaternion.Identity;
            if (rewardBoxConfig.curve is null) (box.LocalPosition, box.LocalScale) = (Vector3.Zero, Vector3.One);
            else
            {
                // It grows on its way.
                box.LocalPosition = box.LocalPosition.WithZ(0);
                Tween.Scale(box, 1, GrowTime);
            }
        }

        public void ClearDelayInfo()
        {
            if (UserInfo.Current is not { } bar) return;
            if (delayInfoGold is { } gold) bar.goldPropertyView.RemoveDelayInfo(gold);
            if (delayInfoEnergy is { } lives) bar.energyPropertyView.RemoveDelayInfo(lives);
        }
    }
}
