namespace Velvet.Players;

/// <summary>The quests of the day as the player's record holds them.</summary>
public sealed partial class QuestData
{
    /// <summary>When the list was drawn, in universal time.</summary>
    public string currentDateTime = "";

    /// <summary>The three chests have been opened.</summary>
    public bool unboxProgress1;
    public bool unboxProgress2;
    public bool unboxProgress3;

    /// <summary>Each quest as JSON.</summary>
    public List<string> data = [];

    /// <summary>What each quest asks for, by name.</summary>
    public List<string> types = [];

    /// <summary>The place of each quest in its group, and the number of that group.</summary>
    public List<int> groupIndices = [];
    public List<int> poolIndices = [];
    public OwnTime time = new();
}
