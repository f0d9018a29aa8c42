namespace Velvet.Players;

/// <summary>What the server says of the gift for the first social login.</summary>
public enum Got1stConnGiftState
{
    Unknow,
    Got,
    NotGot,
}
