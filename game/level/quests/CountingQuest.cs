namespace Velvet.Levels;

/// <summary>A quest that is done when it has counted far enough.</summary>
public interface ICountingQuest
{
    int Count { get; }
}

public abstract class CountingQuest<T> : Quest, ICountingQuest where T : QuestConfigIntTarget
{
    public int currentCount;

    [LeftOut] public T? config;

    public int Count => currentCount;

    public override bool IsCompleted() => config is not null && currentCount >= config.targetCount;
    public override void SetConfig(QuestConfig? cf) => config = cf as T;
    public override QuestConfig? GetConfig() => config;

    /// <summary>What comes after the target does not count any more.</summary>
    protected void Add(int count)
    {
        if (count > 0 && !IsCompleted()) currentCount += count;
    }
}

public abstract class QuestConfigIntTarget : QuestConfig
{
    public int targetCount { get; init; }

    /// <summary>The key of its words, in which "xxx" stands for the target.</summary>
    [NamesText] public abstract string Description { get; }
}
