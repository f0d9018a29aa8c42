using Velvet.GridCore;

namespace Velvet.Players;

/// <summary>What bombs pay that are left after a won level.</summary>
public sealed partial class LevelSetConfig
{
    public int GetBombReward(BombType bombType) => bombType switch
    {
        BombType.Color => Reward(0),
        BombType.Cross => Reward(1),
        BombType.Horizontal or BombType.Vertical => Reward(2),
        BombType.Square => Reward(3),
        _ => 0,
    };

    private int Reward(int place) => bombRewards.ElementAtOrDefault(place);
}
