using Popup;

namespace Velvet.Popups;

/// <summary>Rewards of one type are kept here: while it is there, what flies out of a gift lands on it, and it jumps.</summary>
/// <param name="type">What is kept here.</param>
/// <param name="prop">Its name on a board that has a stock of its own.</param>
public sealed class RewardHome(RewardType type, PropsType prop = PropsType.None) : Component
{
    public RewardType Type { get; } = type;
    public PropsType Prop { get; } = prop;

    public static RewardHome? Of(RewardItemController item) =>
        World.All<RewardHome>().FirstOrDefault(home => home.Type == item.type && home.Prop == item.Prop);

    public void Take() => PopupAnimationUtility.AnimateScale(Transform, Ease.OutBack, 1.2f, 1, 0.3f);
}
