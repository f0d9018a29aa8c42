namespace Velvet.Ui;

/// <summary>
/// Steps through everything that speech bubbles can say: as long as a text is chosen, each bubble that speaks shows it instead of its own.
/// Where no scene holds this tool, bubbles speak as usual.
/// </summary>
public sealed class TestSpeechBubble : Component
{
    private const int Nothing = -1;
    private const string DefaultKey = "sb.default.";

    private static TestSpeechBubble? curr;

    /// <summary>How many lines each group of usual sayings has.</summary>
    private static readonly Dictionary<string, int> Groups = new()
    {
        ["1_1"] = 6,
        ["1_2"] = 6,
        ["1_3"] = 5,
        ["1_4"] = 6,
        ["1_5"] = 5,
        ["1_6"] = 5,
        ["1_7"] = 5,
        ["1_8"] = 5,
        ["1_9"] = 6,
        ["1_10"] = 5,
        ["1_11"] = 5,
        ["1_12"] = 5,
        ["1_17"] = 5,
        ["1_18"] = 5,
        ["1_19"] = 3,
        ["1_20"] = 2,
        ["1_21"] = 5,
        ["2_1"] = 3,
        ["2_3"] = 5,
        ["2_4"] = 5,
        ["2_5"] = 3,
        ["2_9"] = 6,
        ["2_10"] = 4,
        ["2_11"] = 5,
        ["2_12"] = 8,
        ["2_13"] = 8,
        ["2_14"] = 5,
        ["2_15"] = 5,
        ["2_16"] = 5,
        ["2_17"] = 5,
        ["2_18"] = 5,
        ["2_19"] = 6,
        ["2_20"] = 5,
        ["2_21"] = 5,
        ["2_22"] = 4,
        ["2_23"] = 5,
        ["2_24"] = 5,
    };

    static TestSpeechBubble() => World.OnReset(static () => curr = null);

    /// <summary>How many lines all groups have together.</summary>
    public static int UsualCount => Groups.Values.Sum();

    /// <summary>The tool that came last; none where there is none.</summary>
    public static TestSpeechBubble? Curr => curr == null ? null : curr;

    public required Label text { get; init; }

    /// <summary>The keys to step through; found at the first step when there are none.</summary>
    public List<string> testBubbles { get; init; } = [];
    public HashSet<string> testDefaultBubbles { get; } =
    [
        .. Groups.SelectMany(static group => Enumerable.Range(1, group.Value).Select(line => $"{DefaultKey}{group.Key}_{line}")),
    ];
    public int testBubbleIndex { get; private set; } = Nothing;

    public static bool IsTestBubbleKey() => Curr is { testBubbleIndex: > Nothing };

    /// <summary>What every bubble says; empty when nothing is chosen.</summary>
    public static string TestBubbleKey() => IsTestBubbleKey() ? Curr!.testBubbles[Curr.testBubbleIndex] : "";

    /// <summary>Chooses the next text, and after the last one none.</summary>
    public void TestBubbles()
    {
        if (testBubbles.Count == 0) testBubbles.AddRange(LangConfig.Current.Keys.Where(Speaks));
        SetTestIndex(testBubbleIndex + 1);
    }

    public void SetTestIndex(int value)
    {
        testBubbleIndex = value < testBubbles.Count ? value : Nothing;
        text.Text = $"Bubble:{testBubbleIndex}/{testBubbles.Count}";
    }

    protected override void OnCreate()
    {
        curr = this;
        SetTestIndex(Nothing);
    }

    private bool Speaks(string key) =>
        testDefaultBubbles.Contains(key) || key.StartsWith("P_", StringComparison.Ordinal)
        || key.StartsWith("sb.", StringComparison.Ordinal) && !key.StartsWith("sb.default", StringComparison.Ordinal);
}
