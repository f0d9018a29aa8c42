namespace Velvet.Players;

/// <summary>The maps that a player decorates.</summary>
public enum MapType
{
    House,
    Island,
    BeachParty,
}
