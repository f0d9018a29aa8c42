namespace Dressup;

/// <summary>What is said at home between purchases, chapter by chapter.</summary>
public sealed class DialogueData : DataAsset
{
    public Dialogue[] data = [];

    /// <summary>None for a chapter in which nobody says anything.</summary>
    public static DialogueData? Of(string chapter) => Resources.Find<DialogueData>("visits/" + chapter);

    /// <summary>Any line but the one that was said last.</summary>
    public Dialogue? GetRandom(Dialogue? last)
    {
        var place = RandomSource.Range(0, data.Length);
        return data.Length == 0 ? null : data[place] == last ? data[(place + 1) % data.Length] : data[place];
    }
}

public sealed class Dialogue
{
    [NamesText] public string content = "";

    /// <summary>Guests stand on the left.</summary>
    public DialogueSide size;
    public DialogueSpeakerData speakerData = new();

    public string GetContent() => CustomLocalization.Get(content) ?? "";
}

public enum DialogueSide { Left, Right }

public sealed class DialogueSpeakerData
{
    /// <summary>The name in English, which is the key of the others.</summary>
    [NamesText] public string name = "";

    /// <summary>Who it is, and the mood: "oma-pia-sad".</summary>
    public string avatarPrefab = "";
}
