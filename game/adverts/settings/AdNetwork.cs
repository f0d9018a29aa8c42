namespace Velvet.Adverts;

/// <summary>The numbers stand in the table of adverts.</summary>
public enum AdNetwork
{
    /// <summary>The network with an object for each advert.</summary>
    ADMOB = 0,

    /// <summary>The network that names its adverts by unit id.</summary>
    MAX = 1,

    /// <summary>The game praises something of its own.</summary>
    MOCKUP = 20,
}
