namespace Match3;

/// <summary>Boosters chosen before a level begins.</summary>
public enum HeadStartBoosterType
{
    Move,
    Rocket,
    Bomb,
}
