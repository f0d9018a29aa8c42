namespace Velvet.BoardCore;

/// <summary>How likely each piece of a tree is: one row a <see cref="S_TreeSettingType"/>, one weight a <see cref="S_TreeItemType"/>.</summary>
public sealed class S_TreeData
{
    public List<int[]> List_Prob = [.. Enumerable.Range(0, 5).Select(static _ => new int[(int)S_TreeItemType.Last])];

    [LeftOut] public int[] total = [];

    public void InitTotal() => total = [.. List_Prob.Select(static row => row.Sum())];
}
