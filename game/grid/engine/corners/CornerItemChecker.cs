namespace Velvet.GridCore;

/// <summary>Which pieces are drawn as one mass, by what lies at the corners of their cells.</summary>
public abstract class CornerItemChecker(GridModel grid)
{
    protected readonly GridModel grid = grid;

    public abstract bool VerifyCornerItem(int row, int col);

    /// <summary>What is drawn where the cells around a corner make up this id.</summary>
    public abstract SceneObject? CreateCornerItem(int id);
    public abstract ElementType BundleType();
}
