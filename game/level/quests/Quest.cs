namespace Velvet.Levels;

/// <summary>One of the day's quests. Its public fields are what is saved of it.</summary>
public abstract class Quest
{
    public bool claimed;

    /// <summary>The names of those that have given way to it, each for an advert.</summary>
    public List<string> refused = [];

    public abstract bool IsCompleted();

    /// <summary>Begins to listen for what the quest counts.</summary>
    public abstract void Open();
    public abstract void Close();
    public abstract void SetConfig(QuestConfig? cf);
    public abstract QuestConfig? GetConfig();

    public void Claim() => claimed = true;
    public bool Claimed() => claimed;
}

/// <summary>What a quest asks for. The player's record knows it by its name.</summary>
public abstract class QuestConfig
{
    public string Name { get; init; } = "";
    public int rewardGemCount { get; init; }

    /// <summary>The player can do it today.</summary>
    public virtual bool IsPossible => true;

    public abstract Quest CreateQuestInstance();
}
