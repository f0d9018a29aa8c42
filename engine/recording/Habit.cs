namespace VelvetEngine;

/// <summary>An act in the words of a recording that is done whenever it can be.</summary>
public sealed class Habit(string text)
{
    /// <summary>The names of everything that can be seen, as they were in a step: most habits find nothing, and should not have to search for that.</summary>
    private static readonly HashSet<string> Seen = [];
    private static readonly Dictionary<string, Habit> Known = [];
    private static long seenAt = -1;

    private readonly RecordedAct act = RecordedAct.Parse(text);

    /// <summary>What has to be there before anything else of its path is looked for.</summary>
    private readonly string? root = text.Split(' ', 2) is ["click", var path] && !char.IsDigit(path[^1]) ? path.Split('/')[0] : null;

    public string Text => text;

    /// <summary>The one habit of these words. It is kept from step to step, since it has to know what has come to rest.</summary>
    public static Habit Of(string text)
    {
        if (!Known.TryGetValue(text, out var habit)) Known[text] = habit = new(text);
        return habit;
    }

    /// <summary>Several, one for each text.</summary>
    public static Habit[] Each(params string[] texts) => [.. texts.Select(static text => new Habit(text))];

    /// <summary>Call it in the step before a trial: only what rests is touched.</summary>
    public void Watch()
    {
        if (IsLikely) act.Watch();
    }

    /// <summary>Begins the act; false when there is nothing to do.</summary>
    public bool TryBegin(Hand hand)
    {
        var before = hand.Acts;
        return IsLikely && act.Begin(hand) is null && hand.Acts > before;
    }

    private bool IsLikely
    {
        get
        {
            if (root is null) return true;
            if (seenAt != Clock.Step) Look();
            return Seen.Contains(root);
        }
    }

    private static void Look()
    {
        seenAt = Clock.Step;
        Seen.Clear();
        foreach (var scene in Scenes.All)
            foreach (var item in scene.Roots) Add(item);
    }

    private static void Add(Transform at)
    {
        if (!at.Owner.ActiveInScene) return;
        Seen.Add(at.Owner.Name);
        foreach (var child in at.Children) Add(child);
    }
}
