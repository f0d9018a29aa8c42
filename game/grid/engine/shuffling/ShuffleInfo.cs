namespace Velvet.GridCore;

/// <summary>A cell of a shuffle: what lay there, what lies there now, and which colours it could still take.</summary>
public sealed class ShuffleInfo(ElementModel oldElement)
{
    public ElementModel oldElement { get; } = oldElement;

    /// <summary>None until a piece is chosen.</summary>
    public ElementModel? newElement { get; set; }

    public List<ElementColor> availyableKey { get; } = [];

    public bool AddAvailyableKey(ElementColor key)
    {
        if (availyableKey.Contains(key)) return false;
        availyableKey.Add(key);
        return true;
    }

    public bool RemoveAvailyableKey(ElementColor key) => availyableKey.Remove(key);
}
