namespace Velvet.Players;

/// <summary>What is heard when something comes or goes.</summary>
internal enum PlayerMoment
{
    LifeGained,
    CoinsSpent,
    StarSpent,
}
