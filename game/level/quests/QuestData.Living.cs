using System.Text.Json;

namespace Velvet.Players;

/// <summary>The quests while they live: they count, and are written down with the record.</summary>
public sealed partial class QuestData
{
    internal static readonly LivingPart Part = new()
    {
        Read = static player => player.questData.Unpack(),
        Write = static player => player.questData.Pack(),
        Rest = static player => player.questData.Close(),
        GoOn = static player => player.questData.Open(),
    };

    /// <summary>The living quests, which the texts above are made of.</summary>
    [LeftOut]
    public List<Quest> allQuest = [];

    /// <summary>Lets what is not done yet count, once.</summary>
    public void Open()
    {
        Close();
        foreach (var quest in allQuest.Where(static quest => !quest.IsCompleted())) quest.Open();
    }

    /// <summary>What happens from now on does not count for them.</summary>
    public void Close()
    {
        foreach (var quest in allQuest) quest.Close();
    }

    /// <summary>Writes down the living quests.</summary>
    public void Pack()
    {
        data.Clear();
        types.Clear();
        foreach (var quest in allQuest)
        {
            if (quest.GetConfig() is not { } config) continue;
            data.Add(PlainJson.Write(quest));
            types.Add(config.Name);
        }
    }

    /// <summary>Brings the saved quests to life that the pool still has.</summary>
    public void Unpack()
    {
        allQuest.Clear();
        var kept = new List<int>();
        for (var i = 0; i < data.Count && i < types.Count; i++)
        {
            if (QuestPool.Instance.GetQuestConfig(types[i]) is not { } config) continue;
            if (Read(config, data[i]) is not { } quest) continue;
            quest.SetConfig(config);
            allQuest.Add(quest);
            kept.Add(i);
        }
        // A quest that is left out leaves these lists, too.
        groupIndices = [.. kept.Select(i => groupIndices.ElementAtOrDefault(i))];
        poolIndices = [.. kept.Select(i => poolIndices.ElementAtOrDefault(i))];
    }

    /// <summary>A damaged quest is lost alone, not the record around it.</summary>
    private static Quest? Read(QuestConfig config, string text)
    {
        try
        {
            return PlainJson.Read(config.CreateQuestInstance().GetType(), text) as Quest;
        }
        catch (JsonException error)
        {
            Log.Error($"The quest {config.Name} cannot be read: {error.Message}");
            return null;
        }
    }
}
