/*
 * Keeps the types of a level in the order they were added, without duplicates, so that
 * GetLevelModeType can give the first one, or CollectItems while there is none.
 */
namespace Velvet.GridCore;

/// <summary>What a level is about, the first thing first.</summary>
public sealed class LevelModeInfo
{
    private readonly List<LevelModeType> types = [];

    public void AddType(LevelModeType type)
    {
        if (!types.Contains(type)) types.Add(type);
    }

    public bool HasType(LevelModeType type) => types.Contains(type);
    public bool HasTypes(LevelModeType[] types) => Array.TrueForAll(types, HasType);

    public override string ToString() => "LevelMode: " + string.Concat(types.Select(static type => $"{type} ; "));

    public LevelModeType GetLevelModeType() => types.FirstOrDefault(LevelModeType.CollectItems);
}
