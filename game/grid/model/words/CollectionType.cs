namespace Velvet.GridCore;

/// <summary>What lies hidden on a board until it is found.</summary>
public enum CollectionType
{
    None,
    /// <summary>Players see a letter.</summary>
    ToyUnicorn,
    ToyDuck,
    Mice,
    Antique,
    Bear = 101,
}
