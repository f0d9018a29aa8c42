using Popup;

namespace Velvet.Popups;

/// <summary>Rewards of one type are kept here: while it is there, what flies out of a gift lands on it, and it jumps.</summary>
public sealed class RewardHome(RewardType type) : Component
{
    public RewardType Type { get; } = type;

    public static RewardHome? Of(RewardType type) => World.All<RewardHome>().FirstOrDefault(home => home.Type == type);

    public void Take() => PopupAnimationUtility.AnimateScale(Transform, Ease.OutBack, 1.2f, 1, 0.3f);
}
