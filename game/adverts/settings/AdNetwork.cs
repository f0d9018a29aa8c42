namespace Velvet.Adverts;

/// <summary>The numbers stand in the table of adverts. Those that the game has no adapters for are passed over.</summary>
public enum AdNetwork
{
    /// <summary>The network with an object for each advert.</summary>
    ADMOB = 0,

    /// <summary>The network that names its adverts by unit id.</summary>
    MAX = 1,
    META = 2,
    LEVELPLAY = 3,
    ODEEO = 4,

    /// <summary>The game praises something of its own.</summary>
    MOCKUP = 20,

    /// <summary>Every network, where one can be chosen.</summary>
    ALL = 21,
}
