namespace Velvet.Tools.Skeletons;

/// <summary>Skeletons that are drawn together and share their pages, so that many of them are drawn in few calls.</summary>
public abstract class Family
{
    /// <summary>The path of the shared pages, without ending.</summary>
    public abstract string Page { get; }

    /// <summary>Drawings, below the repository, that the family is made of.</summary>
    public virtual IReadOnlyList<string> Drawings => [];

    /// <summary>Names what is seen together. Other parts lie on other pages, which the game reads only when it shows them.</summary>
    public virtual string GroupOf(Part part) => "";

    /// <summary>Makes every skeleton of the family.</summary>
    public abstract IEnumerable<Rig> Make();
}
