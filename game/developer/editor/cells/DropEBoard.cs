using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>The ways by which pieces come to a cell of the editor. Without any they fall from above.</summary>
public sealed class DropEBoard
{
    /// <summary>As stages list them.</summary>
    private static readonly DROP_DIR[] Order = [DROP_DIR.D, DROP_DIR.U, DROP_DIR.R, DROP_DIR.L, DROP_DIR.List];

    private readonly HashSet<DROP_DIR> shown = [];

    public DROP_DIR[] DropComps => shown.Count == 0 ? [DROP_DIR.U] : [.. Order.Where(shown.Contains)];

    public bool Shows(DROP_DIR dir) => shown.Contains(dir);
    public void SetDropImage(DropComp dropComps) => shown.Add(dropComps.m_DropDir);
    public void DeleteDropImage() => shown.Clear();
}
